namespace QTK;

/// <summary>Names the template of a view's class. Classes that build on it share it unless they name their own.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class PrefabPath(string path) : Attribute
{
    /// <summary>The name alone: folders and endings only help to find the file.</summary>
    public readonly string filePath = path.Contains('/') ? Path.GetFileNameWithoutExtension(path) : path;
}
