namespace Engine;

/// <summary>Work that would hold up a frame, and that the game waits for.</summary>
public static class BackgroundWork
{
    /// <summary>For tests and tools, whose ticks are far quicker than any disk: it is done on the spot, and comes home in a known tick.</summary>
    public static bool IsImmediate;

    public static Task<T> Run<T>(Func<T> work) => IsImmediate ? Task.FromResult(work()) : Task.Run(work);
}
