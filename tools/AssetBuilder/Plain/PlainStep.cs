using Engine;

namespace AssetBuilder.Plain;

/// <summary>Files that the game reads as they were written: templates, tables, levels, stories, guides, texts.</summary>
sealed class PlainStep : IStep
{
    static readonly (string Folder, string Kind)[] kinds =
    [
        ("views", "view"),
        ("clips", "clip"),
        ("materials", "material"),
        ("tables", "text"),
        ("levels", "text"),
        ("stories", "text"),
        ("guides", "text"),
        ("texts", "text"),
    ];

    public IEnumerable<Job> Plan(Sources assets)
    {
        foreach (var (folder, kind) in kinds)
            foreach (var file in assets.In(folder).Where(file => !file.EndsWith(".md", StringComparison.Ordinal)))
                yield return new(file, [file], output =>
                {
                    output.Write(file, output.Assets.ReadBytes(file));
                    output.Add(new(Path.GetFileNameWithoutExtension(file), kind, file));
                });
    }
}
