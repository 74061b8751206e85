namespace QTK;

/// <summary>A list as a record: {"target":[…]}.</summary>
public sealed class Serialization<T>
{
    public List<T> target = [];
}

/// <summary>A map as a record: {"keys":[…],"values":[…]}, pair by pair in the map's order.</summary>
public sealed class Serialization<TKey, TValue> : IRecordEvents
{
    public List<TKey> keys = [];
    public List<TValue> values = [];
    [NonSerialized] public Dictionary<TKey, TValue> target = [];

    public void BeforeWriting()
    {
        keys = [.. target.Keys];
        values = [.. target.Values];
    }

    public void AfterReading()
    {
        int count = Math.Min(keys.Count, values.Count);
        target = new(count);
        for (int i = 0; i < count; i++)
            target[keys[i]] = values[i];
    }
}
