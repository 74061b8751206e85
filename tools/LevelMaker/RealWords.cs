using AssetBuilder;

namespace LevelMaker;

/// <summary>Every English word that a level may hold.</summary>
static class RealWords
{
    static readonly Lazy<HashSet<string>> all = new(() =>
    {
        var refused = WordFile.Read("refused.txt")["nowhere"];
        return [.. File.ReadLines(Packages.PathOf("word-list/words.txt")).Where(word => word.Length is >= Shortest and <= Longest && !refused.Holds(word))];
    });

    public const int Shortest = 3, Longest = 8;

    public static IReadOnlySet<string> All => all.Value;
}
