namespace Engine;

/// <summary>How each kind of built file becomes a thing of the engine. Readers run on any thread.</summary>
static class AssetReaders
{
    internal static void AddAll()
    {
        Assets.AddReader("font", entry => FontFile.Read(Assets.PathOf(entry)));
        Assets.AddReader("text", entry => new TextAsset(entry.Name, Assets.PathOf(entry)));
        Assets.AddReader("view", entry => Views.Template(entry.Name), entry => Views.Prepare(entry.Name));
        Assets.AddReader("clip", entry => AnimationClip.Read(Assets.PathOf(entry), entry.Name));
        Assets.AddReader("material", entry => Material.Read(entry.Name, AssetFile.ReadXml(Assets.PathOf(entry))));
        Assets.AddReader("texture", PictureReader.Texture, entry => Sheets.ReadAhead(Assets.Load<Texture>(entry.Name)));
        Assets.AddReader("sprite", PictureReader.Sprite, entry => Sheets.ReadAhead(Assets.Load<Texture>(entry.Path)));
        Assets.AddReader("atlas", entry => new Atlas(entry.Name));
        Assets.AddReader("sound", entry => new AudioClip(entry.Name, Assets.PathOf(entry)));
    }
}
