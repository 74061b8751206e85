/*
 * Measures the time and the allocations of one timer update with 10,000 timers, and of one
 * dispatch to 1,000 listeners. The timers are reset before the listeners are added, so neither
 * load weighs on the other.
 */
using QTK;

namespace Bench;

/// <summary>What timers and notices cost in a tick with far more of them than the game ever has.</summary>
sealed class Timers : IMeasure
{
    public string Name => "Timers and notices";

    public void Run(Report report)
    {
        int called = 0;
        for (int i = 0; i < 10_000; i++)
            TimeManager.Instance.Schedule(new object(), _ => called++, 1 + i % 7, -1, -1);
        Measure(report, "10,000 timers", () => TimeManager.Instance.Update(Clock.Step));
        TimeManager.Reset();
        for (int i = 0; i < 1000; i++)
        {
            // Each listener needs a copy of its own; capturing i would give them all its final
            // value.
            int own = i;
            EventManager.Instance.AddEventListener(0, (_, _) => called += own);
        }
        Measure(report, "1,000 listeners", () => EventManager.Instance.DispatchEvent(0, null));
        EventManager.Instance.RemoveAllListener();
    }

    /// <summary>
    /// Allocations are counted after the timed runs, so first-time ones stay out. The whole-number
    /// division shows less than 1,000 bytes in 1,000 ticks as 0.
    /// </summary>
    static void Measure(Report report, string what, Action tick)
    {
        report.Add(what, Watch.Each(2000, tick, 3000), 0.2);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 1000; i++)
            tick();
        report.Add("  allocated in a tick", (GC.GetAllocatedBytesForCurrentThread() - before) / 1000, "bytes", 0);
    }
}
