namespace AssetBuilder.Sound;

/// <summary>A small, wooden café: early echoes from its walls, then eight delays that feed each other and lose their brightness.</summary>
static class Room
{
    const double Seconds = 1.1;
    const float Damping = 0.35f;
    const double BeforeFirstEcho = 0.009;

    static readonly int[] lengths = [1237, 1381, 1559, 1747, 1973, 2203, 2477, 2777];
    static readonly int[] scatter = [142, 107, 379, 277];
    static readonly (double At, float Left, float Right)[] walls =
    [
        (0.0031, 0.42f, 0.21f), (0.0067, 0.19f, 0.38f), (0.0113, 0.31f, 0.16f), (0.0171, 0.14f, 0.27f), (0.0229, 0.2f, 0.2f),
    ];

    /// <summary>What the room gives back of a sound, without the sound itself.</summary>
    public static Wave Echo(Wave dry)
    {
        var wet = new Wave(dry.Length + Wave.At(Seconds * 1.5));
        var tanks = lengths.Select(length => new float[length]).ToArray();
        var places = new int[lengths.Length];
        var softened = new float[lengths.Length];
        var gains = lengths.Select(length => (float)Math.Pow(0.001, length / (Seconds * Wave.Rate))).ToArray();
        var left = new Scatter(scatter);
        var right = new Scatter([.. scatter.Select(length => length + 23)]);
        Span<float> out8 = stackalloc float[8];
        int delay = Wave.At(BeforeFirstEcho);
        for (int i = delay; i < wet.Length; i++)
        {
            float l = left.Next(i - delay < dry.Length ? dry.Left[i - delay] : 0), r = right.Next(i - delay < dry.Length ? dry.Right[i - delay] : 0);
            float sum = 0;
            for (int k = 0; k < 8; k++)
            {
                softened[k] += (tanks[k][places[k]] * gains[k] - softened[k]) * (1 - Damping);
                out8[k] = softened[k];
                sum += out8[k];
            }
            sum *= 0.25f;
            for (int k = 0; k < 8; k++)
            {
                tanks[k][places[k]] = out8[k] - sum + ((k & 1) == 0 ? l : r);
                if (++places[k] == lengths[k])
                    places[k] = 0;
            }
            wet.Left[i] += 0.35f * (out8[0] - out8[3] + out8[4] - out8[7]);
            wet.Right[i] += 0.35f * (out8[1] - out8[2] + out8[5] - out8[6]);
        }
        foreach (var (at, toLeft, toRight) in walls)
        {
            int shift = Wave.At(at);
            for (int i = 0; i < dry.Length; i++)
            {
                wet.Left[i + shift] += dry.Left[i] * toLeft;
                wet.Right[i + shift] += dry.Right[i] * toRight;
            }
        }
        return wet;
    }

    /// <summary>Smears a sound without colouring it, so that the echoes never rattle.</summary>
    sealed class Scatter(int[] lengths)
    {
        readonly float[][] lines = [.. lengths.Select(length => new float[length])];
        readonly int[] places = new int[lengths.Length];

        internal float Next(float sample)
        {
            for (int k = 0; k < lines.Length; k++)
            {
                ref float old = ref lines[k][places[k]];
                float fed = sample + old * 0.6f;
                sample = old - fed * 0.6f;
                old = fed;
                if (++places[k] == lines[k].Length)
                    places[k] = 0;
            }
            return sample;
        }
    }
}
