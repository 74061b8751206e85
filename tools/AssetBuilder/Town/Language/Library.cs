using System.Text.RegularExpressions;

namespace AssetBuilder.Town;

/// <summary>The palette and the things in town/kit that all pieces share.</summary>
sealed partial class Library
{
    readonly Dictionary<string, Statement> things = [];

    internal List<Statement> Palette { get; } = [];

    internal Library(Sources assets)
    {
        foreach (var line in assets.In("town/kit", ".piece").SelectMany(file => Statement.Read(file, assets.Read(file))))
            if (line.Word == "let")
                Palette.Add(line);
            else if (line is not { Word: "thing", Plain: [var name, ..] })
                throw line.Fault("the kit holds only 'let' and 'thing'");
            else if (!things.TryAdd(name, line))
                throw line.Fault($"{things[name].File} has a thing '{name}' already");
    }

    internal Statement Find(string name) => things.GetValueOrDefault(name);

    /// <summary>These lines with all of the kit that they name, so that a piece is drawn anew only when one of those changes.</summary>
    internal string SourceWith(IEnumerable<Statement> lines)
    {
        var sources = lines.Select(line => line.Source).ToList();
        var seen = new HashSet<string>();
        for (int i = 0; i < sources.Count; i++)
            foreach (Match word in Words().Matches(sources[i]))
                if (seen.Add(word.Value) && Find(word.Value) is { } thing)
                    sources.Add(thing.Source);
        return string.Join('\n', sources.Concat(Palette.Select(line => line.Source)));
    }

    [GeneratedRegex("[a-z][a-z_0-9]+")]
    private static partial Regex Words();
}
