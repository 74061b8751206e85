using System.Text.Json;

namespace AssetBuilder.Art;

/// <summary>
/// What drawings are repeated for, from art/sets.json: colour themes with their colours, letters, digits.
/// A set is a list of values, or names with further values: "theme": { "blue": { "sky": "#8fd8f0" } } gives {theme} and {sky}.
/// </summary>
sealed class Variants
{
    internal const string File = "art/sets.json";

    static readonly JsonDocumentOptions options = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    readonly Dictionary<string, List<Dictionary<string, string>>> sets = [];

    internal Variants(Sources assets)
    {
        if (!assets.Files.Contains(File))
            return;
        using var json = JsonDocument.Parse(assets.Read(File), options);
        foreach (var set in json.RootElement.EnumerateObject())
            sets[set.Name] = set.Value.ValueKind == JsonValueKind.Array
                ? [.. set.Value.EnumerateArray().Select(value => new Dictionary<string, string> { [set.Name] = value.ToString() })]
                : [.. set.Value.EnumerateObject().Select(value => Member(set.Name, value))];
    }

    /// <summary>Every combination of the named sets' members; one without values when no set is named.</summary>
    internal IEnumerable<IReadOnlyDictionary<string, string>> Of(string names)
    {
        IEnumerable<Dictionary<string, string>> all = [[]];
        foreach (var name in names.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var set = sets.TryGetValue(name, out var found) ? found : throw new InvalidDataException($"{File} has no set '{name}'");
            all = all.SelectMany(_ => set, (before, one) => new Dictionary<string, string>(before.Concat(one)));
        }
        return all;
    }

    static Dictionary<string, string> Member(string set, JsonProperty member)
    {
        var values = new Dictionary<string, string> { [set] = member.Name };
        if (member.Value.ValueKind == JsonValueKind.Object)
            foreach (var value in member.Value.EnumerateObject())
                values[value.Name] = value.Value.ToString();
        else
            values["value"] = member.Value.ToString();
        return values;
    }
}
