using Newtonsoft.Json.Linq;
using QTK;
using static ServerKey;

/// <summary>
/// Two computers have gone on from the same game. What was bought, won or spent on either counts. Of anything else a change that only one of them has
/// made counts; where both have made one, that of the game which has come further, or else the server's: it was there later.
/// </summary>
/// <param name="hasMoreLevels">This game has; not the server's.</param>
sealed class ArchiveMerge(ServerDataVO ours, ServerDataVO theirs, bool hasMoreLevels, bool hasMoreTasks)
{
    /// <summary>The changes of this game that the server has not had, as they join its archive.</summary>
    internal List<ServerCacheData> Unsent(List<ServerVO> queue)
    {
        var keys = queue.SelectMany(static record => record.payload).Select(static change => change.ServerKey);
        if (ours.ServerPrefsChange)
            keys = keys.Append(ServerPrefs);
        var changes = new List<ServerCacheData>();
        foreach (string key in keys.Distinct().Where(static key => ArchiveRules.GetServerType(key) != -1))
            if (Join(key, ours.Before[key], ours.Find(key), theirs.Find(key)) is { } change && theirs.IsChangedBy(key, change))
                changes.Add(new() { ServerKey = key, ServerData = change });
        return changes;
    }

    JToken Join(string key, JToken before, JToken mine, JToken other) => key switch
    {
        GoodsData => JoinCounts(before, mine, other),
        UnlockSlotData or PhotoData or UnlockCharacterData or ServerKey.GuideData => mine,
        Skins => JoinValues(before, mine, other, false),
        RecipeData => JoinValues(before, mine, other, hasMoreLevels),
        ServerPrefs => JoinTexts(before, mine, other),
        openarea => Overwrite(other, JoinValues(before, mine, other, hasMoreLevels)),
        ChapterId or BuildingTask => hasMoreTasks || JToken.DeepEquals(before, other) ? mine : null,
        _ => hasMoreLevels || JToken.DeepEquals(before, other) ? mine : null,
    };

    /// <returns>What is to be added to the server's counts.</returns>
    static JObject JoinCounts(JToken before, JToken mine, JToken other)
    {
        var changes = new JObject();
        foreach (var count in (mine as JObject ?? []).Properties())
        {
            long known = Number(before, count.Name), there = Number(other, count.Name), change = (long)count.Value - known, same = there - known;
            var item = (EItemID)count.Name.ToInt();
            // Both have paid for the same tasks, or won the same levels.
            if (Math.Sign(change) == Math.Sign(same) && (change < 0 || item is EItemID.Star or EItemID.ProsperousNums))
                change -= Math.Abs(change) < Math.Abs(same) ? change : same;
            // Energy comes by itself, on either.
            if (change != 0 && item != EItemID.Energy)
                changes[count.Name] = Math.Max(change, -there);
        }
        return changes;
    }

    /// <summary>Where both have claimed something, the claims of both count: it would be paid twice otherwise. So do the month cards of both.</summary>
    JObject JoinTexts(JToken before, JToken mine, JToken other)
    {
        var texts = Overwrite(other, JoinValues(before, mine, other, hasMoreLevels));
        foreach (var text in texts.Properties())
            if ((string)ValueIn(mine, text.Name) is { Length: > 0 } ours && (string)ValueIn(other, text.Name) is { Length: > 0 } theirs
                && (string)ValueIn(before, text.Name) is var known && known != ours && known != theirs)
            {
                // Older games didn't note what the server had, and a month must not be added twice.
                string card = before is JObject ? MonthCardModel.Join(text.Name, known, ours, theirs) : null;
                text.Value = card ?? JoinClaims(text.Name, ours, theirs) ?? text.Value;
            }
        return texts;
    }

    /// <returns>Null for a text that lists no claims.</returns>
    static string JoinClaims(string key, string ours, string theirs)
    {
        if (key == ServerKey.ClaimedLetters)
            return string.Join(';', ours.Split(';').Union(theirs.Split(';')));
        if (MarksIn(ours) is not { } marks || MarksIn(theirs) is not { } others)
            return null;
        int count = Math.Max(marks.Count, others.Count);
        return Json.Write(Enumerable.Range(0, count).Select(i => Math.Max(marks.ElementAtOrDefault(i), others.ElementAtOrDefault(i))));
    }

    /// <summary>"[0,1,1]", as the pass and prosperity keep their claims.</summary>
    static List<int> MarksIn(string text)
        => text[0] == '[' && ServerRecords.TryParse(text) is JArray list && list.All(static mark => mark.Type == JTokenType.Integer)
            ? [.. list.Values<int>()]
            : null;

    /// <param name="isStronger">Our values also count where both have changed.</param>
    static JObject JoinValues(JToken before, JToken mine, JToken other, bool isStronger) => new((mine as JObject ?? []).Properties()
        .Where(one => !JToken.DeepEquals(one.Value, ValueIn(before, one.Name))
            && (isStronger || JToken.DeepEquals(ValueIn(other, one.Name), ValueIn(before, one.Name)))));

    static JObject Overwrite(JToken other, JObject changes)
    {
        var map = other?.DeepClone() as JObject ?? [];
        foreach (var (name, value) in changes)
            map[name] = value;
        return map;
    }

    static JToken ValueIn(JToken map, string name) => (map as JObject)?[name];
    static long Number(JToken counts, string id) => (long?)ValueIn(counts, id) ?? 0;
}
