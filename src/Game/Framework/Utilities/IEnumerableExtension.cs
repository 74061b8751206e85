namespace QTK;

/// <summary>Walks over lists and maps, and what else they are asked for.</summary>
public static class IEnumerableExtension
{
    public static T[] ForEach<T>(this T[] selfArray, Action<T> action)
    {
        Array.ForEach(selfArray, action);
        return selfArray;
    }

    public static IEnumerable<T> ForEach<T>(this IEnumerable<T> selfArray, Action<T> action)
    {
        ArgumentNullException.ThrowIfNull(action);
        foreach (var item in selfArray)
            action(item);
        return selfArray;
    }

    public static void ForEach<K, V>(this Dictionary<K, V> dict, Action<K, V> action)
    {
        foreach (var (key, value) in dict)
            action(key, value);
    }

    /// <summary>With the index. The list may grow or shrink on the way.</summary>
    public static void ForEach<T>(this List<T> list, Action<int, T> action)
    {
        for (int i = 0; i < list.Count; i++)
            action(i, list[i]);
    }

    public static List<T> ForEachReverse<T>(this List<T> selfList, Action<T> action)
    {
        ArgumentNullException.ThrowIfNull(action);
        for (int i = selfList.Count - 1; i >= 0; i--)
            action(selfList[i]);
        return selfList;
    }

    public static List<T> ForEachReverse<T>(this List<T> selfList, Action<T, int> action)
    {
        ArgumentNullException.ThrowIfNull(action);
        for (int i = selfList.Count - 1; i >= 0; i--)
            action(selfList[i], i);
        return selfList;
    }

    /// <param name="isOverride">Whether the new value wins where both have one.</param>
    public static void AddRange<K, V>(this Dictionary<K, V> dict, Dictionary<K, V> addInDict, bool isOverride = false)
    {
        foreach (var (key, value) in addInDict)
            if (isOverride || !dict.ContainsKey(key))
                dict[key] = value;
    }

    /// <exception cref="ArgumentException">Two of them say something different about one key.</exception>
    public static Dictionary<K, V> Merge<K, V>(this Dictionary<K, V> dictionary, params Dictionary<K, V>[] dictionaries)
        => dictionaries.Aggregate(dictionary, static (all, next) => all.Union(next).ToDictionary());

    /// <summary>Copies the places from begin up to, not including, end, as far as both lists reach.</summary>
    public static void CopyTo<T>(this List<T> from, List<T> to, int begin = 0, int end = int.MaxValue)
    {
        end = Math.Min(end, Math.Min(from.Count, to.Count));
        for (int i = Math.Max(begin, 0); i < end; i++)
            to[i] = from[i];
    }

    /// <summary>The default when the list is not that long.</summary>
    public static T TryGet<T>(this List<T> selfList, int index) => index < selfList.Count ? selfList[index] : default;

    public static T[] ToArraySavely<T>(this List<T> selfList) => [.. selfList];
}
