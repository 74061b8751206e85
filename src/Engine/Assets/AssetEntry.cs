namespace Engine;

/// <summary>One thing that the asset builder made: its name without folder and ending, what it is, and where it lies.</summary>
/// <param name="Path">The file inside the built folder.</param>
/// <param name="Atlas">For a sprite: the atlas it is a part of.</param>
/// <param name="Data">Whatever its reader needs besides the file, such as a sprite's place in the atlas. One line.</param>
public sealed record AssetEntry(string Name, string Kind, string Path, string Atlas = "", string Data = "")
{
    /// <summary>What holds its file; null when that lies in the built folder.</summary>
    public AssetBundle Bundle { get; init; }

    /// <summary>As a line of the index.</summary>
    public override string ToString() => $"{Name}\t{Kind}\t{Path}\t{Atlas}\t{Data}";

    public static AssetEntry Parse(string line)
    {
        var part = line.Split('\t');
        return new(part[0], part[1], part[2], part[3], part[4]);
    }
}
