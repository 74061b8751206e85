namespace Tests;

/// <summary>Counts what a piece of work leaves for the collector.</summary>
static class Garbage
{
    const int Rounds = 5;

    /// <summary>
    /// The bytes of its cleanest round. What the work makes is there in every round; what comes in from other threads, or from the runtime as it compiles and
    /// collects, comes when the machine gets round to it.
    /// </summary>
    public static long Of(Action work)
    {
        long least = long.MaxValue;
        for (int i = 0; i < Rounds && least > 0; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
