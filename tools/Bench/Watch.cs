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
        {
            long start = Stopwatch.GetTimestamp();
            work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return times;
    }
}
