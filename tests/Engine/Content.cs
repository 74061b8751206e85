namespace Tests;

/// <summary>The built assets, made first if something has changed.</summary>
static class Content
{
    static readonly Lazy<string> folder = new(() =>
    {
        var faults = AssetBuilder.Builder.Build();
        Assert.True(!faults.Any, string.Join('\n', faults.Lines));
        return AssetBuilder.Builder.Content;
    });

    /// <summary>Opens the built assets.</summary>
    public static void Ready() => Assets.Open(folder.Value);

    /// <summary>Opens the built assets and reads the tables and texts, as the game does while it loads.</summary>
    public static void Texts()
    {
        Ready();
        Opening.ReadContent();
    }
}
