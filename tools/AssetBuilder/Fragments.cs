using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace AssetBuilder;

/// <summary>A table or a list of texts is one file, or a folder of its name in which each feature has a file of its own.</summary>
public static class Fragments
{
    /// <summary>The files of all tables and texts, by the name of the asset that they make.</summary>
    public static IEnumerable<IGrouping<string, string>> Of(Sources assets)
        => assets.In("tables", ".json").Concat(assets.In("texts", ".json")).GroupBy(file => Path.GetFileNameWithoutExtension(file.Split('/')[1]));

    /// <summary>The rows of all files in one list, in the order of the files' names.</summary>
    public static string Merge(IEnumerable<string> files, Output output)
    {
        var rows = new JArray(files.SelectMany(file => RowsOf(file, output.Assets.Read(file), output.Faults)));
        return new JObject { ["list"] = rows }.ToString(Formatting.None);
    }

    public static List<JObject> RowsOf(string file, string text, Faults faults)
    {
        try
        {
            if (JToken.Parse(text) is JObject { Count: 1 } all && all["list"] is JArray list && list.All(row => row is JObject))
                return [.. list.Cast<JObject>()];
            faults.Add(file, "a table is written {\"list\": [rows]}, each row in braces");
        }
        catch (JsonReaderException fault)
        {
            faults.Add(file, fault.LineNumber, fault.LinePosition, fault.Message);
        }
        return [];
    }
}
