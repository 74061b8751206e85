using System.Globalization;

namespace Backend;

/// <summary>Every key of an archive: its record type, the form of its values, and how a change joins what is there.</summary>
static class MergeRules
{
    /// <summary>More than any game has. A list is gone through for each record that adds to it, while everybody else waits.</summary>
    const int MostIds = 300;
    const int LongestId = 10;

    /// <param name="Merge">Gets the kept value, which may be null, and the change. Null when the result would be too long.</param>
    sealed record Rule(int Type, Func<JToken, bool> Fits, Func<JToken, JToken, JToken> Merge);

    static readonly Dictionary<string, Rule> rules = new()
    {
        ["items"] = new(1, MapOf(IsInt), PerId(static (count, change) => ((long?)count ?? 0) + (long)change)),
        ["slots"] = new(2, MapOf(IsText), PerId(JoinIds)),
        ["skins"] = new(2, MapOf(IsInt), PerId(Replace)),
        ["photos"] = new(3, ListOf(IsInt), Union),
        ["characters"] = new(3, ListOf(IsInt), Union),
        ["menu"] = new(4, MapOf(IsInt), PerId(Replace)),
        ["avatar"] = new(5, IsInt, Replace),
        ["name"] = new(5, IsText, Replace),
        ["prosperity"] = new(5, IsInt, Replace),
        ["chapter"] = new(6, IsInt, Replace),
        ["stage"] = new(6, IsInt, Replace),
        ["area"] = new(6, IsInt, Replace),
        ["rewards"] = new(6, ListOf(IsInt), Replace),
        ["tasks"] = new(6, static value => value is JObject, Replace),
        ["guides"] = new(6, ListOf(IsInt), Union),
        ["openarea"] = new(7, static value => value is JObject, Replace),
        ["prefs"] = new(7, static value => value is JObject map && map.PropertyValues().All(IsTextOrNull), Replace),
        ["labels"] = new(8, ListOf(IsTextOrNull), Replace),
    };

    /// <returns>False when there is no such key, the change is not of its type and form, or the value would become too long.</returns>
    internal static bool TryMerge(JObject archive, long type, string key, JToken change)
    {
        if (!rules.TryGetValue(key, out var rule) || rule.Type != type || !rule.Fits(change))
            return false;
        var kept = archive[key];
        if (rule.Merge(kept, change) is not { } merged)
            return false;
        // Putting back what is there already would copy all of it.
        if (merged != kept)
            archive[key] = merged;
        return true;
    }

    static bool IsInt(JToken value) => value is JValue { Value: long and >= int.MinValue and <= int.MaxValue };
    static bool IsText(JToken value) => value.Type == JTokenType.String;
    static bool IsTextOrNull(JToken value) => value.Type is JTokenType.String or JTokenType.Null;

    /// <summary>One spelling for each id, so that no item is counted in two places.</summary>
    static bool IsId(string name)
        => int.TryParse(name, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int id) && id.ToString(CultureInfo.InvariantCulture) == name;

    static Func<JToken, bool> ListOf(Func<JToken, bool> fits) => value => value is JArray list && list.All(fits);
    static Func<JToken, bool> MapOf(Func<JToken, bool> fits) => value => value is JObject map && map.Properties().All(one => IsId(one.Name) && fits(one.Value));

    static JToken Replace(JToken kept, JToken change) => change;
    static JToken Union(JToken kept, JToken change)
    {
        var list = (JArray)kept ?? [];
        var known = list.Values<int>().ToHashSet();
        foreach (int id in change.Values<int>().Where(known.Add))
            list.Add(id);
        return list.Count <= MostIds ? list : null;
    }

    /// <summary>The kept text is searched, not taken apart: one upload may add to thousands of them.</summary>
    static JToken JoinIds(JToken kept, JToken change)
    {
        string known = $",{(string)kept},";
        var more = ((string)change).Split(',', StringSplitOptions.RemoveEmptyEntries).Distinct().Where(id => !known.Contains($",{id},")).ToList();
        if (more.Count == 0 && kept is not null)
            return kept;
        string ids = string.Join(',', more.Prepend((string)kept)).TrimStart(',');
        return more.TrueForAll(static id => id.Length <= LongestId) && ids.AsSpan().Count(',') < MostIds ? new JValue(ids) : null;
    }

    static Func<JToken, JToken, JToken> PerId(Func<JToken, JToken, JToken> merge) => (kept, change) =>
    {
        var map = (JObject)kept ?? [];
        foreach (var (id, value) in (JObject)change)
        {
            if (merge(map[id], value) is not { } merged)
                return null;
            map[id] = merged;
        }
        return map;
    };
}
