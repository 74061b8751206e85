using System.Text.RegularExpressions;
using Engine;

namespace AssetBuilder.Packing;

/// <summary>Says which bundle each asset goes into. What changes together lies together, so that an update stays small.</summary>
public static partial class BundlePlan
{
    const int FirstLaterDay = 7;
    internal const string DebugFont = "debug-font";
    const string LaterStories = "later_stories", LaterTown = "later_town", LaterMusic = "later_music";

    /// <summary>What a base package leaves out. Packages that are out there wait for these very names.</summary>
    public static readonly string[] Later = [LaterStories + AssetBundle.Ending, LaterTown + AssetBundle.Ending, LaterMusic + AssetBundle.Ending];

    /// <summary>What each package says for itself, and what its server reads: no update changes these.</summary>
    internal static readonly string[] OfPackage = ["pack_bundle_config", "PackageConfig", "meanings", DebugFont, .. Wraps.Names];

    /// <summary>The bundles by name, each with its assets in the order of the index.</summary>
    public static ILookup<string, AssetEntry> Of(IReadOnlyList<AssetEntry> built)
    {
        var stories = LaterStoryNames();
        var atlasOfSheet = built.Where(static entry => entry.Kind == "sprite").DistinctBy(static entry => entry.Path)
            .ToDictionary(static entry => entry.Path, static entry => entry.Atlas);
        return built.Where(static entry => !OfPackage.Contains(entry.Name))
            .ToLookup(entry => Unfit().Replace(BundleOf(entry).ToLowerInvariant(), "_") + AssetBundle.Ending);

        string BundleOf(AssetEntry entry) => entry.Kind switch
        {
            "sprite" => OfAtlas(entry.Atlas),
            "atlas" => OfAtlas(entry.Name),
            "texture" => OfAtlas(atlasOfSheet.GetValueOrDefault(entry.Name, entry.Name)),
            "view" when SecondTown().IsMatch(entry.Name) => LaterTown,
            "sound" when LaterTune().IsMatch(entry.Name) => LaterMusic,
            "sound" when entry.Name.StartsWith("music_", StringComparison.Ordinal) => entry.Name,
            "text" when stories.Contains(ActorPart().Replace(entry.Name, "")) => LaterStories,
            _ => entry.Path.Split('/')[0],
        };
    }

    static string OfAtlas(string atlas)
        => SecondTown().IsMatch(atlas) ? LaterTown
            : "art_" + string.Join('_', atlas.Split('_').Take(atlas.StartsWith("slot_", StringComparison.Ordinal) ? 2 : 1));

    static HashSet<string> LaterStoryNames() =>
    [
        .. from file in Directory.EnumerateFiles(Path.Combine(Builder.Root, "assets", "stories"), "day*.play")
           where int.TryParse(Path.GetFileNameWithoutExtension(file)[3..], out int day) && day >= FirstLaterDay
           from line in File.ReadLines(file)
           let words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries)
           where words is ["story", _, _, ..]
           select "story_" + words[2],
    ];

    [GeneratedRegex("^(TownMap_2|slot_coast_)")] private static partial Regex SecondTown();
    /// <summary>Until all is there, the town has a single tune.</summary>
    [GeneratedRegex("^music_(CG_R2|main_scene_(R2_.*|[2-9]))$")] private static partial Regex LaterTune();
    /// <summary>What an actor does in a story is a file of its own: story_bar_Dog_20.</summary>
    [GeneratedRegex(@"_[A-Z][A-Za-z]*_\d+$")] private static partial Regex ActorPart();
    [GeneratedRegex("[^a-z0-9_]")] private static partial Regex Unfit();
}
