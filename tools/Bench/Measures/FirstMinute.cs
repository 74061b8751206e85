namespace Bench;

/// <summary>A new player's game, from Play to the first level, where the guide's finger shows the first word.</summary>
sealed class FirstMinute : IMeasure
{
    const int Times = 600;
    const double Most95 = 8;

    public string Name => "The first level, played under its guide";

    public void Run(Report report)
    {
        SeenSave.KnowsGuides = false;
        using var game = new WholeGame(isNew: true);
        game.PressPlay();
        game.ShowUntil(GuideManager.Instance.IsPlayGuide);
        var worked = Environment.CpuUsage.TotalTime;
        var times = Watch.Each(Times, () => Frames.Show(game.Window), 0);
        report.AddFrames($"a frame of {Screen.Width} × {Screen.Height}", times, Environment.CpuUsage.TotalTime - worked, Most95);
        report.AddMemory();
    }
}
