using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace AssetBuilder.Tables;

/// <summary>A table as it is written.</summary>
sealed class TableFile
{
    internal readonly string Path;
    internal readonly TableKind Kind;
    internal readonly List<JObject> Rows = [];
    internal readonly HashSet<string> Keys = [];

    /// <summary>Reads the rows and looks whether they can be found.</summary>
    internal TableFile(string path, TableKind kind, string text, Faults faults)
    {
        (Path, Kind) = (path, kind);
        try
        {
            if (JToken.Parse(text) is JObject { Count: 1 } all && all["list"] is JArray list && list.All(row => row is JObject))
                Rows.AddRange(list.Cast<JObject>());
            else
                faults.Add(path, "a table is written {\"list\": [rows]}, each row in braces");
        }
        catch (JsonReaderException fault)
        {
            faults.Add(path, fault.LineNumber, fault.LinePosition, fault.Message);
        }
        foreach (var row in Rows)
            if (kind.Key is { } key && (row[key.Name] ?? key.GetValue(Activator.CreateInstance(kind.Row))?.ToString()) is { } id && !Keys.Add(id.ToString()))
                faults.Add(path, LineOf(row), key.Name, $"a second row with {id}");
    }

    internal static int LineOf(JToken token) => ((IJsonLineInfo)token).LineNumber;
}
