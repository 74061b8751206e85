namespace AssetBuilder.Sound;

/// <summary>Sound for two ears at the mixer's rate, as long as whatever was put into it.</summary>
sealed class Wave(int capacity = 0)
{
    public const int Rate = Engine.Mixer.Rate;

    public float[] Left = new float[capacity];
    public float[] Right = new float[capacity];

    public int Length { get; private set; } = capacity;
    public double Seconds => (double)Length / Rate;

    public static int At(double seconds) => (int)Math.Round(seconds * Rate);

    public void Resize(int length)
    {
        if (length > Left.Length)
        {
            int room = Math.Max(length, Left.Length * 2);
            Array.Resize(ref Left, room);
            Array.Resize(ref Right, room);
        }
        if (length < Length)
        {
            Array.Clear(Left, length, Length - length);
            Array.Clear(Right, length, Length - length);
        }
        Length = length;
    }

    /// <summary>Lays another wave over this one.</summary>
    public void Add(Wave other, int at = 0, float gain = 1)
    {
        Resize(Math.Max(Length, at + other.Length));
        for (int i = Math.Max(0, -at); i < other.Length; i++)
        {
            Left[at + i] += other.Left[i] * gain;
            Right[at + i] += other.Right[i] * gain;
        }
    }

    public void Scale(float gain)
    {
        for (int i = 0; i < Length; i++)
        {
            Left[i] *= gain;
            Right[i] *= gain;
        }
    }

    /// <summary>−1 is the left ear, 1 the right. Loudness stays the same.</summary>
    public void Pan(double place)
    {
        float left = (float)Math.Min(1, 1 - place), right = (float)Math.Min(1, 1 + place);
        float even = (float)(Math.Sqrt(2) / Math.Sqrt(left * left + right * right));
        for (int i = 0; i < Length; i++)
        {
            Left[i] *= left * even;
            Right[i] *= right * even;
        }
    }

    public float Peak()
    {
        float most = 0;
        for (int i = 0; i < Length; i++)
            most = Math.Max(most, Math.Max(Math.Abs(Left[i]), Math.Abs(Right[i])));
        return most;
    }

    /// <summary>Cuts off what can no longer be heard behind the rest, and lets the last moment fade.</summary>
    public void TrimEnd(double decibel, double fade)
    {
        int end = Length;
        float silence = Peak() * Decibel.ToGain(decibel);
        while (end > 0 && Math.Abs(Left[end - 1]) < silence && Math.Abs(Right[end - 1]) < silence)
            end--;
        Resize(Math.Min(Length, end + At(fade)));
        int length = Math.Min(Length, At(fade));
        for (int i = 0; i < length; i++)
        {
            Left[Length - 1 - i] *= (float)i / length;
            Right[Length - 1 - i] *= (float)i / length;
        }
    }

    /// <summary>Left and right in turn.</summary>
    public float[] Interleave()
    {
        var samples = new float[Length * 2];
        for (int i = 0; i < Length; i++)
            (samples[i * 2], samples[i * 2 + 1]) = (Left[i], Right[i]);
        return samples;
    }
}
