using Newtonsoft.Json.Linq;
using QTK;
using static ServerKey;
using static TownTaskState;

/// <summary>
/// Two computers have gone on from the same game. What only one of them has changed stays as that one left it; what both have changed joins as
/// <see cref="JoiningOf"/> says.
/// </summary>
sealed class ArchiveMerge(ServerDataVO ours, ServerDataVO theirs)
{
    /// <summary>Their numbers are stored, and don't rise in the order in which a task passes through them.</summary>
    static readonly TownTaskState[] taskStates = [STOP, STASRT, TODO_COMPLETE, COMPLETE, END];

    /// <summary>Older games didn't note what the server had. Then nothing is added: it might be there already.</summary>
    readonly bool isKnown = ours.Before[ServerPrefs] is JObject;

    /// <summary>The changes of this game that the server has not had, as they join its archive.</summary>
    internal List<ServerCacheData> Unsent(List<ServerVO> queue)
    {
        var keys = queue.SelectMany(static record => record.payload).Select(static change => change.ServerKey);
        if (ours.ServerPrefsChange)
            keys = keys.Append(ServerPrefs);
        var changes = new List<ServerCacheData>();
        foreach (string key in keys.Distinct().Where(static key => ArchiveRules.GetServerType(key) != -1))
            if ((key == GoodsData ? JoinCounts() : Join(key, ours.Before[key], ours.Find(key), theirs.Find(key))) is { } change
                // The first box of the next area reads like that of this one.
                && (theirs.IsChangedBy(key, change) || RunOf(key, ours.Find) > RunOf(key, theirs.Find)))
                changes.Add(new() { ServerKey = key, ServerData = change });
        return changes;
    }

    /// <returns>What is to be added to the server's counts.</returns>
    JObject JoinCounts()
    {
        var alike = Deeds.Of(ours.Find).Intersect(Deeds.Of(theirs.Find)).Except(Deeds.Of(Known)).ToLookup(static deed => deed.Item, static deed => deed.Count);
        var changes = new JObject();
        foreach (var (id, count) in ours.Find(GoodsData) as JObject ?? [])
        {
            long change = (long)count - CountOf(ours.Before[GoodsData], id) - alike[id.ToInt()].Sum();
            // Energy comes by itself, on either.
            if (change != 0 && id.ToInt() != (int)EItemID.Energy)
                changes[id] = Math.Max(change, -CountOf(theirs.Find(GoodsData), id));
        }
        return changes;
    }

    JToken Join(string key, JToken before, JToken mine, JToken other)
    {
        long run = RunOf(key, ours.Find), theirRun = RunOf(key, theirs.Find);
        if (run != theirRun)
            return run > theirRun ? mine : other;
        if (run != RunOf(key, Known))
            before = null;
        if (mine is null || IsSame(mine, before))
            return other;
        if (other is null || IsSame(other, before))
            return mine;
        if (mine is JObject map && other is JObject theirMap)
            return new JObject(
                from name in theirMap.Properties().Concat(map.Properties()).Select(static one => one.Name).Distinct()
                let value = Join(key == ServerPrefs ? name : key, ValueIn(before, name), ValueIn(map, name), ValueIn(theirMap, name))
                where value is not null
                select new JProperty(name, value));
        // A small text may hold a list or a map.
        if (JsonIn(mine) is { } inside && JsonIn(other) is { } theirInside)
            return Json.Write(Join(key, JsonIn(before), inside, theirInside));
        return JoiningOf(key) switch
        {
            Joining.Later => other,
            Joining.Unites => Unite(key == UnlockSlotData ? ',' : ';', mine, other),
            Joining.AddsUp when isKnown => key == LimitItems ? JoinStacks(before, mine, other) : $"{NumberIn(other) + NumberIn(mine) - NumberIn(before)}",
            Joining.Months when isKnown => MonthCardModel.Join(key, (string)before, (string)mine, (string)other) ?? other,
            _ when key == BuildingTask => StepOf(mine) > StepOf(other) ? mine : other,
            _ => Higher(mine, other),
        };
    }

    /// <summary>What belongs to a day, an area or a season counts only in the game that has come to the later one.</summary>
    static long RunOf(string key, Func<string, JToken> game) => key switch
    {
        BuildingTask => Deeds.DayOf(game(BuildingTask)),
        CurrentTownReward => NumberIn(game(CurrentTownID)),
        _ when key.StartsWith("PUZZLEPASS_", StringComparison.Ordinal) => NumberIn(ValueIn(game(ServerPrefs), puzzlePassStartTimeKey)),
        _ => 0,
    };

    static JToken Unite(char separator, JToken mine, JToken other) => mine is JArray
        ? new JArray(other.Union(mine, JToken.EqualityComparer))
        : string.Join(separator, $"{other}{separator}{mine}".Split(separator, StringSplitOptions.RemoveEmptyEntries).Distinct());

    /// <summary>"item,count,second;": each stack adds up by itself.</summary>
    static JToken JoinStacks(JToken before, JToken mine, JToken other)
    {
        return string.Concat(
            from stack in Stacks(other, 1).Concat(Stacks(mine, 1)).Concat(Stacks(before, -1))
            group stack.Count by (stack.Item, stack.Begun) into same
            where same.Sum() > 0
            select $"{same.Key.Item},{same.Sum()},{same.Key.Begun};");

        static IEnumerable<(string Item, int Count, string Begun)> Stacks(JToken text, int sign) => $"{text}".Split(';')
            .Select(static stack => stack.Split(',')).Where(static parts => parts.Length == 3).Select(parts => (parts[0], sign * parts[1].ToInt(), parts[2]));
    }

    static JToken Higher(JToken mine, JToken other)
    {
        if (mine is JArray list && other is JArray theirList)
            return new JArray(Enumerable.Range(0, Math.Max(list.Count, theirList.Count))
                .Select(place => Math.Max(NumberIn(list.ElementAtOrDefault(place)), NumberIn(theirList.ElementAtOrDefault(place)))));
        List<long> numbers = [.. Deeds.NumbersIn(mine)], others = [.. Deeds.NumbersIn(other)];
        int order = numbers.Zip(others, static (one, another) => one.CompareTo(another)).FirstOrDefault(static order => order != 0);
        // An empty text is what a new season begins with.
        return (order != 0 ? order : numbers.Count - others.Count) > 0 ? mine : other;
    }

    /// <summary>The common game, as far as this one has left it behind.</summary>
    JToken Known(string key) => ours.Before[key] is { Type: not JTokenType.Null } known ? known : ours.Find(key);

    static int StepOf(JToken state) => Array.IndexOf(taskStates, (TownTaskState)NumberIn(state));
    static bool IsSame(JToken one, JToken other) => JToken.DeepEquals(one ?? JValue.CreateNull(), other ?? JValue.CreateNull());
    static JToken ValueIn(JToken map, string name) => (map as JObject)?[name] is { Type: not JTokenType.Null } value ? value : null;
    static long CountOf(JToken items, string id) => (long?)ValueIn(items, id) ?? 0;
    static long NumberIn(JToken value) => Deeds.NumbersIn(value).FirstOrDefault();
    static JContainer JsonIn(JToken text) => text is { Type: JTokenType.String } ? ServerRecords.TryParse((string)text) as JContainer : null;
}
