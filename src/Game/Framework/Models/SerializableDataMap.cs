namespace QTK;

/// <summary>A table whose rows are found by a key field. Written like a list: {"list":[…]}.</summary>
public sealed class SerializableDataMap<KT, VT> : IMapSerializable
{
    public List<VT> list = [];
    [NonSerialized] public Dictionary<KT, VT> map = [];
    /// <summary>The field that holds a row's key.</summary>
    [NonSerialized] public string idKey = "id";

    public SerializableDataMap() { }
    public SerializableDataMap(string idKey) => this.idKey = idKey;

    /// <summary>Sorts the rows in by their keys. Of two rows with one key the first is found.</summary>
    public void InitMap()
    {
        map.Clear();
        foreach (var row in list)
        {
            if (row is null || Members.Of(row.GetType()).Field(idKey) is not { } field)
                continue;
            var key = (KT)field.Get(row);
            if (map.TryAdd(key, row))
                continue;
            string type = row.GetType().FullName;
            if (key.ToString() != "0")
                Log.W($"。。id....id....{key} type:{type}");
            Log.W($"已经包含key: [{type}  {key}] (two rows with one key)");
        }
    }

    /// <summary>The row with this key, or null.</summary>
    public VT GetItem(KT id) => id is null ? default : map.GetValueOrDefault(id);

    /// <inheritdoc cref="SerializableDataList{T}.FindItem(string, object)"/>
    public VT FindItem(string key, object value)
    {
        var field = Members.Of(typeof(VT)).Field(key);
        return list.Find(row => Equals(field.Get(row), value));
    }

    public string ToJson() => RecordJson.Write(this);

    /// <summary>Only the rows: they go into a map's <see cref="list"/>, followed by <see cref="InitMap"/>.</summary>
    public static SerializableDataList<VT> FromJson(string jsonStr) => SerializableDataList<VT>.FromJson(jsonStr);
}
