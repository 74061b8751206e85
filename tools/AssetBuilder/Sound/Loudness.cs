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

    /// <summary>The power of every stretch as long as the window, one for each step.</summary>
    static List<double> Parts(Wave wave, double window, double step)
    {
        var heard = Listen(wave, Wave.At(step));
        int steps = (int)Math.Round(window / step);
        var parts = new List<double>(heard.Count);
        for (int i = 0; i == 0 || i + steps <= heard.Count; i++)
            parts.Add(heard.Skip(i).Take(steps).Sum() / steps);
        return parts;
    }

    /// <summary>What reaches the ears in each step. The head brings out what is high, and nobody hears what is very low.</summary>
    static List<double> Listen(Wave wave, int step)
    {
        var heard = new List<double>();
        double l1 = 0, l2 = 0, l3 = 0, l4 = 0, r1 = 0, r2 = 0, r3 = 0, r4 = 0;
        for (int start = 0; start < wave.Length; start += step)
        {
            double sum = 0;
            for (int i = start; i < Math.Min(start + step, wave.Length); i++)
            {
                double l = Hear(wave.Left[i], ref l1, ref l2, ref l3, ref l4), r = Hear(wave.Right[i], ref r1, ref r2, ref r3, ref r4);
                sum += l * l + r * r;
            }
            heard.Add(sum / step);
        }
        return heard;
    }

    static double Hear(double sample, ref double a, ref double b, ref double c, ref double d)
    {
        double head = 1.5308412 * sample + a;
        a = -2.65098 * sample + 1.6636551 * head + b;
        b = 1.16907908 * sample - 0.71259543 * head;
        double ear = head + c;
        c = -2 * head + 1.98916967 * ear + d;
        d = head - 0.98919904 * ear;
        return ear;
    }
}
