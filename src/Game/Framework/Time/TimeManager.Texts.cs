using System.Globalization;

namespace QTK;

/// <summary>Countdowns as the player reads them. All take whole seconds.</summary>
public sealed partial class TimeManager
{
    const int LongestInHours = 2 * SecondsPerDay;

    /// <summary>"01:02:05", or without the hours "02:05".</summary>
    public string GetSecondString(long second, bool showHour)
        => showHour ? $"{Hours(second)}:{Minutes(second)}:{Seconds(second)}" : $"{Minutes(second)}:{Seconds(second)}";

    /// <summary>"48:00:00"; above two days only the number of days, "2".</summary>
    public string GetTimeFormatString(long second) => second > LongestInHours ? Days(second) : GetSecondString(second, true);

    /// <summary>The chosen parts, "01:05".</summary>
    public string GetTimeFormatString(long second, bool isHour, bool isMinute, bool isSecond, bool isDay)
    {
        if (isDay && second > LongestInHours)
            return Days(second);
        string text = isHour ? Hours(second) : "";
        if (isMinute)
            text += (text == "" ? "" : ":") + Minutes(second);
        if (isSecond)
            text += (text == "" ? "" : ":") + Seconds(second);
        return text;
    }

    /// <summary>"1d 2h 3m".</summary>
    public string GetTimeFormatString2(long second) => $"{Days(second)}d {second % SecondsPerDay / 3600}h {second % 3600 / 60}m";

    /// <summary>With two numbers "01:02" in hours and minutes, in the last hour minutes and seconds; else "01:02:05".</summary>
    public string GetTimeFormatString3(long second, int showNum)
        => showNum != 2 ? GetSecondString(second, true) : second >= 3600 ? $"{Hours(second)}:{Minutes(second)}" : GetSecondString(second, false);

    /// <summary>"122:05".</summary>
    public string GetSecondStringOfMinutes(long second) => $"{second / 60:D2}:{Seconds(second)}";

    /// <summary>"2025 01 31 09 05" on the player's clock.</summary>
    public static string GetCurrentTimeStr(bool isAdjustTime)
        => WallClock.Now.AddSeconds(isAdjustTime ? 0 : -adjustTime).ToString("yyyy MM dd HH mm", CultureInfo.InvariantCulture);

    static string Days(long second) => (second / SecondsPerDay).ToString(CultureInfo.InvariantCulture);
    static string Hours(long second) => $"{second / 3600:D2}";
    static string Minutes(long second) => $"{second % 3600 / 60:D2}";
    static string Seconds(long second) => $"{second % 60:D2}";
}
