namespace AssetBuilder.Sound;

/// <summary>Some bars that belong together; a tune's form strings them up.</summary>
sealed class Section
{
    public string Name;
    public int Row;
    /// <summary>Beats a minute at the start and at the end; 0 for the tune's.</summary>
    public (double From, double To) Tempo;
    /// <summary>What the whole band adds to its force, at the start and at the end.</summary>
    public (int From, int To) Force;
    /// <summary>A chord and when it begins, in parts of a quarter.</summary>
    public readonly List<(int At, Chord Chord)> Chords = [];
    /// <summary>What each player plays, bar by bar, with the row it stands in.</summary>
    public readonly Dictionary<string, List<(int Row, string Text)>> Lines = [];
    public int Bars;
    /// <summary>What the section wrote itself, as far as it has been read.</summary>
    public readonly HashSet<string> Fresh = [];
}
