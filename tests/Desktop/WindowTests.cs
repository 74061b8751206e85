/*
 * Checks the desktop's own parts: where the upright stage lies in a window, how a window's place
 * is kept as text, how frame times are rounded, and what the log leaves on disk.
 */
using Desktop;

namespace Tests;

public sealed class WindowTests
{
    /// <summary>
    /// The numbers hold width to height between 3:7 and 5:8 and halve the rest: 1920x1080 gives
    /// 1080 * 5 / 8 = 675, and (1920 - 675) / 2 = 622 in whole numbers.
    /// </summary>
    [Theory]
    [InlineData(640, 1136, 0, 0, 640, 1136)]
    [InlineData(1920, 1080, 622, 0, 675, 1080)]
    [InlineData(400, 1600, 0, 333, 400, 933)]
    public void The_stage_stands_upright_in_any_window(int width, int height, int x, int y, int stageWidth, int stageHeight)
    {
        var stage = Viewport.In(width, height);
        Assert.Equal((x, y, stageWidth, stageHeight), (stage.X, stage.Y, stage.Width, stage.Height));
        // Stage y grows upwards, so the top left corner has y = stageHeight.
        Assert.Equal(new Vector2(0, stageHeight), stage.ToStage(x, y));
        Assert.True(stage.Contains(x, y));
        Assert.False(stage.Contains(x + stageWidth, y));
    }

    [Theory]
    [InlineData("12 -3 640 1136 1 0", true)]
    [InlineData("12 -3 10 10 0 0", false)]
    [InlineData("12 -3", false)]
    [InlineData("", false)]
    public void The_window_remembers_its_place(string text, bool isGood)
    {
        var place = WindowPlace.Parse(text);
        // Refused text parses to null, which is then the expected value.
        Assert.Equal(isGood ? text : null, place?.ToText());
    }

    /// <summary>
    /// In ticks of 1/60 s, 0.0154 is 0.92 and 0.0341 is 2.05, so both are rounded; 0.009 is 0.54
    /// and stays.
    /// </summary>
    [Fact]
    public void Nearly_whole_ticks_are_whole_ticks()
    {
        Assert.Equal(1.0 / 60, Pace.Smooth(0.0154));
        Assert.Equal(2.0 / 60, Pace.Smooth(0.0341));
        Assert.Equal(0.009, Pace.Smooth(0.009));
    }

    [Fact]
    public void The_log_keeps_every_line_and_the_game_before()
    {
        var path = Path.Combine(Directory.CreateTempSubdirectory().FullName, "log.txt");
        File.WriteAllText(path, "yesterday");
        using (new LogFile(path))
        {
            Logger.Warning("one");
            Logger.Warning("again");
            Logger.Warning("again");
            Logger.Warning("two");
            // As another program would read it after a crash.
            using var open = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            // The second "again" is only counted, and the count stands before the next different
            // line.
            Assert.Equal(["one", "again", "    … 1 more like this", "two"], open.ReadToEnd().TrimEnd().Split('\n').Select(l => l.Split("Warning   ")[^1]));
        }
        Assert.Equal("yesterday", File.ReadAllText(Path.ChangeExtension(path, ".before.txt")));
        Directory.Delete(Path.GetDirectoryName(path), true);
    }
}
