using System.Globalization;

namespace AssetBuilder.Sound;

/// <summary>Reads a tune's score. The form is told in assets/sounds/README.md.</summary>
static class TuneReader
{
    static readonly Dictionary<string, int> forces = new()
    {
        ["pp"] = 36, ["p"] = 48, ["mp"] = 60, ["mf"] = 72, ["f"] = 86, ["ff"] = 100,
    };

    /// <summary>How hard a player plays who was told nothing.</summary>
    public const int UsualForce = 72;

    public static bool TryForce(string name, out int force) => forces.TryGetValue(name, out force);

    public static Tune Read(string text)
    {
        var tune = new Tune();
        Section section = null;
        string[] form = null;
        int formRow = 0, row = 0;
        foreach (var line in text.Split('\n'))
        {
            row++;
            var rest = WithoutComment(line).Trim();
            if (rest == "")
                continue;
            if (rest[0] == '[')
            {
                section = Open(tune, rest, row);
                continue;
            }
            int gap = rest.IndexOf(' ');
            var (word, more) = gap < 0 ? (rest, "") : (rest[..gap], rest[gap..].Trim());
            if (section is not null)
                AddLine(tune, section, word, more, row);
            else if (word == "form")
                (form, formRow) = (Words(more), row);
            else if (more.StartsWith('='))
                Define(tune, word, more[1..].Trim(), row);
            else
                Set(tune, word, more, row);
        }
        foreach (var name in form ?? throw new ScoreFault(0, "no form: which sections follow each other?"))
            tune.Form.Add(tune.Sections.GetValueOrDefault(name) ?? throw new ScoreFault(formRow, $"no section '{name}'"));
        return tune;
    }

    static string WithoutComment(string line)
    {
        int at = line.StartsWith('#') ? 0 : line.IndexOf(" # ", StringComparison.Ordinal);
        return at < 0 ? line : line[..at];
    }

    static void Set(Tune tune, string word, string value, int row)
    {
        switch (word)
        {
            case "tempo": tune.Tempo = Number(value, row); break;
            case "beats": tune.BeatsInBar = (int)Number(value, row); break;
            case "swing": tune.Swing = Number(value, row); break;
            case "volume": tune.Volume = Number(value, row); break;
            case "loop": tune.Loops = true; break;
            default: throw new ScoreFault(row, $"'{word}' means nothing here");
        }
    }

    static void Define(Tune tune, string name, string value, int row)
    {
        if (name[0] == '~')
        {
            tune.Patterns[name[1..]] = value;
            return;
        }
        var words = Words(value);
        if (words.Length == 0 || !Instruments.Has(words[0]))
            throw new ScoreFault(row, $"no such instrument; there are {string.Join(", ", Instruments.Names)}");
        var player = new Player { Name = name, Instrument = words[0], IsDrums = Instruments.IsDrums(words[0]) };
        for (int i = 1; i < words.Length; i += 2)
        {
            var amount = i + 1 < words.Length ? words[i + 1] : throw new ScoreFault(row, $"'{words[i]}' needs a value");
            switch (words[i])
            {
                case "vol": player.Volume = Number(amount, row); break;
                case "pan": player.Pan = Number(amount, row); break;
                case "room": player.Room = Number(amount, row); break;
                case "late": player.Late = Number(amount, row); break;
                case "strum": player.Strum = Number(amount, row); break;
                case "sway": player.Sway = Number(amount, row); break;
                case "mellow": player.Mellow = Number(amount, row); break;
                case "octave": player.Octave = (int)Number(amount, row); break;
                case "voices": player.Voices = (int)Number(amount, row); break;
                case "range":
                    var ends = amount.Split('-');
                    if (ends.Length != 2 || !Pitch.TryParse(ends[0], out player.Low) || !Pitch.TryParse(ends[1], out player.High))
                        throw new ScoreFault(row, $"a range is written like e3-a4, not '{amount}'");
                    break;
                default: throw new ScoreFault(row, $"players have no '{words[i]}'");
            }
        }
        tune.Band.Add(player);
    }

    /// <summary>A header: [A], or [A2 like A] for a variation that only writes what is new.</summary>
    static Section Open(Tune tune, string header, int row)
    {
        var words = Words(header.Trim('[', ']'));
        if (words.Length is not (1 or 3) || words.Length == 3 && words[1] != "like")
            throw new ScoreFault(row, "a section begins with [name] or [name like other]");
        var section = new Section { Name = words[0], Row = row };
        if (words.Length == 3)
        {
            var other = tune.Sections.GetValueOrDefault(words[2]) ?? throw new ScoreFault(row, $"no section '{words[2]}' so far");
            (section.Tempo, section.Force, section.Bars) = (other.Tempo, other.Force, other.Bars);
            section.Chords.AddRange(other.Chords);
            foreach (var (name, bars) in other.Lines)
                section.Lines[name] = bars;
        }
        return tune.Sections[section.Name] = section;
    }

    static void AddLine(Tune tune, Section section, string word, string value, int row)
    {
        switch (word)
        {
            case "chords":
                if (section.Fresh.Add(word))
                {
                    section.Chords.Clear();
                    section.Bars = 0;
                }
                ReadChords(tune, section, value, row);
                return;
            case "tempo":
                var speeds = value.Split("..");
                section.Tempo = (Number(speeds[0], row), Number(speeds[^1], row));
                return;
            case "force":
                var forces = value.Split("..");
                section.Force = (Shift(forces[0]), Shift(forces[^1]));
                return;
        }
        if (tune.Band.All(player => player.Name != word))
            throw new ScoreFault(row, $"nobody in the band is called '{word}'");
        // A variation's first line for a player replaces what it took over; further ones go on.
        if (section.Fresh.Add(word) || !section.Lines.TryGetValue(word, out var bars))
            section.Lines[word] = bars = [];
        foreach (var bar in Bars(value))
            AddBar(tune, bars, bar, row);

        int Shift(string name) => TryForce(name.Trim(), out int force) ? force - UsualForce : throw new ScoreFault(row, $"'{name}' is no force");
    }

    /// <summary>Patterns are written out, % says the last bar again, *4 says a bar four times.</summary>
    static void AddBar(Tune tune, List<(int, string)> bars, string bar, int row)
    {
        int times = 1, star = bar.LastIndexOf('*');
        if (star > 0)
        {
            times = (int)Number(bar[(star + 1)..], row);
            bar = bar[..star].Trim();
        }
        for (; times > 0; times--)
        {
            if (bar == "%")
                bars.Add(bars.Count > 0 ? bars[^1] : throw new ScoreFault(row, "% has nothing to say again"));
            else if (bar[0] == '~' && tune.Patterns.TryGetValue(bar[1..], out var pattern))
                bars.AddRange(Bars(pattern).Select(part => (row, "~" + part)));
            else
                bars.Add((row, bar));
        }
    }

    /// <summary>The chords of a bar share it evenly; a / gives the chord before it another share.</summary>
    static void ReadChords(Tune tune, Section section, string value, int row)
    {
        foreach (var bar in Bars(value))
        {
            var words = bar == "%" ? ["%"] : Words(bar);
            if (tune.Bar % words.Length != 0)
                throw new ScoreFault(row, $"{words.Length} chords do not fit evenly into '{bar}'");
            for (int i = 0; i < words.Length; i++)
                if (words[i] is not ("/" or "%"))
                    section.Chords.Add((section.Bars * tune.Bar + i * tune.Bar / words.Length,
                        Chord.Parse(words[i]) ?? throw new ScoreFault(row, $"no chord is called '{words[i]}'")));
            section.Bars++;
        }
    }

    static IEnumerable<string> Bars(string text) => text.Split('|').Select(bar => bar.Trim()).Where(bar => bar != "");
    static string[] Words(string text) => text.Split([' ', ',', '\t'], StringSplitOptions.RemoveEmptyEntries);

    static double Number(string text, int row)
        => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) ? number
            : throw new ScoreFault(row, $"'{text}' is no number");
}
