/*
 * Runs LevelChecker over the shipped levels and over texts with planted faults. The shipped files
 * must give no complaints, a planted fault must give the expected line, and random damage must
 * give at least one. Tests that change a text first check it unchanged, so that the complaint can
 * only come from the change. The checker takes either a folder or a dictionary from file name to
 * text, and the dictionary lets tests work without writing files.
 */
using System.Text.RegularExpressions;
using LevelMaker.Checker;

namespace Tests;

/// <summary>The levels that the game ships.</summary>
public sealed class LevelCheckTests : World
{
    static readonly string folder = Path.Combine(AssetBuilder.Builder.Root, "assets", "levels");

    static Dictionary<string, string> First()
    {
        // Row 0 holds the number of the last level in its fourth cell. It is set to 50 because the
        // later files are not handed over, and the levels must end where file 1 does.
        var files = new[] { "stage_1_en", "gameplay_1_en" }.ToDictionary(name => name, name => File.ReadAllText(Path.Combine(folder, name + ".csv")));
        // The first fifty levels by themselves.
        files["stage_1_en"] = Regex.Replace(files["stage_1_en"], "\n0,1,,[0-9]+,", "\n0,1,,50,");
        return files;
    }

    [Fact]
    public void All_levels_keep_all_rules() => Complaints.None(LevelChecker.Check(folder).Lines);

    /// <summary>Players change lines while they play. A main word has all letters of its wheel.</summary>
    [Theory]
    [InlineData("easy", "en")]
    [InlineData("hard", "en")]
    [InlineData("easy", "us")]
    [InlineData("hard", "us")]
    public void Other_lines_keep_away_from_the_main_words_of_ten_levels_around(string line, string language)
    {
        // A lookup gives an empty group for a level that is not there, so the window below may
        // reach past either end.
        var usual = Boards("stage").ToLookup(static board => board.Level);
        var others = Boards($"stage_{line}").Where(static board => board.Level > LevelMaker.MainLine.LastGuided).ToList();
        // Without these two checks the last assertion would also hold if no file had been found.
        Assert.NotEmpty(usual);
        Assert.NotEmpty(others);
        // For level 30 this compares the usual levels 20 to 40. It looks both ways, because a main
        // word of either board must not stand anywhere on the other.
        Assert.Empty(others.SelectMany(board =>
            Enumerable.Range(board.Level - 10, 21).SelectMany(level => usual[level])
                .SelectMany(other => other.Main.Intersect(board.Words).Concat(board.Main.Intersect(other.Words)).Select(word => $"{board.Level}: {word}"))));

        // The file pattern for stage also matches stage_easy files, so the expression asks for a
        // number right after the name. Three header lines and rows without words are skipped. Cell
        // 7 holds the words as column;row;direction;word, cell 4 the wheel; a word as long as the
        // wheel is a main word.
        IEnumerable<(int Level, string[] Words, string[] Main)> Boards(string name)
            => Directory.GetFiles(folder, $"{name}_*_{language}.csv").Where(file => Regex.IsMatch(file, $"{name}_[0-9]+_{language}"))
                .SelectMany(static file => File.ReadLines(file).Skip(3)).Select(static row => row.Split(',')).Where(static row => row[7] != "")
                .Select(static row => (Row: row, Words: row[7].Split('|').Select(static word => word.Split(';')[3]).ToArray()))
                .Select(static board => (int.Parse(board.Row[1]), board.Words, board.Words.Where(word => word.Length == board.Row[4].Length).ToArray()));
    }

    [Theory]
    [InlineData("1;0;V;owl", "2;0;V;owl", "stage_1_en.csv:6:wordPool: row 2: 'owl' crosses another word at column 2, row 0 with 'o' instead of 'w'")]
    [InlineData("tae,5,3", "tae,4,3", "stage_1_en.csv:5:wordPool: row 1: 'ate' leaves the board at column 4, row 2")]
    [InlineData("0;0;H;eat|2;0;V;tea", "0;0;H;eat|0;1;H;tea", "stage_1_en.csv:5:wordPool: row 1: 'et' can be read on the board and is none of its words")]
    [InlineData(",eta,", ",tea,", "stage_1_en.csv:5:extraPool: row 1: 'tea' is there already")]
    [InlineData(",eta,", ",aet,", "stage_1_en.csv:5:extraPool: row 1: 'aet' is no word, or not for everyone")]
    [InlineData(",tae,", ",tab,", "stage_1_en.csv:5:wordPool: row 1: 'eat' cannot be swiped: the wheel has not enough 'e'")]
    [InlineData("\n2,2,", "\n2,3,", "stage_1_en.csv:6:level_id: row 2: the player would see level 3 after level 1")]
    [InlineData("\n1,3,1001;10,1,", "\n1,3,1001;10,3,", "gameplay_1_en.csv:4:condition: row 1: a combo of 3 cannot be reached with 3 words (level 2)")]
    [InlineData("0;2;H;blow", "0;2;H;eat", "stage_1_en.csv:6:wordPool: row 2: 'eat' was on the board of level 1 already")]
    [InlineData("1001;10,1,lobw", "1999;10,1,lobw", "stage_1_en.csv:6:reward: row 2: there is no such item")]
    [InlineData(",eta,,,25,", ",eta,,,25", "stage_1_en.csv:5:robot_score: 20 cells instead of 21")]
    [InlineData(",lobw,", ",lobwxy,", "stage_1_en.csv:6:word: row 2: a jump to 6 letters")]
    [InlineData(",lobw,", ",owblg,", "stage_1_en.csv:6:word: row 2: 'wog' can be read along the wheel")]
    [InlineData("2;2;H;ate,eta", "2;2;H;ate|0;0;V;eta,", "stage_1_en.csv:5:wordPool: row 1: 'eta' can only be a bonus word")]
    [InlineData("H;bowl|1;0;V;owl", "H;eat|1;0;V;ate", "stage_1_en.csv:6:wordPool: row 2: half of its words stood on the board of stage 1")]
    public void A_planted_fault_is_named(string old, string planted, string line)
    {
        const string stages = $"""
            levels
            {LevelMaker.LevelFiles.StageColumns}
            int
            0,1,,2,,,,,,,,,,,,,,,,,
            1,1,1001;10,1,tae,5,3,0;0;H;eat|2;0;V;tea|2;2;H;ate,eta,,,25,,,0,,,,,,
            2,2,1001;10,1,lobw,4,3,0;0;H;bowl|1;0;V;owl|0;2;H;blow,bow,,1,27,,,0,,,,,,

            """;
        const string rules = "rules\ngameplay_Id,gameplay_type,word_element,condition,combo_star\nint\n1,3,1001;10,1,\n";
        Complaints.None(LevelChecker.Check(Files(stages, rules)).Lines);
        // A piece that is not in the text would make Replace do nothing. It may lie in either
        // file, so both are searched and both are replaced in.
        Assert.Contains(old, stages + rules);
        Assert.Contains("assets/levels/" + line, LevelChecker.Check(Files(stages.Replace(old, planted), rules.Replace(old, planted))).Lines);

        static Dictionary<string, string> Files(string stages, string rules) => new() { ["stage_1_en"] = stages, ["gameplay_1_en"] = rules };
    }

    /// <summary>The rules of the sample levels, each with a fault.</summary>
    [Theory]
    [InlineData("{[1.2]/[2.2]", "{[1.1]/[2.2]", "the way of 't' does not lead into 'ate'")]
    [InlineData("ate;steal", "ate;ate", "the trigger 'ate' is locked itself")]
    [InlineData("{90:1:", "{90:0:", "'a' does not swing into 'dare'")]
    [InlineData("6;4", "6;6", "places go from 0 to 5")]
    [InlineData("taco;11;t#0", "taco;11;t#2", "stage 11 has no word 'taco' with these letters")]
    [InlineData("town;12;o#1", "town;12;w#2", "'town' must take just what 'coat' gives")]
    public void A_fault_in_a_mode_is_named(string old, string planted, string line)
    {
        // The samples are handed over under the names of the first files, because those are the
        // names the checker is given for ordinary levels.
        string stages = File.ReadAllText(Path.Combine(folder, "stage_modes_1_en.csv"));
        string rules = File.ReadAllText(Path.Combine(folder, "gameplay_modes_1_en.csv"));
        Complaints.None(Faults(rules));
        // One change may bring several complaints, so it is enough that one of them holds the
        // expected words.
        Assert.Contains(Faults(rules.Replace(old, planted)), fault => fault.Contains(line));

        // Complaints about the sample stages themselves are left out; just those about the rules
        // count.
        IEnumerable<string> Faults(string text)
            => LevelChecker.Check(new Dictionary<string, string> { ["stage_1_en"] = stages, ["gameplay_1_en"] = text }).Lines
            .Where(fault => fault.StartsWith("assets/levels/gameplay", StringComparison.Ordinal));
    }

    /// <summary>VORNEL_DAMAGE=100000 damages as many files.</summary>
    [Fact]
    public void Damaged_files_are_refused_and_harm_nothing()
    {
        int count = int.TryParse(Environment.GetEnvironmentVariable("VORNEL_DAMAGE"), out int more) ? more : 300;
        var whole = First();
        Complaints.None(LevelChecker.Check(whole).Lines);
        Parallel.For(0, count, new() { TaskScheduler = TaskScheduler.Default }, i =>
        {
            // Each run changes a copy of its own, since the whole files are shared by all threads.
            var files = new Dictionary<string, string>(whole);
            // Every fourth run damages the rules, the others the stages.
            string name = i % 4 == 0 ? "gameplay_1_en" : "stage_1_en";
            // The run's number is the seed, so a number from a failure message brings the same
            // damage back.
            files[name] = Damage(files[name], new(i));
            Assert.True(LevelChecker.Check(files).Lines.Any(line => line.StartsWith("assets/levels/", StringComparison.Ordinal)), $"damage {i} went unnoticed");
            // The loader may accept damage that the checker complains about. If it refuses, it
            // must be with a FormatException that names the table and row; another exception fails
            // the test.
            try
            {
                CsvDataCached.Bind<GameCsvData>(name, CsvLoader.Read("", files["stage_1_en"]));
                CsvDataCached.Bind<GamePlayCsvData>(name, CsvLoader.Read("", files["gameplay_1_en"]));
            }
            catch (FormatException fault)
            {
                Assert.StartsWith($"{name}, row ", fault.Message);
            }
        });
    }

    /// <summary>
    /// Returns the text with one random fault: cut short, two lines swapped, a stray character, a
    /// bad number or shifted cells. The result depends on the text and the state of random alone.
    /// </summary>
    static string Damage(string text, Random random)
    {
        var lines = text.TrimEnd('\n').Split('\n');
        // Starts at the fifth line, so the three header lines and the first row are never picked
        // here.
        int at = random.Next(4, lines.Length);
        var cells = lines[at].Split(',');
        // The board's words, or what a rule puts on them.
        ref string words = ref cells[cells.Length > 5 ? 7 : 2];
        switch (random.Next(5))
        {
            case 0:
                // Keeps at most the length less three, so more than the closing line break is
                // lost.
                return text[..random.Next(text.Length - 2)];
            case 1:
                // The partner is the fifth line, or the last if the fifth was picked, so that a
                // line does not trade places with itself.
                int other = at == 4 ? lines.Length - 1 : 4;
                (lines[at], lines[other]) = (lines[other], lines[at]);
                return string.Join('\n', lines);
            case 2:
                words = words.Insert(random.Next(words.Length + 1), "xX."[random.Next(3)].ToString());
                break;
            case 3:
                string number = new[] { "-7", "7.5", "99999999999", "seven" }[random.Next(4)];
                // A rule row has just five cells, so the choice is limited to the first three
                // entries: 0, 1 and 3.
                cells[new[] { 0, 1, 3, 5, 6, 11, 14 }[random.Next(cells.Length > 5 ? 7 : 3)]] = number;
                break;
            default:
                // The first cell moves to the end: the count stays right, but each value stands in
                // the wrong column.
                cells = [.. cells[1..], cells[0]];
                break;
        }
        lines[at] = string.Join(',', cells);
        return string.Join('\n', lines);
    }
}
