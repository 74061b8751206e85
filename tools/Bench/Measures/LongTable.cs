using Desktop;
using QTK;
using static SDL.SDL3;

namespace Bench;

/// <summary>The gallery's table of ten thousand guests, drawn while it runs from its first row to its last.</summary>
sealed class LongTable : IMeasure
{
    /// <summary>So few that every frame brings several new rows.</summary>
    const int Times = 3000;
    const double MostMilliseconds = 8;

    public string Name => "A long table";

    public void Run(Report report)
    {
        using var window = new GameWindow();
        window.Open();
        SDL_GL_SetSwapInterval(0);
        var table = GalleryStage.Open("GalleryTablePage").GetComponentInChildren<BaseTableView>();
        var list = table.GetComponent<ScrollView>();
        for (int i = 0; i < 60; i++)
            Frames.Show(window);

        int shown = 0;
        int fewest = int.MaxValue, most = 0;
        var times = Watch.Each(Times, () =>
        {
            list.VerticalPosition = 1 - shown++ / (Times - 1f);
            Frames.Show(window);
            int cells = list.Content.ChildCount;
            (fewest, most) = (Math.Min(fewest, cells), Math.Max(most, cells));
        }, 0);
        Array.Sort(times);
        report.Add("a frame", times[Times / 2], "ms");
        report.Add("95 of a hundred frames", Report.At(times, 0.95), "ms", MostMilliseconds);
        report.Add($"cells for {GalleryTable.Guests} guests", most, "", fewest + 2);
    }
}
