using System.Reflection;

namespace AssetBuilder.Tables;

/// <summary>A table that the game declares: the class of its rows and the column by which they are found.</summary>
sealed record TableKind(Type Row, FieldInfo Key)
{
    /// <summary>All declared tables by the names of their files.</summary>
    internal static Dictionary<string, TableKind> ReadAll()
    {
        var kinds = new Dictionary<string, TableKind>();
        foreach (var type in typeof(StaticDataManager).Assembly.GetTypes())
        {
            object holder = null;
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
                if (field.GetCustomAttribute<StaticDataListMeta>() is { } meta)
                {
                    holder ??= Activator.CreateInstance(type, true);
                    var kind = Of(field.FieldType, field.GetValue(holder), meta);
                    foreach (var file in meta.AllFiles)
                        kinds[file] = kind;
                }
        }
        return kinds;
    }

    static TableKind Of(Type type, object table, StaticDataListMeta meta)
    {
        var row = type.GetGenericArguments()[^1];
        // A table for each town, kept by the town's number.
        if (row.IsGenericType)
            return Of(row, null, meta);
        // Lists are read from end to end, yet an id that comes twice is a slip of the pen.
        string key = type.GetField("idKey")?.GetValue(table ?? Activator.CreateInstance(type)) as string ?? meta.KeyColumn ?? (meta.SharesIds ? "" : "id");
        return new(row, row.GetField(key) ?? row.GetField(key, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase));
    }
}
