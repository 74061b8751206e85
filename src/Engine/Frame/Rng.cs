namespace Engine;

/// <summary>The game's one source of chance, for the main thread. With a seed, a test or a script plays the same way every time.</summary>
public static class Rng
{
    public static Random Shared { get; private set; } = new();

    public static void Seed(int seed) => Shared = new(seed);
}
