using System.Globalization;
using QTK;

/// <summary>Dates and time stamps into each other. None of these knows time zones unless it says so.</summary>
public static class TimeUtils
{
    static readonly string[] forms = ["yyyyMMdd", "yyyyMMddHH", "yyyyMMddHHmm", "yyyyMMddHHmmss"];

    /// <summary>Words in the player's language, by text key. The language tables take this over when they are there.</summary>
    public static Func<string, string> Word = key => key;

    /// <summary>A countdown, above two days in words: "3 days".</summary>
    public static string GetTimeFormat(long timer)
    {
        string text = TimeManager.Instance.GetTimeFormatString(timer);
        return text.Contains(':') ? text : text + Word(text.ToInt(0) <= 1 ? "gift_day" : "gift_days");
    }

    public static int GetTimestamp(DateTime dt) => (int)(dt - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Seconds that have passed on the game's clock since a stored stamp.</summary>
    public static int GetDifferenceWithTime(int totalSeconds) => (int)(TimeManager.Instance.GetTimeStamp(true) - totalSeconds);

    /// <summary>Dates of the tables: 20250131, with hours, minutes and seconds if need be. Anything else is now.</summary>
    public static DateTime GetDateTimeByString(string timeStr)
        => DateTime.TryParseExact(timeStr, forms, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : WallClock.UtcNow;

    public static DateTime GetDateTime(int seconds) => DateTime.UnixEpoch.AddSeconds(seconds);
    public static DateTime GetDateTimeFromMS(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);
    public static string Format(int timestamp, string format) => GetDateTime(timestamp).ToString(format, CultureInfo.InvariantCulture);
    public static DateTime GetNowDateTime(DateTime dt, int seconds) => dt.Date.AddSeconds(seconds);
    public static int GetTimeSeconds() => GetTimestamp(WallClock.UtcNow);
    public static long GetBinaryTimestamp() => WallClock.UtcNow.ToBinary();
}
