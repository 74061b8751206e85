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

/// <summary>Who plays, and where in the room.</summary>
sealed class Player
{
    public string Name;
    public string Instrument;
    public double Volume;
    public double Pan;
    /// <summary>How much of the player the room gives back, in percent.</summary>
    public double Room = 25;
    /// <summary>Milliseconds behind the beat.</summary>
    public double Late;
    /// <summary>Milliseconds between the notes of a chord, from below.</summary>
    public double Strum = 6;
    /// <summary>Wandering from ear to ear, times a second.</summary>
    public double Sway;
    /// <summary>Hertz above which the player gets softer; 0 for open.</summary>
    public double Mellow;
    public int Octave = 4;
    public int Voices = 4;
    public int Low = 52;
    public int High = 70;
    public bool IsDrums;
}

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
