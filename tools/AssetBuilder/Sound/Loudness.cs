namespace AssetBuilder.Sound;

/// <summary>How loud a sound seems to people, who hear middle heights best (the measure that broadcasters use).</summary>
static class Loudness
{
    /// <summary>Of a tune as a whole; quiet moments do not count.</summary>
    public static double OfTune(Wave wave)
    {
        var parts = Parts(wave, 0.4, 0.1);
        var loud = parts.Where(power => ToLevel(power) > -70).ToList();
        if (loud.Count == 0)
            return -70;
        double gate = ToLevel(loud.Average()) - 10;
        return ToLevel(loud.Where(power => ToLevel(power) > gate).Average());
    }

    /// <summary>Of an effect at its loudest moment.</summary>
    public static double OfEffect(Wave wave) => ToLevel(Parts(wave, 0.1, 0.01).Max());

    /// <summary>The power of one moment after the other.</summary>
    public static List<double> Course(Wave wave, double step) => Parts(wave, step, step);

    public static double ToLevel(double power) => 10 * Math.Log10(power + 1e-12) - 0.691;

    static List<double> Parts(Wave wave, double window, double step)
    {
        var sums = new double[wave.Length + 1];
        Listen(wave.Left, sums);
        Listen(wave.Right, sums);
        for (int i = 0; i < wave.Length; i++)
            sums[i + 1] += sums[i];
        int length = Wave.At(window);
        var parts = new List<double>();
        for (int at = 0; at == 0 || at + length <= wave.Length; at += Wave.At(step))
            parts.Add((sums[Math.Min(at + length, wave.Length)] - sums[at]) / length);
        return parts;

        void Listen(float[] samples, double[] into)
        {
            // The head brings out what is high, and nobody hears what is very low.
            var head = new Stage(1.5308, -2.6510, 1.1691, -1.6636, 0.7125);
            var ear = new Stage(1, -2, 1, -1.9891, 0.9892);
            for (int i = 0; i < wave.Length; i++)
            {
                double heard = ear.Next(head.Next(samples[i]));
                into[i + 1] += heard * heard;
            }
        }
    }

    sealed class Stage(double b0, double b1, double b2, double a1, double a2)
    {
        double one, two;

        internal double Next(double sample)
        {
            double result = b0 * sample + one;
            one = b1 * sample - a1 * result + two;
            two = b2 * sample - a2 * result;
            return result;
        }
    }
}
