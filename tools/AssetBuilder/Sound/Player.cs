namespace AssetBuilder.Sound;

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
