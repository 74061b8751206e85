namespace AssetBuilder.Sound;

static class Decibel
{
    public static float ToGain(double decibel) => (float)Math.Pow(10, decibel / 20);
    public static double FromGain(double gain) => 20 * Math.Log10(Math.Max(gain, 1e-9));
}
