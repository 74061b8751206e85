/*
 * Turns text into effects in two passes. Read first strips comments and gathers the lines under
 * each name in brackets, keeping row numbers so that a ScoreFault can point at its line. Then it
 * expands each block into its versions through Pick and hands them to ReadOne. That makes a layer
 * of each line except level, checks the voice against Instruments or Timbre, and lets Set take in
 * what follows the commas. The first fault ends the reading.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace AssetBuilder.Sound;

/// <summary>Reads a file of effects. The form is told in assets/sounds/README.md.</summary>
static partial class EffectReader
{
    public static List<Effect> Read(string text)
    {
        var effects = new List<Effect>();
        var blocks = new List<(int Row, string Name, List<(int Row, string Text)> Lines)>();
        int row = 0;
        foreach (var line in text.Split('\n'))
        {
            row++;
            // A # in the first column blanks the whole line; elsewhere it needs a space on both
            // sides, so a # inside a word stays part of it.
            int comment = line.StartsWith('#') ? 0 : line.IndexOf(" # ", StringComparison.Ordinal);
            var rest = (comment < 0 ? line : line[..comment]).Trim();
            if (rest == "")
                continue;
            if (rest[0] == '[')
                blocks.Add((row, rest.Trim('[', ']'), []));
            else if (blocks.Count == 0)
                throw new ScoreFault(row, "an effect begins with its name in [ ]");
            else
                blocks[^1].Lines.Add((row, rest));
        }
        // Version i takes word i from the lists in the name and in the lines alike: under note_{1
        // 2 3}, a line with {c e g} gives c to note_1 and g to note_3.
        foreach (var (start, name, lines) in blocks)
            for (int i = 0; i < Versions(name); i++)
                effects.Add(ReadOne(Pick(name, i, start), lines.Select(line => (line.Row, Pick(line.Text, i, line.Row)))));
        return effects;
    }

    /// <summary>A name like note_{1 2 3} stands for three effects; each takes its own of every such list in its lines.</summary>
    static int Versions(string name) => Choices().Match(name) is { Success: true } match ? Words(match.Groups[1].Value).Length : 1;

    /// <summary>
    /// Words beyond those needed are ignored, but a list that is too short is a fault.
    /// </summary>
    static string Pick(string text, int index, int row) => Choices().Replace(text, match =>
    {
        var words = Words(match.Groups[1].Value);
        return index < words.Length ? words[index] : throw new ScoreFault(row, $"{match.Value} has only {words.Length} of what needs {index + 1}");
    });

    static Effect ReadOne(string name, IEnumerable<(int Row, string Text)> lines)
    {
        var effect = new Effect { Name = name };
        foreach (var (row, text) in lines)
        {
            var parts = text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
            var words = Words(parts[0]);
            if (words[0] == "level")
            {
                effect.Level = Number(words[^1], row);
                continue;
            }
            if (words.Length < 2)
                throw new ScoreFault(row, $"'{text}' says too little");
            var layer = new Layer { Kind = words[0], Voice = words[1] };
            bool isKnown = layer.Kind switch
            {
                "play" => Instruments.Has(layer.Voice),
                "tone" => Timbre.Has(layer.Voice),
                "noise" => layer.Voice is "low" or "band" or "high",
                _ => throw new ScoreFault(row, $"'{layer.Kind}' is neither play, tone nor noise"),
            };
            if (!isKnown)
                throw new ScoreFault(row, $"there is no {layer.Kind} '{layer.Voice}'");
            // Both signs fill one array, so c>g and c+g are stored alike; Foley plays it as a
            // chord for play and glides through it for tone and noise.
            foreach (var word in words[2..])
                layer.Heights.Add([.. word.Split('>', '+').Select(height => Height(height, layer.Kind, row))]);
            if (layer.Heights.Count == 0)
                throw new ScoreFault(row, "how high?");
            foreach (var part in parts[1..])
                Set(layer, Words(part), row);
            effect.Layers.Add(layer);
        }
        return effect;
    }

    static void Set(Layer layer, string[] words, int row)
    {
        // The value is read before the name is looked at, so a missing one is reported first. Of
        // 30>60 this is the 30; pan alone goes on to read the 60, and pan 20 gives 20 at both
        // ends.
        double value = words.Length > 1 ? Number(words[1].Split('>')[0], row) : throw new ScoreFault(row, $"'{words[0]}' needs a value");
        switch (words[0])
        {
            case "at": layer.At = value; break;
            case "attack": layer.Attack = value; break;
            case "hold": layer.Hold = value; break;
            case "decay": layer.Decay = value; break;
            case "over": layer.Over = value; break;
            case "every": layer.Every = value; break;
            case "vol": layer.Volume = value; break;
            case "room": layer.Room = value; break;
            case "width": layer.Width = value; break;
            case "force": layer.Force = value; break;
            // The cast drops the fraction: 3.9 becomes 3.
            case "scatter": layer.Scatter = (int)value; break;
            case "times": layer.Times = (int)value; break;
            case "rise": layer.Rise = value; break;
            case "drop": layer.Drop = value; break;
            case "pan": layer.Pan = (value, Number(words[1].Split('>')[^1], row)); break;
            case "wobble": layer.Wobble = (value, words.Length > 2 ? Number(words[2], row) : 0.3); break;
            default: throw new ScoreFault(row, $"layers have no '{words[0]}'");
        }
    }

    /// <summary>A note for players, hertz for all else.</summary>
    static double Height(string text, string kind, int row)
    {
        // Names are tried before numbers. A plain number is taken as it stands, as a key from 0 to
        // 127 for play and as hertz otherwise.
        if (Pitch.TryParse(text, out int pitch))
            return kind == "play" ? pitch : Pitch.ToHertz(pitch);
        double number = Number(text, row);
        return kind == "play" && number is < 0 or > 127 ? throw new ScoreFault(row, $"'{text}' is no note") : number;
    }

    static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// The invariant culture keeps the point as the decimal sign, whatever the machine is set to.
    /// </summary>
    static double Number(string text, int row)
        => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) ? number
            : throw new ScoreFault(row, $"'{text}' is no number");

    [GeneratedRegex(@"\{([^}]*)\}")]
    private static partial Regex Choices();
}
