using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace AssetBuilder.Tables;

/// <summary>A table as it is written, in one file or several.</summary>
sealed class TableFile(TableKind kind)
{
    internal readonly TableKind Kind = kind;
    internal readonly List<(string Path, JObject Row)> Rows = [];
    /// <summary>Each row's key, and where it stands.</summary>
    internal readonly Dictionary<string, string> Keys = [];

    /// <summary>Reads the rows and looks whether they can be found.</summary>
    internal void Add(string path, string text, Faults faults)
    {
        foreach (var row in Fragments.RowsOf(path, text, faults))
            Add(path, row, faults);
    }

    internal void Add(string path, JObject row, Faults faults)
    {
        Rows.Add((path, row));
        if (KeyOf(row) is { } id && !Keys.TryAdd(id, $"assets/{path}:{LineOf(row)}"))
            faults.Add(path, LineOf(row), Kind.Key.Name, $"a second row with {id}; the first is at {Keys[id]}");
    }

    /// <summary>A constant may have a row of its own for one package.</summary>
    string KeyOf(JObject row)
    {
        if (Kind.Key is not { } key || (row[key.Name] ?? key.GetValue(Activator.CreateInstance(Kind.Row)))?.ToString() is not { } id)
            return null;
        return row["versionType"] is { } package ? $"{id} ({package})" : id;
    }

    internal static int LineOf(JToken token) => ((IJsonLineInfo)token).LineNumber;
}
