namespace QTK;

/// <summary>A table without keys: {"list":[…]}.</summary>
public sealed class SerializableDataList<T>
{
    public List<T> list = [];

    /// <summary>The first row whose field has this value. The value needs the field's own type.</summary>
    public T FindItem(string key, object value)
    {
        var field = Members.Of(typeof(T)).Field(key);
        return list.Find(row => Equals(field.Get(row), value));
    }

    public T FindItem(string key1, object value1, string key2, object value2)
    {
        var (first, second) = (Members.Of(typeof(T)).Field(key1), Members.Of(typeof(T)).Field(key2));
        return list.Find(row => Equals(first.Get(row), value1) && Equals(second.Get(row), value2));
    }

    public string ToJson() => RecordJson.Write(this);
    public static SerializableDataList<T> FromJson(string jsonStr) => RecordJson.Read<SerializableDataList<T>>(jsonStr);
}
