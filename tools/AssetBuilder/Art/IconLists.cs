using Newtonsoft.Json;

namespace AssetBuilder.Art;

/// <summary>The files in art/icons: for each atlas our names, and the colour icons that they stand for.</summary>
static class IconLists
{
    internal const string Folder = "art/icons";

    internal sealed record Entry(string Atlas, string Name, string Icon, string File, int Line);

    /// <summary>A name that is given twice is a fault, and counts once.</summary>
    internal static List<Entry> Read(Sources assets, Faults faults)
    {
        var known = new Dictionary<string, Entry>(StringComparer.OrdinalIgnoreCase);
        foreach (var file in assets.In(Folder, ".json"))
            try
            {
                foreach (var entry in EntriesOf(file, assets.Read(file)))
                    if (!known.TryAdd(entry.Name, entry) && known[entry.Name] is var first)
                        faults.Add(file, entry.Line, null, $"a second icon named '{entry.Name}'; the first is at assets/{first.File}:{first.Line}");
            }
            catch (JsonReaderException fault)
            {
                faults.Add(file, fault.LineNumber, fault.LinePosition, fault.Message);
            }
        return [.. known.Values];
    }

    // Read token by token: a parsed object would keep only the last of two equal names.
    static IEnumerable<Entry> EntriesOf(string file, string text)
    {
        using var reader = new JsonTextReader(new StringReader(text));
        string atlas = null, name = null;
        while (reader.Read())
            if (reader.TokenType == JsonToken.PropertyName)
                (atlas, name) = reader.Depth == 1 ? ((string)reader.Value, null) : (atlas, (string)reader.Value);
            else if (reader is { TokenType: JsonToken.String, Value: string icon })
                yield return new(atlas, name ?? icon.Split(' ')[0], icon, file, reader.LineNumber);
    }
}
