using System.Globalization;

namespace Backend;

/// <summary>Deals the events. Runs are worked out from the date, so nothing has to be kept or renewed.</summary>
sealed class Calendar(Tables tables)
{
    const int SecondsPerDay = 86400;
    const int UsualDays = 3;
    /// <summary>A run's id is its first day or second, followed by the event's four digits.</summary>
    const long EventDigits = 10_000;

    /// <summary>What is on now, closing days included.</summary>
    internal List<Run> RunsOf(Player player, DateTimeOffset now)
    {
        long second = now.ToUnixTimeSeconds();
        var runs = player.OwnRuns.FindAll(run => run.Begins <= second && second < run.Closes);
        foreach (var row in tables.Calendar)
        {
            int present = row.TurnOf(player.Today(now));
            // A run may reach into the next round or year.
            for (int turn = present - 1; turn <= present; turn++)
                if (RunOf(row, turn, player) is { } run && run.Begins <= second && second < run.Closes && !runs.Exists(on => on.ActivityId == run.ActivityId))
                    runs.Add(run);
        }
        return runs;
    }

    /// <summary>For this player only, in place of the calendar's run.</summary>
    internal void StartNow(Player player, string activityId, long? seconds, DateTimeOffset now)
    {
        if (tables.Events.Find(known => known.ActivityId == activityId) is not { } rules)
            throw new Refusal(Code.NoSuchActivity, "活动不存在");
        long begins = now.ToUnixTimeSeconds();
        long ends = begins + Math.Clamp(seconds ?? UsualDays * SecondsPerDay, 1, CalendarRow.RoundDays * SecondsPerDay);
        int closingDays = tables.Calendar.Find(row => row.ActivityId == activityId)?.ClosingDays ?? 1;
        long id = IdOf(begins, activityId);
        while (player.ClosedRuns.Contains(id) || player.OwnRuns.Exists(run => run.Id == id))
            id += EventDigits;
        player.OwnRuns.RemoveAll(run => run.ActivityId == activityId);
        player.OwnRuns.Add(new(id, activityId, begins, ends, ends + closingDays * SecondsPerDay, rules.Type, rules.Parameters, rules.Labels));
    }

    /// <summary>Null for an event that has no row of its own.</summary>
    Run RunOf(CalendarRow row, int turn, Player player)
    {
        var kinds = tables.Events.FindAll(known => known.ActivityId == row.ActivityId);
        if (kinds.Count == 0)
            return null;
        var rows = tables.Calendar.FindAll(other => other.ActivityId == row.ActivityId);
        var rules = kinds[Math.Abs(turn * rows.Count + rows.IndexOf(row)) % kinds.Count];
        var (first, last) = row.DaysOf(turn);
        return new(IdOf(first.Year * 10000 + first.Month * 100 + first.Day, row.ActivityId), row.ActivityId, player.MidnightOf(first),
            player.MidnightOf(last.AddDays(1)), player.MidnightOf(last.AddDays(1 + row.ClosingDays)), rules.Type, rules.Parameters, rules.Labels);
    }

    static long IdOf(long begin, string activityId) => begin * EventDigits + int.Parse(activityId, CultureInfo.InvariantCulture);
}
