using AssetBuilder.Art;
using AssetBuilder.Fonts;
using AssetBuilder.People;
using AssetBuilder.Photos;
using AssetBuilder.Plain;
using AssetBuilder.Sound;
using AssetBuilder.Stories;
using AssetBuilder.Tables;
using AssetBuilder.Town;

namespace AssetBuilder;

/// <summary>Turns assets/ into artifacts/content/, doing only what is new. Safe to call from several processes at once.</summary>
public static class Builder
{
    /// <summary>What is made of the assets. The longest work comes first.</summary>
    static readonly IStep[] steps =
    [
        new SoundStep(),
        new ArtStep(),
        new PeopleStep(),
        new TownStep(),
        new PhotoStep(),
        new Words.DictionaryStep(),
        new FontStep(),
        new PlainStep(),
        new StoryStep(),
    ];

    static readonly ICheck[] checks =
    [
        new NameCheck(),
        new TableCheck(),
        new StoryCheck(),
        new TaskCheck(),
    ];

    public static string Root { get; } = FindRoot();
    public static string Content { get; } = Path.Combine(Root, "artifacts", "content");

    /// <summary>Builds what has changed. The answer names the faults, if any; then the old index stays.</summary>
    public static Faults Build(Action<string> say = null)
        => new Run(Path.Combine(Root, "assets"), Path.Combine(Root, "tools", "AssetBuilder"), Path.Combine(Root, "artifacts"), steps, checks).Go(say);

    /// <summary>The assets as they are written, for tools and tests that read them without building.</summary>
    public static Sources ListSources()
        => new(Path.Combine(Root, "assets"), Path.Combine(Root, "tools", "AssetBuilder"), Path.Combine(Root, "artifacts", "cache"));

    static string FindRoot()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
            if (File.Exists(Path.Combine(at.FullName, "VornelRestaurant.slnx")))
                return at.FullName;
        return Directory.GetCurrentDirectory();
    }
}
