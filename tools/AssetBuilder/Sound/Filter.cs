namespace AssetBuilder.Sound;

/// <summary>A filter of two poles whose corner may move while it runs.</summary>
sealed class Filter
{
    float low, band;
    double corner, wide, g, k, whole;

    public float Low { get; private set; }
    public float Band { get; private set; }
    public float High { get; private set; }

    /// <param name="width">1 is soft and wide, small values ring at the corner.</param>
    public void Next(float sample, double hertz, double width = 1)
    {
        if (hertz != corner || width != wide)
        {
            (corner, wide) = (hertz, width);
            g = Math.Tan(Math.PI * Math.Clamp(hertz, 10, Wave.Rate * 0.45) / Wave.Rate);
            k = Math.Max(width, 0.02) * 1.4142;
            whole = 1 / (1 + g * (g + k));
        }
        High = (float)((sample - (k + g) * band - low) * whole);
        Band = (float)(g * High + band);
        Low = (float)(g * Band + low);
        band = (float)(g * High + Band);
        low = (float)(g * Band + Low);
    }
}
