namespace LevelMaker;

/// <summary>Chance that falls the same way each time for the same seed.</summary>
sealed class Chance(ulong seed)
{
    ulong state = seed * 0x9E3779B97F4A7C15 + 0x1234567;

    /// <summary>From 0 up to but not including 1.</summary>
    public double Next()
    {
        state ^= state << 13;
        state ^= state >> 7;
        state ^= state << 17;
        return (state >> 11) * (1.0 / (1UL << 53));
    }

    public int Next(int below) => (int)(Next() * below);

    public void Shuffle<T>(Span<T> things)
    {
        for (int i = things.Length - 1; i > 0; i--)
        {
            int j = Next(i + 1);
            (things[i], things[j]) = (things[j], things[i]);
        }
    }
}
