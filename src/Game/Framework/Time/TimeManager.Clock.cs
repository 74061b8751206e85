using System.Globalization;

namespace QTK;

/// <summary>The game's clock: seconds or milliseconds since 1970, the same all over the world, and the player's own calendar day.</summary>
public sealed partial class TimeManager
{
    const int SecondsPerDay = 86400;

    /// <summary>Seconds by which the clock is put forward, for trying out what belongs to another day.</summary>
    public static long adjustTime { get => WallClock.Shift; set => WallClock.Shift = value; }

    /// <summary>Now, for whatever is stored.</summary>
    public long GetTimeStamp(bool isSecond) => Stamp(WallClock.UtcNow, isSecond);

    /// <summary>Whole seconds, cut instead of rounded.</summary>
    public static int getTimeStamp() => TimeUtils.GetTimeSeconds();

    /// <summary>Whole days since 1970.</summary>
    public long GetTimeStameByDay() => (long)(WallClock.UtcNow - DateTime.UnixEpoch).TotalDays;

    /// <summary>The stamp of a date and time on the player's own clock.</summary>
    public long GetTimeStameByDateTime(DateTime dateTime, bool isSecond)
        => Stamp(dateTime.ToUniversalTime(), isSecond);

    /// <summary>What the player's clock shows at a stamp.</summary>
    public DateTime GetDateTimeByTimeSpan(long timeSpan, bool isSecond)
        => (isSecond ? DateTime.UnixEpoch.AddSeconds(timeSpan) : DateTime.UnixEpoch.AddMilliseconds(timeSpan)).ToLocalTime();

    public static long GetTimeStampByHourMinuteSecond(int y, int m, int d, int h, int mi, int s)
        => Stamp(new DateTime(y, m, d, h, mi, s, DateTimeKind.Local).ToUniversalTime(), true);

    /// <summary>What was to begin in the future begins now: the clock was ahead when that was written down.</summary>
    /// <returns>Whether it has changed, and is to be saved.</returns>
    public static bool BeginNow(ref long second)
    {
        long now = Instance.GetTimeStamp(true);
        if (second <= now)
            return false;
        second = now;
        return true;
    }

    /// <summary>Today as a key, such as 20250131.</summary>
    public static string GetTodayDayID() => WallClock.Now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    /// <summary>0 when it is today, 1 when it is over, -1 when it is yet to come.</summary>
    public int isEqualToDay(int year, int month, int day) => WallClock.Today.CompareTo(new DateTime(year, month, day));

    public int isEqualToDay(long timeStamp) => WallClock.Today.CompareTo(GetDateTimeByTimeSpan(timeStamp, false).Date);

    /// <summary>Whether today lies between two days of the year, both included; the days may lie on either side of New Year.</summary>
    public static bool IsBetweenTwoDay(int minMonth, int minDay, int maxMonth, int maxDay)
        => IsBetweenTwoDay(WallClock.Now, (minMonth, minDay), (maxMonth, maxDay));

    internal static bool IsBetweenTwoDay(DateTime now, (int Month, int Day) min, (int Month, int Day) max)
    {
        var today = (now.Month, now.Day);
        return min.CompareTo(max) <= 0
            ? today.CompareTo(min) >= 0 && today.CompareTo(max) <= 0
            : today.CompareTo(min) >= 0 || today.CompareTo(max) <= 0;
    }

    /// <summary>Sets the game's clock to a moment: year, month, day and, if wanted, hour, minute, second.</summary>
    public static void Settime(string[] args)
    {
        if (args is not { Length: >= 3 })
            return;
        int Part(int i) => i < args.Length ? int.Parse(args[i], CultureInfo.InvariantCulture) : 0;
        adjustTime += GetTimeStampByHourMinuteSecond(Part(0), Part(1), Part(2), Part(3), Part(4), Part(5)) - Stamp(WallClock.UtcNow, true);
    }

    public static void ResetTime() => adjustTime = 0;

    /// <summary>The start-up asks for the time here; this clock needs no fetching.</summary>
    public void updateTime() { }

    static long Stamp(DateTime utc, bool isSecond)
    {
        var since = utc - DateTime.UnixEpoch;
        return (long)Math.Round(isSecond ? since.TotalSeconds : since.TotalMilliseconds);
    }
}
