/*
 * Turns one player's written bars into timed notes. BeginSection has to come before the first
 * Play, since Add needs the section and its force. Play reads a bar either as a pattern of steps
 * or as notes, and both end in Add, which stores them on the tune's grid. The last length, open
 * ties, the hand and the root carry over from bar to bar, so bars must come in order. Finish then
 * turns the grid into seconds.
 */
namespace AssetBuilder.Sound;

/// <summary>One player's way through the tune.</summary>
sealed class Part(Tune tune, Arranger arranger, Player player)
{
    const string Signs = "~!^";

    /// <summary>What a letter in a drummer's pattern strikes, and how much harder: some were recorded far louder than a brush.</summary>
    static readonly Dictionary<char, (int Key, int Push)> drums = new()
    {
        ['k'] = (36, -16), ['i'] = (37, -22), ['s'] = (38, 0), ['l'] = (39, 0), ['w'] = (40, 10), ['h'] = (42, 6), ['p'] = (44, 2),
        ['o'] = (46, 6), ['c'] = (49, -14), ['r'] = (51, -14), ['t'] = (54, -24), ['b'] = (76, -24), ['d'] = (77, -24), ['e'] = (69, -26),
        ['m'] = (82, -28), ['y'] = (80, -26), ['n'] = (81, -26), ['v'] = (75, -26),
    };

    readonly Voicing voicing = new(player.Voices, player.Low, player.High);
    readonly List<Written> notes = [];
    /// <summary>
    /// Pitches that wait for their next note; a pitch leaves the list when that note comes.
    /// </summary>
    readonly List<int> tied = [];
    /// <summary>The notes that are written out, in parts of a quarter.</summary>
    public readonly List<(int At, int End, int Pitch)> Song = [];
    Section section;
    int sectionStart;
    int force;
    int length;
    int swellStart;
    int swellForce;
    Chord handChord;
    int[] hand;
    int root = -1;
    Chord rootChord;

    /// <summary>
    /// Force and length go back to their defaults and an open swell is dropped, while ties, hand
    /// and root last into the next section.
    /// </summary>
    public void BeginSection(Section next, int at)
    {
        (section, sectionStart, force, length, swellStart) = (next, at, TuneReader.UsualForce, Tune.Quarter, -1);
    }

    /// <summary>
    /// A bar that begins with ~ is a pattern; its layers, parted by /, all start together at the
    /// bar's beginning.
    /// </summary>
    public void Play(string bar, int row, int at)
    {
        if (bar[0] == '~')
            foreach (var layer in bar[1..].Split('/'))
                PlayPattern(layer.Replace(" ", ""), row, at);
        else
            PlayNotes(bar, row, at);
    }

    void PlayPattern(string pattern, int row, int start)
    {
        // Octave marks belong to the step before them and take no time, so they do not count.
        int steps = pattern.Count(sign => sign is not ('\'' or ','));
        if (steps == 0 || tune.Bar % steps != 0)
            throw new ScoreFault(row, $"{steps} steps do not divide a bar");
        int size = tune.Bar / steps, at = start;
        // Three steps to a beat, or a multiple of that, are played as they stand: with four beats,
        // 12 steps are even but 8 may swing.
        bool isEven = steps % (tune.BeatsInBar * 3) == 0;
        for (int i = 0; i < pattern.Length; i++)
        {
            char sign = pattern[i];
            if (sign is '\'' or ',')
                continue;
            int next = i + 1, octave = 0;
            for (; next < pattern.Length && pattern[next] is '\'' or ','; next++)
                octave += pattern[next] == '\'' ? 12 : -12;
            int held = size;
            // Only looks ahead: the dashes come round again in the outer loop, where they play
            // nothing but move the time on. So 1-- sounds for three steps, and the next sign falls
            // on the fourth.
            for (; next < pattern.Length && pattern[next] == '-'; next++)
                held += size;
            if (player.IsDrums && drums.TryGetValue(char.ToLowerInvariant(sign), out var drum))
                Add(at, held, drum.Key, Accent(at) + drum.Push + (char.IsUpper(sign) ? 16 : 0), isEven);
            else if (!player.IsDrums && sign is 'x' or 'X' or 'o')
                Strike(at, held, sign == 'X' ? 12 : sign == 'o' ? -14 : 0, isEven);
            else if (!player.IsDrums && sign is >= 'a' and <= 'f')
                Pluck(at, held, sign - 'a', octave, isEven);
            else if (!player.IsDrums && (char.IsDigit(sign) || sign is '<' or '>'))
                Add(at, held, Step(sign, at) + octave, Accent(at), isEven);
            else if (sign is not ('.' or '-'))
                throw new ScoreFault(row, $"{player.Name} cannot play '{sign}'");
            // Rests and dashes pass here too, which keeps the steps on the grid.
            at += size;
        }
    }

    void PlayNotes(string bar, int row, int start)
    {
        int at = start;
        foreach (var token in Tokens(bar))
        {
            if (token[0] == '\\')
            {
                Dynamic(token[1..], row);
                continue;
            }
            // Stays 0 without a chord in < >; otherwise it is the place behind the bracket, where
            // the length begins.
            int end = token.LastIndexOf('>') + 1;
            var pitches = new List<int>();
            if (end > 0)
                foreach (var name in token[1..(end - 1)].Split(' ', StringSplitOptions.RemoveEmptyEntries))
                    pitches.Add(ReadPitch(name, 0, row).Pitch);
            else if (token[0] is 'r' or 'x')
                end = 1;
            else
            {
                (int pitch, end) = ReadPitch(token, 0, row);
                pitches.Add(pitch);
            }
            bool isEven = ReadLength(token, ref end, row);
            var signs = token[end..];
            if (signs.Any(sign => !Signs.Contains(sign)))
                throw new ScoreFault(row, $"'{token}' cannot be read");
            int push = signs.Contains('^') ? 12 : 0;
            // A ! halves what is heard, not the time until the next note.
            int held = signs.Contains('!') ? length / 2 : length;
            if (token[0] == 'x')
                Strike(at, held, push, isEven);
            for (int i = 0; i < pitches.Count; i++)
            {
                Song.Add((at, at + held, pitches[i]));
                if (!Prolong(at, held, pitches[i]))
                    Add(at, held, pitches[i], Accent(at) + push, isEven, i);
            }
            // Noted after the notes are stored, so that a tie waits for the next note and not for
            // its own.
            if (signs.Contains('~'))
                tied.AddRange(pitches);
            at += length;
        }
        if (at != start + tune.Bar)
            throw new ScoreFault(row, $"'{bar}' is {(double)(at - start) / Tune.Quarter} quarters long, not {tune.BeatsInBar}");
    }

    /// <summary>A note tied to the one before only makes that one longer.</summary>
    bool Prolong(int at, int held, int pitch)
    {
        // The tie is used up even if no note is found to prolong. One shortened by ! ends too
        // early to match, so its follower is struck anew.
        if (!tied.Remove(pitch))
            return false;
        int last = notes.FindLastIndex(note => note.Pitch == pitch && note.At + note.Length == at);
        if (last < 0)
            return false;
        notes[last] = notes[last] with { Length = notes[last].Length + held };
        return true;
    }

    static IEnumerable<string> Tokens(string bar)
    {
        for (int at = 0; at < bar.Length;)
        {
            if (bar[at] == ' ')
            {
                at++;
                continue;
            }
            // A chord has spaces inside, so <c e g>4 is searched from its bracket on. Without a
            // closing bracket the search starts at the token itself.
            int end = bar.IndexOf(' ', bar[at] == '<' ? Math.Max(bar.IndexOf('>', at), at) : at);
            if (end < 0)
                end = bar.Length;
            yield return bar[at..end];
            at = end;
        }
    }

    (int Pitch, int End) ReadPitch(string text, int at, int row)
    {
        var (step, size) = Pitch.ReadStep(text, at);
        if (step < 0)
            throw new ScoreFault(row, $"'{text}' is no note");
        // Adding 1 makes octave 4 begin at 60, the middle C.
        int end = at + size, octave = player.Octave + 1;
        // Flat c and sharp b belong to the octave of their letter.
        if (text[at] == 'c' && step == 11)
            octave--;
        if (text[at] == 'b' && step == 0)
            octave++;
        for (; end < text.Length && text[end] is '\'' or ','; end++)
            octave += text[end] == '\'' ? 1 : -1;
        return (octave * 12 + step, end);
    }

    /// <summary>4 is a quarter, 4. a dotted one, 8t one of three in the time of two. Without a number the last one holds.</summary>
    bool ReadLength(string token, ref int end, int row)
    {
        int digits = end;
        while (digits < token.Length && char.IsDigit(token[digits]))
            digits++;
        // The length before holds, and its size tells whether it was one of three: 16 and 32 count
        // as such, 48 does not. A dot or t without a number is left over, and PlayNotes refuses
        // it.
        if (digits == end)
            return length % 16 == 0 && length % 24 != 0;
        int whole = Tune.Quarter * 4, part = int.Parse(token[end..digits]);
        if (part == 0 || whole % part != 0)
            throw new ScoreFault(row, $"'{token}' has no such length");
        length = whole / part;
        end = digits;
        // Each dot adds half of what was added before: 48 becomes 72 with one and 84 with two.
        for (int dot = length / 2; end < token.Length && token[end] == '.'; end++, dot /= 2)
            length += dot;
        if (end >= token.Length || token[end] != 't')
            return false;
        end++;
        length = length * 2 / 3;
        return true;
    }

    /// <summary>\mf sets the force; \&lt; or \> lets it grow or fade until the next one.</summary>
    void Dynamic(string name, int row)
    {
        if (name is "<" or ">")
        {
            (swellStart, swellForce) = (notes.Count, force);
            return;
        }
        if (!TuneReader.TryForce(name, out int wanted))
            throw new ScoreFault(row, $"'\\{name}' is no force");
        // Goes back over the notes since the swell began and shares out the change by their
        // number, not by time. From 60 to 80 over three notes adds 5, 10 and 15, so that the next
        // one arrives at 80.
        if (swellStart >= 0)
            for (int i = swellStart; i < notes.Count; i++)
                notes[i] = notes[i] with { Force = notes[i].Force + (wanted - swellForce) * (i - swellStart + 1) / (notes.Count - swellStart + 1) };
        (force, swellStart) = (wanted, -1);
    }

    /// <summary>Plays the chord that sounds now, or is about to.</summary>
    void Strike(int at, int held, int push, bool isEven)
    {
        if (!Grip(arranger.ChordAt(at, Tune.Quarter / 2)))
            return;
        // Between the beats a strumming hand comes back up.
        bool isUp = player.Strum > 10 && at % Tune.Quarter != 0;
        for (int i = 0; i < hand.Length; i++)
            if (!arranger.Rubs(at, held, hand[i]))
                Add(at, held, hand[i], Accent(at) + push + (i == hand.Length - 1 ? 3 : 0), isEven, isUp ? hand.Length - 1 - i : i);
    }

    /// <summary>One note of the chord, counted from below.</summary>
    void Pluck(int at, int held, int finger, int octave, bool isEven)
    {
        if (!Grip(arranger.ChordAt(at)))
            return;
        // Fingers beyond the hand begin again an octave higher: with three notes, d is the lowest
        // plus 12.
        int pitch = hand[finger % hand.Length] + finger / hand.Length * 12 + octave;
        if (arranger.Rubs(at, held, pitch))
            pitch = hand[(finger + 1) % hand.Length] + octave;
        Add(at, held, pitch, Accent(at), isEven);
    }

    /// <summary>
    /// The hand changes only with the chord, so strokes on the same chord keep their notes. Without
    /// a chord it returns false and the callers play nothing.
    /// </summary>
    bool Grip(Chord chord)
    {
        if (chord is not null && chord != handChord)
            (handChord, hand) = (chord, voicing.Next(chord));
        return chord is not null;
    }

    /// <summary>A step of the chord for a walking line; &lt; and > lead into the next chord's root from below and above.</summary>
    int Step(char sign, int at)
    {
        var chord = arranger.ChordAt(at);
        // A new chord puts its root near the last one, so the line moves in small steps; the first
        // starts from a little below the middle of the range.
        if (chord != rootChord)
            (rootChord, root) = (chord, Near(chord.Bass, root < 0 ? (player.Low + player.High) / 2 - 3 : root));
        if (sign is '<' or '>')
        {
            // Looks a quarter ahead for the next root and stops a half step short of it, or above
            // it. If no chord follows, the present one is the goal.
            int goal = Near((arranger.ChordAt(at, Tune.Quarter) ?? chord).Bass, root);
            return goal + (sign == '<' ? -1 : 1);
        }
        int interval = sign switch
        {
            '1' or '8' => 0,
            '2' or '9' => 2,
            '3' => chord.Third,
            '4' => 5,
            '5' => chord.Fifth,
            '6' => 9,
            _ => chord.Seventh,
        };
        if (interval == 0)
            return sign == '8' ? root + 12 : root;
        // Half steps from the root up to the wanted note, 0 to 11; the 24 keeps the sum from going
        // negative. For C over E with the root at 40, the fifth gives (0 + 7 - 4 + 24) % 12 = 3,
        // which is 43, a G.
        int up = (chord.Root + interval - root % 12 + 24) % 12;
        return root + up > player.High ? root + up - 12 : root + up;
    }

    /// <summary>The nearest such pitch that leaves room above for the rest of the chord.</summary>
    int Near(int step, int from)
    {
        // The first match is taken even without room above, so that a narrow range still gets a
        // note. Later ones must be nearer and leave 7 half steps: from 28 to 55, a G near 50 is
        // 43, not 55. If nothing matches, -1 comes back.
        int best = -1;
        for (int pitch = player.Low; pitch <= player.High; pitch++)
            if (pitch % 12 == step && (best < 0 || Math.Abs(pitch - from) < Math.Abs(best - from)) && (best < 0 || pitch + 7 <= player.High))
                best = pitch;
        return best;
    }

    int Accent(int at)
    {
        int inBar = at % tune.Bar;
        // In a bar of four the quarters get 5, 0, 2 and 0, and what lies between them -4.
        return inBar == 0 ? 5 : inBar % (Tune.Quarter * 2) == 0 ? 2 : inBar % Tune.Quarter == 0 ? 0 : -4;
    }

    void Add(int at, int held, int pitch, int push, bool isEven, int order = 0)
    {
        // The share of the section that has passed: a section that goes from 0 to 20 adds 10 at
        // its middle. The sum is not held within MIDI's range here; Instruments does that.
        double way = (double)(at - sectionStart) / (section.Bars * tune.Bar);
        int swell = (int)(section.Force.From + (section.Force.To - section.Force.From) * way);
        notes.Add(new(at, held, pitch, force + push + swell, isEven, order));
    }

    /// <summary>Gives every note its moment: swing, the player's place behind the beat, and a hair of chance.</summary>
    public List<Note> Finish()
    {
        // Seeded by the letters of the name, so a player strays in the same way in each build.
        var chance = new Random(player.Name.Sum(letter => letter) * 7919);
        var played = new List<Note>(notes.Count);
        int lastAt = -1;
        double drift = 0;
        foreach (var note in notes)
        {
            // Notes stored in a row at the same moment share one drift, up to 7 milliseconds
            // either way, so that a chord stays together.
            if (note.At != lastAt)
                (lastAt, drift) = (note.At, (chance.NextDouble() + chance.NextDouble() - 1) * 0.007);
            double start = arranger.Time(note.Even ? note.At : arranger.Swing(note.At));
            double end = arranger.Time(note.Even ? note.At + note.Length : arranger.Swing(note.At + note.Length));
            double moved = Math.Max(0, start + drift + (player.Late + note.Order * player.Strum) / 1000);
            // The last 3 percent stay silent, which parts a note from its repetition, but no note
            // gets shorter than 0.03 seconds. The force strays by up to 4.
            played.Add(new(moved, Math.Max(0.03, (end - start) * 0.97), note.Pitch, note.Force + chance.Next(-4, 5)));
        }
        return played;
    }

    /// <summary>
    /// A note on the grid before it has its time; Even keeps it from swinging, and Order is its
    /// turn when a chord is strummed.
    /// </summary>
    readonly record struct Written(int At, int Length, int Pitch, int Force, bool Even, int Order);
}
