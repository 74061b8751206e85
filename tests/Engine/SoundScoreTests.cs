/*
 * Checks how written scores become notes, and how loud and how high the finished sounds are.
 * Notes() puts a fixed head before a few score lines, reads them with TuneReader and lets the
 * Arranger play one player's part, which gives a short text to compare. The other tests look at
 * chord voicings, at the row that a fault reports and at the packed sound assets.
 */
using AssetBuilder.Sound;

namespace Tests;

public class SoundScoreTests
{
    /// <summary>
    /// Fills seven rows, so the lines that a test adds begin at row 8. At tempo 60 a beat lasts one
    /// second, which lets note times be read as beats.
    /// </summary>
    const string Head = "tempo 60\nform A\nkeys = rhodes, strum 0, range e3-b4\nbass = upright, range e1-g2\nbells = glockenspiel, octave 6\n~two = 1---5--- | 1---5-.<\n[A]\n";

    /// <summary>A player's notes as "beat:pitch:length", as if nobody ever hesitated.</summary>
    static string Notes(string player, string lines)
    {
        var tune = TuneReader.Read(Head + lines);
        var notes = new Arranger(tune).Arrange(tune.Band.Single(one => one.Name == player));
        // Rounding to quarter beats hides small shifts in timing, and dividing by 0.97 undoes the
        // shortening of played notes: a length of 0.97 reads as 1.
        return string.Join(' ', notes.Select(note => $"{Math.Round(note.Start * 4) / 4}:{note.Pitch}:{Math.Round(note.Length / 0.97 * 4) / 4}"));
    }

    /// <summary>
    /// In the first case c is 84 because the bells play in octave 6, and the tied bb, adds 2 beats
    /// and 1 beat into a single note of 3. In the last, the chord C/E puts E, 28, in the bass.
    /// </summary>
    [Theory]
    [InlineData("bells", "chords | C | C |\nbells c4 e'8 r bb,2~ | bb,4 r2.", "0:84:1 1:100:0.5 2:82:3")]
    [InlineData("bells", "chords | C | C |\nbells <c e>2 g4. a8 | %", "0:84:2 0:88:2 2:91:1.5 3.5:93:0.5 4:84:2 4:88:2 6:91:1.5 7.5:93:0.5")]
    [InlineData("bass", "chords | Dm7 | G7 |\nbass ~two", "0:38:2 2:33:2 4:31:2 6:38:1 7.5:30:0.5")]
    [InlineData("bass", "chords | C/E G7 |\nbass ~1.3.", "0:28:1 2:35:1")]
    public void NotesAreReadAsWritten(string player, string lines, string expected) => Assert.Equal(expected, Notes(player, lines));

    [Fact]
    public void TheHandMovesLittleFromChordToChord()
    {
        var hand = new Voicing(4, 52, 71);
        int[] last = null;
        foreach (var name in new[] { "Cmaj9", "Am9", "Dm9", "G13", "Em7", "A7b9", "Dm9", "G13", "C69" })
        {
            var next = hand.Next(Chord.Parse(name));
            Assert.All(next, pitch => Assert.InRange(pitch, 52, 71));
            Assert.Equal(4, next.Distinct().Count());
            // Compares the notes place by place: no voice may move more than five semitones.
            if (last is not null)
                Assert.True(next.Zip(last, (a, b) => Math.Abs(a - b)).Max() <= 5, $"a leap into {name}");
            last = next;
        }
    }

    /// <summary>
    /// Rows count from the top of the head and include blank ones, so kazoo stands on row 10.
    /// </summary>
    [Theory]
    [InlineData("chords | Cmaj9 |\nbells c4 d", 9)]
    [InlineData("chords | Cmaj9 | Hm |", 8)]
    [InlineData("chords | C |\n\nkazoo c1", 10)]
    [InlineData("chords | C |\nbass ~1357.", 9)]
    public void AFaultNamesItsRow(string lines, int row)
    {
        // Arranges both players, as a fault may surface only when its own player's part is
        // arranged.
        var fault = Assert.Throws<ScoreFault>(() => Notes("bells", lines) + Notes("bass", lines));
        Assert.Equal(row, fault.Row);
    }

    [Fact]
    public void TheNotesOfAWordClimbAndNothingIsCutOrLost()
    {
        Content.Ready();
        foreach (var entry in Assets.Entries.Where(entry => entry.Kind == "sound"))
        {
            var samples = new short[Qoa.Block * 2];
            var clip = new AudioClip(entry.Name, File.ReadAllBytes(Assets.PathOf(entry)));
            int most = 0;
            for (int block = 0; block * Qoa.Block < clip.Samples; block++)
            {
                int count = Qoa.ReadBlock(clip.Packed, clip.Channels, block, samples);
                // count is per channel, hence the product. The cast matters because Math.Abs
                // throws for the short -32768.
                foreach (short sample in samples.AsSpan(0, count * clip.Channels))
                    most = Math.Max(most, Math.Abs((int)sample));
            }
            // Too low a peak means a lost sound, and 30000 keeps clear of the 16-bit limit of
            // 32767.
            Assert.True(most is > 1500 and < 30000, $"{entry.Name} reaches {most}");
        }

        var notes = EffectReader.Read(File.ReadAllText(Path.Combine(AssetBuilder.Builder.Root, "assets", "sounds", "letters.score")))
            .Where(effect => effect.Name.StartsWith("sound_slide_word_", StringComparison.Ordinal) && char.IsDigit(effect.Name[^1]))
            .Select(effect => effect.Layers[0].Heights[0][0]).ToList();
        Assert.Equal(9, notes.Count);
        // Sorting and dropping duplicates changes nothing only if each note is higher than the one
        // before.
        Assert.Equal(notes.Order().Distinct(), notes);
    }
}
