using System.Collections.Concurrent;

namespace Engine;

/// <summary>Where work that ended elsewhere comes home: web answers, file reads, decoded sounds.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<Action> waiting = new();

    /// <summary>Calls back at the start of the next tick. May be called from any thread.</summary>
    public static void Post(Action work) => waiting.Enqueue(work);

    internal static void Run()
    {
        for (int count = waiting.Count; count > 0 && waiting.TryDequeue(out var work); count--)
        {
            try
            {
                work();
            }
            catch (Exception fault)
            {
                Logger.Exception(fault);
            }
        }
    }
}
