namespace AssetBuilder.Sound;

/// <summary>A piece of music as it is written.</summary>
sealed class Tune
{
    /// <summary>Parts of a quarter note: threes and sixteenths both fit.</summary>
    public const int Quarter = 48;

    public double Tempo = 100;
    public int BeatsInBar = 4;
    /// <summary>How much of a beat its first half takes, in percent. 50 is even, 66 a shuffle.</summary>
    public double Swing = 50;
    /// <summary>The end runs into the beginning; otherwise the last notes ring out.</summary>
    public bool Loops;
    /// <summary>Decibels against the other tunes.</summary>
    public double Volume;

    public readonly List<Player> Band = [];
    public readonly Dictionary<string, string> Patterns = [];
    public readonly Dictionary<string, Section> Sections = [];
    public readonly List<Section> Form = [];

    public int Bar => BeatsInBar * Quarter;
}
