namespace Engine;

/// <summary>The game's sense of time. It moves in even steps of a sixtieth of a second and stands still while the game is paused.</summary>
public static class Clock
{
    public const int TicksPerSecond = 60;
    public const float Step = 1f / TicksPerSecond;
    public const float FixedStep = 0.02f;

    static double scene;

    /// <summary>How fast time runs: 0 stops all that is scaled, 1 is normal.</summary>
    public static float Scale = 1;

    /// <summary>The number of the present tick.</summary>
    public static long Tick { get; private set; }
    /// <summary>The length of this tick, scaled.</summary>
    public static float Delta { get; private set; } = Step;
    public static float UnscaledDelta => Step;
    /// <summary>Seconds since the start, scaled.</summary>
    public static double Time { get; private set; }
    public static double UnscaledTime { get; private set; }
    /// <summary>Seconds since the last scene that replaced the others was loaded.</summary>
    public static float SinceScene => (float)(Time - scene);

    internal static void Advance()
    {
        Tick++;
        Delta = Step * Scale;
        Time += Delta;
        UnscaledTime += Step;
    }

    internal static void SceneLoaded() => scene = Time;

    internal static void Reset()
    {
        (Tick, Time, UnscaledTime, scene, Scale, Delta) = (0, 0, 0, 0, 1, Step);
    }
}
