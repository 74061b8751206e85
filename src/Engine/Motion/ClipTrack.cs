namespace Engine;

/// <summary>The keys of one property of one node.</summary>
/// <param name="path">The node seen from the object that plays the clip; empty for that object itself.</param>
/// <param name="property">One of <see cref="Slots"/>, or "Component.Member" for any public field or property.</param>
public sealed class ClipTrack(string path, string property)
{
    readonly record struct Key(float Time, object Value, Ease Ease);

    readonly List<Key> keys = [];
    object values;

    public string Path => path;
    public string Property => property;
    /// <summary>Stands in for keys: numbers follow it, vectors with all their parts.</summary>
    public AnimationCurve Curve { get; init; }
    public float Length => Curve?.Length ?? (keys.Count == 0 ? 0 : keys[^1].Time);

    /// <summary>Sets a value, or its text, at a time. The ease says how it comes there from the key before.</summary>
    public ClipTrack Add(float time, object value, Ease ease = Ease.Unset)
    {
        int index = keys.Count;
        while (index > 0 && keys[index - 1].Time > time)
            index--;
        keys.Insert(index, new(time, value, ease));
        values = null;
        return this;
    }

    /// <summary>The same movement of a node further down, later.</summary>
    internal ClipTrack Moved(string under, float by)
    {
        string at = under == "" ? path : path == "" ? under : $"{under}/{path}";
        var moved = new ClipTrack(at, property)
        {
            Curve = Curve is null ? null : new([.. Curve.Keys.Select(k => k with { Time = k.Time + by })]),
        };
        foreach (var key in keys)
            moved.keys.Add(key with { Time = key.Time + by });
        return moved;
    }

    /// <summary>The keys as values of the type that the property has.</summary>
    internal TrackValues<T> As<T>()
        => values as TrackValues<T> ?? Remember(Curve is not null
            ? new TrackValues<T>(Curve)
            : new TrackValues<T>([.. keys.Select(k => k.Time)], [.. keys.Select(k => TrackValues<T>.Read(k.Value))], [.. keys.Select(k => k.Ease)]));

    TrackValues<T> Remember<T>(TrackValues<T> read)
    {
        values = read;
        return read;
    }
}
