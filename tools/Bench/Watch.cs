using System.Diagnostics;

namespace Bench;

static class Watch
{
    /// <summary>How long each of many runs takes, in milliseconds. The first ones only warm up.</summary>
    public static double[] Each(int runs, Action work, int warmUp = 60)
    {
        for (int i = 0; i < warmUp; i++)
            work();
        GC.Collect();
        var times = new double[runs];
        for (int i = 0; i < runs; i++)
            times[i] = Once(work);
        return times;
    }

    /// <summary>Two things in turn: whatever else the machine does falls on both.</summary>
    public static (double[] First, double[] Second) Both(int runs, Action first, Action second, int warmUp = 60)
    {
        for (int i = 0; i < warmUp; i++)
        {
            first();
            second();
        }
        var (firstTimes, secondTimes) = (new double[runs], new double[runs]);
        for (int i = 0; i < runs; i++)
            (firstTimes[i], secondTimes[i]) = (Once(first), Once(second));
        return (firstTimes, secondTimes);
    }

    static double Once(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
