/*
 * Tests the way from CSV text to typed rows and back. CsvLoader splits the text into rows by id,
 * CsvDataCached.Bind turns them into objects and names a cell it cannot read, and the cached calls
 * keep one table per file, language and row type. Stages puts the header before the given rows and
 * runs the first two steps.
 */
namespace Tests;

public sealed class LevelFileTests : World
{
    const string Header = "levels\nstage,level_id,reward,star,word,width,height,wordPool,extraPool,extraStage,gameplay_id,passTime\nint,…\n";

    static Dictionary<int, GameCsvData> Stages(string rows) => CsvDataCached.Bind<GameCsvData>("stage_1_en", CsvLoader.Read("stage_1_en", Header + rows));

    [Fact]
    public void Rows_are_read_whatever_the_line_ends()
    {
        // Rows with an empty or negative id are dropped, as are blank lines, and the id 9 is read
        // without its spaces. Of two rows with id 7 one key remains.
        const string rows = "0,3,,100\n\n7,7,,,tea\n8,12x is no number's matter here\n,8\n-1,9\n 9 ,9,,,eat\n7, 70 ,1001;5,2,ate,,,,,,,60,more,cells\n";
        string last = null;
        // The last ending turns each break into several, so blank lines between the header lines
        // must do no harm either.
        foreach (var end in new[] { "\n", "\r\n", "\r", "\n\r\n\n" })
        {
            string text = (Header + rows.Replace("8,12x is no number's matter here\n", "")).Replace("\n", end);
            var table = CsvLoader.Read("stage_1_en", text);
            Assert.Equal([0, 7, 9], table.Keys);
            string all = string.Join('|', table.Values.Select(row => string.Join(',', row.Values)));
            Assert.Equal(last ?? all, all);
            last = all;
        }
        // The later row replaces the earlier one whole. Its empty width becomes 0, the cells
        // beyond the header are ignored, and its two stars join the reward as item 1002.
        var seven = Stages("7,7,,,tea\n9,9\n7, 70 ,1001;5,2,ate,,,,,,,60,more,cells\n")[7];
        Assert.Equal((70, "ate", 0, 60), (seven.level_id, seven.word, seven.width, seven.passTime));
        Assert.Equal([(1001, 5), (1002, 2)], seven.RewardList.Select(item => (item.id, item.num)));
        // A row may end early; the word it does not reach stays null.
        Assert.Null(Stages("9,9\n")[9].word);
        Assert.Empty(CsvLoader.Read("stage_1_en", Header));
        Assert.Empty(CsvLoader.Read("stage_1_en", "one\ntwo"));
    }

    /// <summary>
    /// The number must be whole and fit an int, a word's entry needs its four parts, and a word may
    /// stand on the board once. The row with coins also has a bad wordPool, but the reward is
    /// named.
    /// </summary>
    [Theory]
    [InlineData("1,1.0", "level_id")]
    [InlineData("1,99999999999", "level_id")]
    [InlineData("1,1,coins;5,,,,,a", "reward")]
    [InlineData("1,1,,,,,,0;0;H|cat", "wordPool")]
    [InlineData("1,1,,,,,,0;x;H;cat", "wordPool")]
    [InlineData("1,1,,,,,,0;0;H;cat|0;0;H;cat", "wordPool")]
    [InlineData("1,1,,,,,,0;0;H;cat,,,5;x", "gameplay_id")]
    public void A_faulty_cell_is_named(string row, string column)
    {
        var fault = Assert.Throws<FormatException>(() => Stages("0,1\n" + row));
        Assert.StartsWith($"stage_1_en, row 1, column {column}: ", fault.Message);
    }

    [Fact]
    public void A_file_is_read_once_and_a_faulty_one_counts_as_empty()
    {
        Content.Ready();
        CsvDataCached.CachedCsvFile<GameCsvData>("Config/stage_2.csv", false, LANGUAGE_ENUM.en);
        var row = CsvDataCached.GetCsvLineData<GameCsvData>("stage_2", 60, LANGUAGE_ENUM.all);
        Assert.Equal(60, row.level_id);
        CsvDataCached.CachedCsvFile<GameCsvData>("stage_2");
        CsvDataCached.CachedCsvFile<GamePlayCsvData>("stage_2");
        // The full path and the bare name lead to the same table, and caching it again does not
        // replace its rows.
        Assert.Same(row, CsvDataCached.GetCsvLineData<GameCsvData>("stage_2", 60, LANGUAGE_ENUM.en));
        Assert.Null(CsvDataCached.GetCsvLineData<GamePlayCsvData>("stage_2", 60));
        Assert.Null(CsvDataCached.GetCsvLineData<GameCsvData>("stage_2", 60, LANGUAGE_ENUM.us));
        // The cached way gives an empty table here, whereas LoadCsvData below passes the exception
        // on.
        CsvDataCached.CachedCsvFile<GameCsvData>("stage_99");
        Assert.Empty(CsvDataCached.GetCsvFileDatas<GameCsvData>("stage_99_en"));

        string file = Path.Combine(Path.GetTempPath(), $"stage_{Guid.NewGuid():N}");
        File.WriteAllText($"{file}_en", Header + "1,x\n");
        try
        {
            Assert.Throws<FormatException>(() => CsvDataCached.LoadCsvData<GameCsvData>($"{file}_en"));
        }
        finally
        {
            File.Delete($"{file}_en");
        }
    }

    /// <summary>
    /// Fifty is the last level of file 1 and 51 the first of file 2; level 0 gives 0.
    /// </summary>
    [Fact]
    public void Stages_lie_fifty_to_a_file()
        => Assert.Equal([0, 1, 1, 2, 2, 3], new[] { 0, 1, 50, 51, 100, 101 }.Select(CsvDataCached.FileNumber));

    [Fact]
    public void A_file_is_written_back_as_it_was()
    {
        string folder = Directory.CreateTempSubdirectory().FullName, file = Path.Combine(folder, "new", "gameplay_1_en.csv");
        const string text = "rules\r\ngameplay_Id,gameplay_type,condition\r\nint,int,text\r\n3,3,2\r\n1,6,\r\n";
        CsvLoader.WriteCsvFile(file, CsvLoader.Read(file, text));
        // Written a second time from its own output, so that a mark or line break added by the
        // writer would show if it piled up.
        CsvLoader.WriteCsvFile(file, CsvLoader.LoadCsvFile(file));
        Assert.Equal(text.Replace("\r\n", Environment.NewLine), File.ReadAllText(file));
        Assert.Equal([0xEF, 0xBB, 0xBF], File.ReadAllBytes(file).Take(3));
        // The writer had to create the folder, and nothing but the finished file may remain in it.
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(file)));
        Directory.Delete(folder, true);
    }
}
