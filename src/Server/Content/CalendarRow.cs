using System.Globalization;

namespace Backend;

/// <summary>When an event is on: on the same days of every round of four weeks, or of every year.</summary>
sealed class CalendarRow
{
    internal const int RoundDays = 28;

    const string Easter = "easter";

    /// <summary>A Monday.</summary>
    static readonly DateOnly firstRound = new(2024, 1, 1);

    public string ActivityId = "";
    /// <summary>The first and the last day of play: "day 5" of the round, a date such as "12-24", or "easter-7".</summary>
    public string From = "", To = "";
    /// <summary>Days after the last one on which it only pays.</summary>
    public int ClosingDays = 1;

    internal bool IsSeason => !From.StartsWith("day ", StringComparison.Ordinal);

    /// <exception cref="FormatException">The row names no days.</exception>
    internal CalendarRow Checked()
    {
        var (first, last) = DaysOf(TurnOf(firstRound));
        if (!int.TryParse(ActivityId, NumberStyles.None, CultureInfo.InvariantCulture, out int id) || id > 9999 || last < first || ClosingDays < 0)
            throw new FormatException($"the row of '{ActivityId}' from '{From}' to '{To}' makes no run");
        return this;
    }

    /// <summary>The year, or the number of the round.</summary>
    internal int TurnOf(DateOnly day) => IsSeason ? day.Year : (int)Math.Floor((day.DayNumber - firstRound.DayNumber) / (double)RoundDays);

    internal (DateOnly First, DateOnly Last) DaysOf(int turn)
    {
        var (first, last) = (DayOf(From, turn), DayOf(To, turn));
        return (first, last < first && IsSeason ? DayOf(To, turn + 1) : last);
    }

    DateOnly DayOf(string text, int turn)
    {
        if (!IsSeason && text.Split(' ') is ["day", var day])
            return firstRound.AddDays(turn * RoundDays + Number(day) - 1);
        if (IsSeason && text.StartsWith(Easter, StringComparison.Ordinal))
            return EasterSunday(turn).AddDays(text == Easter ? 0 : Number(text[Easter.Length..]));
        // Read in a year without a leap day: a season comes every year.
        var date = DateOnly.ParseExact("2023-" + text, "yyyy-MM-dd", CultureInfo.InvariantCulture);
        return IsSeason ? new(turn, date.Month, date.Day) : throw new FormatException($"'{text}' is no day of the round");
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>The Sunday after the first full moon of spring.</summary>
    static DateOnly EasterSunday(int year)
    {
        int golden = year % 19, century = year / 100;
        int moon = (19 * golden + century - century / 4 - (8 * century + 13) / 25 + 15) % 30;
        if (moon == 29 || moon == 28 && golden > 10)
            moon--;
        var fullMoon = new DateOnly(year, 3, 21).AddDays(moon);
        return fullMoon.AddDays(7 - (int)fullMoon.DayOfWeek);
    }
}
