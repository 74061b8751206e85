/*
 * Turns decibels into a factor for samples: 20 gives 10, -20 gives 0.1.
 */
namespace AssetBuilder.Sound;

static class Decibel
{
    public static float ToGain(double decibel) => (float)Math.Pow(10, decibel / 20);
}
