using System.Collections;

namespace Engine;

/// <summary>What attributes say, as the values of fields: plain ones, lists, and whatever parts of the engine can read or find by name.</summary>
public static class ViewValues
{
    static readonly Dictionary<Type, Func<string, object>> readers = [];

    static ViewValues()
    {
        AddAsset<Sprite>();
        AddAsset<Texture>();
        AddAsset<Material>();
        AddAsset<AudioClip>();
        AddAsset<AnimationClip>();
        AddReader(AnimationCurve.Parse);
        AddReader(ColorCurve.Parse);
        AddReader(ValueRange.Parse);
    }

    /// <summary>
    /// Gives the text that "@key" stands for, in the player's language, and null for a key that doesn't exist. Before the game has its texts there
    /// are none.
    /// </summary>
    public static Func<string, string> TextOf = _ => "";

    /// <summary>Says how a text in a view becomes a T. A text that doesn't fit is a <see cref="FormatException"/>.</summary>
    public static void AddReader<T>(Func<string, T> read) => readers[typeof(T)] = text => read(text);

    /// <summary>Says that a T is an asset, called by its name.</summary>
    public static void AddAsset<T>() where T : class
        => AddReader(name => Assets.Has<T>(name) ? Assets.Load<T>(name) : throw new FormatException($"there is no {typeof(T).Name} '{name}'"));

    internal static bool CanRead(Type type)
        => readers.ContainsKey(type) || Values.CanRead(type)
            || (Values.ItemOf(type) ?? Nullable.GetUnderlyingType(type)) is { } inner && CanRead(inner);

    internal static object Read(string text, Type type)
    {
        if (type == typeof(string) && text.StartsWith('@'))
            return TextOf(text[1..]) ?? throw new FormatException($"there is no text '{text[1..]}'");
        if (readers.TryGetValue(type, out var read))
            return read(text);
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return Read(text, inner);
        return Values.ItemOf(type) is { } item ? ReadList(text, type, item) : Values.Read(text, type);
    }

    /// <summary>A list or array with these items.</summary>
    internal static object ToList(Type type, Type item, IList items)
    {
        var list = type.IsArray ? Array.CreateInstance(item, items.Count) : (IList)Activator.CreateInstance(type);
        for (int i = 0; i < items.Count; i++)
            if (type.IsArray)
                list[i] = items[i];
            else
                list.Add(items[i]);
        return list;
    }

    static object ReadList(string text, Type type, Type item)
    {
        var parts = text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return ToList(type, item, Array.ConvertAll(parts, part => Read(part, item)));
    }
}
