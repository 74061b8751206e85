/*
 * Makes one value out of an older and a newer one of the same archive key. Merge takes the newer
 * value whole or, for an incremental key, passes both to GetIncrementalData, which picks the way
 * of joining by key. A value that isn't of the form its key needs leaves the older one standing
 * instead of throwing.
 */
using Newtonsoft.Json.Linq;
using static ServerKey;

/// <summary>How two values of a key become one. The server does the same with them.</summary>
static class ArchiveRules
{
    const int Replaces = 1, Incremental = 2;

    /// <summary>
    /// ArchiveMerge passes over a key that gets -1 here, so a new key joins between two computers
    /// only once it has a number.
    /// </summary>
    internal static int GetServerType(string key) => key switch
    {
        GoodsData => 1,
        UnlockSlotData or Skins => 2,
        PhotoData or UnlockCharacterData => 3,
        RecipeData => 4,
        HeadIconID or NickName or ProsperityLevel => 5,
        ChapterId or GameStageData or CurrentTownID or CurrentTownReward or BuildingTask or ServerKey.GuideData => 6,
        openarea or ServerPrefs => 7,
        UserTagLabels => 8,
        _ => -1,
    };

    /// <summary>Recipes are among the incremental keys, as they are queued one by one.</summary>
    internal static int GetChangeType(string key)
        => key is GoodsData or UnlockSlotData or Skins or PhotoData or UnlockCharacterData or ServerKey.GuideData or RecipeData ? Incremental : Replaces;

    internal static bool IsIncremental(string key) => GetChangeType(key) == Incremental;

    /// <summary>
    /// A replacing key takes the newer value even when that is null.
    /// </summary>
    internal static JToken Merge(string key, JToken older, JToken newer) => IsIncremental(key) ? GetIncrementalData(key, older, newer) : newer;

    /// <returns>A new value; the older one when either is not of the key's form.</returns>
    internal static JToken GetIncrementalData(string key, JToken older, JToken newer)
    {
        // JSON null counts as missing too. If both are missing the older comes back, so the result
        // can be null.
        if (IsMissing(older) || IsMissing(newer))
            return IsMissing(newer) ? older : newer;
        // Goods come as changes, not totals: {"5":10} with {"5":-3,"8":2} gives {"5":7,"8":2}.
        return key switch
        {
            GoodsData => PerId(older, newer, JTokenType.Integer, static (count, change) => (long)count + (long)change),
            UnlockSlotData => PerId(older, newer, JTokenType.String, static (ids, more) => JoinIds((string)ids, (string)more)),
            Skins or RecipeData => PerId(older, newer, JTokenType.Integer, static (_, later) => later),
            PhotoData or UnlockCharacterData or ServerKey.GuideData when IsIdList(older) && IsIdList(newer)
                => new JArray(older.Values<long>().Union(newer.Values<long>())),
            _ => older,
        };
    }

    static bool IsMissing(JToken value) => value is null or { Type: JTokenType.Null };
    static bool IsIdList(JToken value) => value is JArray list && list.All(static id => id.Type == JTokenType.Integer);
    static bool IsMap(JToken value, JTokenType of) => value is JObject map && map.PropertyValues().All(one => one.Type == of);
    /// <summary>
    /// Ids keep the order of their first appearance: "1,2" with "2,3" gives "1,2,3".
    /// </summary>
    static string JoinIds(string ids, string more) => string.Join(',', $"{ids},{more}".Split(',', StringSplitOptions.RemoveEmptyEntries).Distinct());

    static JToken PerId(JToken older, JToken newer, JTokenType of, Func<JToken, JToken, JToken> merge)
    {
        // A single value of another type refuses the whole change, while an empty map passes.
        if (!IsMap(older, of) || !IsMap(newer, of))
            return older;
        // The copy keeps the caller's older value as it was.
        var map = (JObject)older.DeepClone();
        foreach (var (id, value) in (JObject)newer)
            map[id] = map[id] is { } known ? merge(known, value) : value;
        return map;
    }
}
