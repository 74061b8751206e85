namespace AssetBuilder.Sound;

/// <summary>A filter of two poles whose corner may move while it runs.</summary>
sealed class Filter
{
    float low, band;

    public float Low { get; private set; }
    public float Band { get; private set; }
    public float High { get; private set; }

    /// <param name="width">1 is soft and wide, small values ring at the corner.</param>
    public void Next(float sample, double hertz, double width = 1)
    {
        double g = Math.Tan(Math.PI * Math.Clamp(hertz, 10, Wave.Rate * 0.45) / Wave.Rate), k = Math.Max(width, 0.02) * 1.4142;
        High = (float)((sample - (k + g) * band - low) / (1 + g * (g + k)));
        Band = (float)(g * High + band);
        Low = (float)(g * Band + low);
        band = (float)(g * High + Band);
        low = (float)(g * Band + Low);
    }
}
