/*
 * Measures what one tick costs with 10,000 timers and then one dispatch to 1,000 listeners, and
 * prints the averages. Both loads sit in shared managers, so each is cleared after its
 * measurement.
 */
using System.Diagnostics;
using QTK;

namespace Look;

/// <summary>What timers and notices cost in a tick with far more of them than the game ever has.</summary>
static class FrameworkCosts
{
    const int WarmUp = 3000;
    const int Ticks = 2000;

    internal static void Print()
    {
        int called = 0;
        for (int i = 0; i < 10000; i++)
            TimeManager.Instance.Schedule(new object(), _ => called++, 1 + i % 7, -1, -1);
        Print("10,000 timers", () => TimeManager.Instance.Update(Clock.Step));
        TimeManager.Reset();
        for (int i = 0; i < 1000; i++)
        {
            int own = i;
            EventManager.Instance.AddEventListener(0, (_, _) => called += own);
        }
        Print("1,000 listeners", () => EventManager.Instance.DispatchEvent(0, null));
        EventManager.Instance.RemoveAllListener();
    }

    static void Print(string what, Action tick)
    {
        // These calls stay out of the figures, so that first-time compilation doesn't count.
        for (int i = 0; i < WarmUp; i++)
            tick();
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < Ticks; i++)
            tick();
        double time = watch.Elapsed.TotalMilliseconds / Ticks;
        // The bytes are divided as whole numbers, so fewer than 2,000 over the whole run, such as
        // the stopwatch itself, print as 0.
        Console.WriteLine($"{what}: {time:0.000} ms and {(GC.GetAllocatedBytesForCurrentThread() - bytes) / Ticks} bytes a tick");
    }
}
