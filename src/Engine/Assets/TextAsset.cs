namespace Engine;

/// <summary>A file as it was written: a table, a level, a story, a template.</summary>
public sealed class TextAsset(string name, string path)
{
    public string Name = name;
    public string Text => AssetFile.ReadText(path);
    public byte[] Bytes => AssetFile.ReadBytes(path);
}
