using System.Text;

namespace Backend;

/// <summary>Answers what a word means, from the file that the asset builder makes of WordNet. It needs no login, and is read at the first question.</summary>
public sealed class WordMeanings
{
    const int Ok = 200, Unavailable = 503;
    const string Attribution = "From WordNet 3.1, Princeton University", Source = "wordnet";

    readonly Lazy<Dictionary<string, string>> lines = new(Read);

    /// <summary>A plain JSON list, as dictionary services send it; empty for a word that is not known.</summary>
    public WebReply Answer(string word)
    {
        var headers = new Dictionary<string, string> { ["Content-Type"] = "application/json; charset=utf-8" };
        if (lines.Value is null)
            return new(Unavailable, [], headers);
        var fields = lines.Value.GetValueOrDefault(word.ToLowerInvariant())?.Split('\t') ?? [];
        var meanings = new JArray(fields.Chunk(2).Select(static meaning => Tell(meaning[0], meaning[1])));
        return new(Ok, Encoding.UTF8.GetBytes(meanings.ToString(Newtonsoft.Json.Formatting.None)), headers);
    }

    /// <summary>A star marks the game's own words: those are nobody else's.</summary>
    static JObject Tell(string partOfSpeech, string text) => partOfSpeech.EndsWith('*')
        ? new() { ["partOfSpeech"] = partOfSpeech[..^1], ["text"] = text }
        : new() { ["partOfSpeech"] = partOfSpeech, ["attributionText"] = Attribution, ["sourceDictionary"] = Source, ["text"] = text };

    /// <summary>Inside the game the file lies among its content; alone, beside the program.</summary>
    static Dictionary<string, string> Read()
    {
        string file = Path.Combine(Assets.Folder == "" ? AppContext.BaseDirectory : Assets.Folder, "dictionary", "meanings.txt");
        return File.Exists(file) ? File.ReadLines(file).Select(static line => line.Split('\t', 2))
            .ToDictionary(static line => line[0], static line => line[1]) : null;
    }
}
