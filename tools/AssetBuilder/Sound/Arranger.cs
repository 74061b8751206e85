namespace AssetBuilder.Sound;

/// <summary>Turns a written tune into the notes that each player plays, with the small freedoms of people.</summary>
sealed class Arranger
{
    readonly Tune tune;
    readonly List<(int At, Chord Chord)> chords = [];
    /// <summary>The second at which each part of a quarter begins.</summary>
    readonly double[] clock;
    /// <summary>All notes that are written out: the song, which whoever plays chords listens to.</summary>
    readonly List<(int At, int End, int Pitch)> song = [];

    public Arranger(Tune tune)
    {
        this.tune = tune;
        int at = 0;
        foreach (var section in tune.Form)
        {
            chords.AddRange(section.Chords.Select(chord => (at + chord.At, chord.Chord)));
            at += section.Bars * tune.Bar;
        }
        clock = new double[at + 1];
        int start = 0;
        foreach (var section in tune.Form)
        {
            int length = section.Bars * tune.Bar;
            var (from, to) = section.Tempo.From > 0 ? section.Tempo : (tune.Tempo, tune.Tempo);
            for (int i = 0; i < length; i++)
                clock[start + i + 1] = clock[start + i] + 60 / (from + (to - from) * i / length) / Tune.Quarter;
            start += length;
        }
        foreach (var player in tune.Band)
            song.AddRange(Read(player).Song);
    }

    public double Seconds => clock[^1];

    public List<Note> Arrange(Player player) => Read(player).Finish();

    Part Read(Player player)
    {
        var part = new Part(tune, this, player);
        int at = 0;
        foreach (var section in tune.Form)
        {
            if (section.Lines.TryGetValue(player.Name, out var bars) && bars.Count > 0)
            {
                if (section.Bars % bars.Count != 0)
                    throw new ScoreFault(bars[0].Row, $"{player.Name} has {bars.Count} bars where [{section.Name}] has {section.Bars}");
                part.BeginSection(section, at);
                for (int bar = 0; bar < section.Bars; bar++)
                    part.Play(bars[bar % bars.Count].Text, bars[bar % bars.Count].Row, at + bar * tune.Bar);
            }
            at += section.Bars * tune.Bar;
        }
        return part;
    }

    public double Time(double at)
    {
        int whole = Math.Clamp((int)at, 0, clock.Length - 2);
        return clock[whole] + (at - whole) * (clock[whole + 1] - clock[whole]);
    }

    /// <summary>Moves the second half of every beat to where the swing wants it.</summary>
    public double Swing(int at)
    {
        int beat = at / Tune.Quarter * Tune.Quarter;
        double part = (double)(at - beat) / Tune.Quarter, share = tune.Swing / 100;
        return beat + Tune.Quarter * (part < 0.5 ? part * 2 * share : share + (part - 0.5) * 2 * (1 - share));
    }

    /// <summary>The chord that sounds. Whoever plays just before a new one already means that one.</summary>
    public Chord ChordAt(int at, int ahead = 0)
    {
        Chord found = null;
        foreach (var (start, chord) in chords)
        {
            if (start > at + ahead)
                break;
            found = chord;
        }
        return found;
    }

    /// <summary>Whether a chord's tone rubs against the song: a half step below it, in any octave, or right beside it.</summary>
    public bool Rubs(int at, int length, int pitch)
    {
        foreach (var (start, end, sung) in song)
            if (Math.Min(end, at + length) - Math.Max(start, at) >= Tune.Quarter / 3 && ((sung - pitch + 120) % 12 == 1 || sung - pitch == -1))
                return true;
        return false;
    }
}
