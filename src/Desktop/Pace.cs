using System.Diagnostics;

namespace Desktop;

/// <summary>Tells how much time the game should see pass between two pictures.</summary>
sealed class Pace
{
    long last = Stopwatch.GetTimestamp();

    /// <summary>Seconds since the last call.</summary>
    /// <param name="setByScreen">Whether a screen of sixty pictures a second made the loop wait. Its small unevenness is then smoothed away.</param>
    public double Next(bool setByScreen)
    {
        long now = Stopwatch.GetTimestamp();
        double passed = Stopwatch.GetElapsedTime(last, now).TotalSeconds;
        last = now;
        return setByScreen ? Smooth(passed) : passed;
    }

    /// <summary>Whole ticks for what is nearly whole ticks: each picture moves the game by one, never by none or two.</summary>
    public static double Smooth(double passed)
    {
        double ticks = Math.Round(passed * Clock.TicksPerSecond);
        double even = ticks / Clock.TicksPerSecond;
        return ticks >= 1 && Math.Abs(passed - even) < 0.2 / Clock.TicksPerSecond ? even : passed;
    }
}
