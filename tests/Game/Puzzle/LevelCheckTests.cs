using LevelMaker.Checker;

namespace Tests;

/// <summary>The levels that the game ships.</summary>
public sealed class LevelCheckTests : World
{
    static readonly string folder = Path.Combine(AssetBuilder.Builder.Root, "assets", "levels");

    static Dictionary<string, string> First()
    {
        var files = new[] { "stage_1_en", "gameplay_1_en" }.ToDictionary(name => name, name => File.ReadAllText(Path.Combine(folder, name + ".csv")));
        // The first fifty levels by themselves.
        files["stage_1_en"] = files["stage_1_en"].Replace("\n0,1,,150,", "\n0,1,,50,");
        return files;
    }

    [Fact]
    public void All_levels_keep_all_rules() => Assert.Empty(LevelChecker.Check(folder).Lines);

    [Theory]
    [InlineData("stage_1_en", "1;0;V;owl", "2;0;V;owl", "assets/levels/stage_1_en.csv:6:wordPool: row 2: 'owl' crosses another word at column 2, row 0 with 'o' instead of 'w'")]
    [InlineData("stage_1_en", "1,1,1001;10,1,tae,5,3", "1,1,1001;10,1,tae,4,3", "assets/levels/stage_1_en.csv:5:wordPool: row 1: 'ate' leaves the board at column 4, row 2")]
    [InlineData("stage_1_en", "0;0;H;eat|2;0;V;tea", "0;0;H;eat|0;1;H;tea", "assets/levels/stage_1_en.csv:5:wordPool: row 1: 'et' can be read on the board and is none of its words")]
    [InlineData("stage_1_en", ",eta;tae,", ",eta;tea,", "assets/levels/stage_1_en.csv:5:extraPool: row 1: 'tea' is there already")]
    [InlineData("stage_1_en", "1,1,1001;10,1,tae,5,3", "1,1,1001;10,1,tab,5,3", "assets/levels/stage_1_en.csv:5:wordPool: row 1: 'eat' cannot be swiped: the wheel has not enough 'e'")]
    [InlineData("stage_1_en", "\n2,2,1001;10", "\n2,3,1001;10", "assets/levels/stage_1_en.csv:6:level_id: row 2: the player would see level 3 after level 1")]
    [InlineData("gameplay_1_en", "1,3,1001;10,1,", "1,3,1001;10,3,", "assets/levels/stage_1_en.csv:6:gameplay_id: row 2: rule 1: a combo of 3 cannot be reached with 3 words")]
    public void A_planted_fault_is_named(string file, string old, string planted, string line)
    {
        var files = First();
        Assert.Empty(LevelChecker.Check(files).Lines);
        Assert.Contains(old, files[file]);
        files[file] = files[file].Replace(old, planted);
        Assert.Contains(line, LevelChecker.Check(files).Lines);
    }

    /// <summary>VORNEL_DAMAGE=100000 damages as many files.</summary>
    [Fact]
    public void Damaged_files_are_refused_and_harm_nothing()
    {
        int count = int.TryParse(Environment.GetEnvironmentVariable("VORNEL_DAMAGE"), out int more) ? more : 300;
        var whole = First();
        LevelChecker.Check(whole);
        Parallel.For(0, count, new() { TaskScheduler = TaskScheduler.Default }, i =>
        {
            var files = new Dictionary<string, string>(whole);
            string name = i % 4 == 0 ? "gameplay_1_en" : "stage_1_en";
            files[name] = Damage(files[name], new(i));
            Assert.True(LevelChecker.Check(files).Lines.Any(line => line.StartsWith("assets/levels/", StringComparison.Ordinal)), $"damage {i} went unnoticed");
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

    static string Damage(string text, Random random)
    {
        var lines = text.TrimEnd('\n').Split('\n');
        int at = random.Next(4, lines.Length);
        var cells = lines[at].Split(',');
        // The board's words, or what a rule puts on them.
        ref string words = ref cells[cells.Length > 5 ? 7 : 2];
        switch (random.Next(5))
        {
            case 0:
                return text[..random.Next(text.Length - 2)];
            case 1:
                int other = at == 4 ? lines.Length - 1 : 4;
                (lines[at], lines[other]) = (lines[other], lines[at]);
                return string.Join('\n', lines);
            case 2:
                words = words.Insert(random.Next(words.Length + 1), "xX."[random.Next(3)].ToString());
                break;
            case 3:
                string number = new[] { "-7", "7.5", "99999999999", "seven" }[random.Next(4)];
                cells[new[] { 0, 1, 3, 5, 6, 11, 14 }[random.Next(cells.Length > 5 ? 7 : 3)]] = number;
                break;
            default:
                cells = [.. cells[1..], cells[0]];
                break;
        }
        lines[at] = string.Join(',', cells);
        return string.Join('\n', lines);
    }
}
