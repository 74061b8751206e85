/*
 * Finds by how much each sample passes the ceiling, spreads that backward and forward in time, and
 * turns it down accordingly. A wave already below is left untouched.
 */
namespace AssetBuilder.Sound;

/// <summary>Leans gently on the loudest moments, beginning a little before them, so that nothing is ever cut.</summary>
static class Limiter
{
    const double Ceiling = -1.2;
    const double Before = 0.004;
    const double After = 0.12;

    public static void Apply(Wave wave)
    {
        float ceiling = Decibel.ToGain(Ceiling);
        if (wave.Peak() <= ceiling)
            return;
        var less = new float[wave.Length];
        // Both sides share one value, so the sound keeps its place. Twice the ceiling gives 0.69,
        // and later a gain of 0.5; the passes below can raise it but not lower it.
        for (int i = 0; i < wave.Length; i++)
            less[i] = MathF.Log(Math.Max(1, Math.Max(Math.Abs(wave.Left[i]), Math.Abs(wave.Right[i])) / ceiling));
        float rise = Fade(Before), fall = Fade(After);
        for (int i = wave.Length - 2; i >= 0; i--)
            less[i] = Math.Max(less[i], less[i + 1] * rise);
        for (int i = 1; i < wave.Length; i++)
            less[i] = Math.Max(less[i], less[i - 1] * fall);
        for (int i = 0; i < wave.Length; i++)
        {
            float gain = MathF.Exp(-less[i]);
            wave.Left[i] *= gain;
            wave.Right[i] *= gain;
        }

        static float Fade(double seconds) => (float)Math.Exp(-1 / (seconds * Wave.Rate));
    }
}
