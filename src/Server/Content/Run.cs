namespace Backend;

/// <summary>One time that an event is on. Times are seconds since 1970.</summary>
/// <param name="Closes">The end of the days on which it only pays.</param>
sealed record Run(long Id, string ActivityId, long Begins, long Ends, long Closes, int Type, JObject Parameters, string[] Labels)
{
    internal JProperty For(Player player) => new(Id.ToString(), new JObject
    {
        ["id"] = Id.ToString(),
        ["activityId"] = ActivityId,
        ["beginTime"] = Begins,
        ["endTime"] = Ends,
        ["showTime"] = Closes,
        ["show"] = Closes > Ends ? 1 : 0,
        ["countdown"] = 1,
        ["type"] = Type,
        ["stop"] = 0,
        ["closed"] = player.ClosedRuns.Contains(Id) ? 1 : 0,
        ["parameters"] = Parameters.DeepClone(),
        ["labels"] = new JArray(Labels),
    });
}
