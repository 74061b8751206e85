namespace AssetBuilder.Sound;

/// <summary>One of the sounds that an effect is made of.</summary>
sealed class Layer
{
    /// <summary>play, tone or noise.</summary>
    public string Kind;
    /// <summary>The instrument, the tone's colour or the noise's filter.</summary>
    public string Voice;
    /// <summary>Notes that follow each other; for tones and noise the heights that it glides through, in hertz.</summary>
    public readonly List<double[]> Heights = [];

    // Milliseconds.
    public double At;
    public double Attack = 1;
    public double Hold;
    public double Decay = 200;
    /// <summary>How long a glide takes; 0 for the whole length.</summary>
    public double Over;
    /// <summary>From one note to the next.</summary>
    public double Every = 90;

    public double Volume;
    public double Room = 12;
    public double Width = 1;
    public double Force = 80;
    public (double From, double To) Pan;
    /// <summary>Half steps up and down, so many times a second.</summary>
    public (double Rate, double Depth) Wobble;
    /// <summary>Instead of one after the other, so many picked at random within <see cref="Over"/>.</summary>
    public int Scatter;
    /// <summary>Again and again, each time so many half steps higher and decibels softer.</summary>
    public int Times = 1;
    public double Rise;
    public double Drop;
}
