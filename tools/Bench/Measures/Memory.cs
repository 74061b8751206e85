/*
 * Follows Sheets.Bytes through two separate games: the start with its intro, then levels 1 to 140
 * played in a row. Between them Frame.Reset clears the way, so the intro must be reported before
 * it. Pictures are captured along the way, because running frames alone draws nothing.
 */
namespace Bench;

/// <summary>The unpacked sheets that a new player's game holds: in the intro, after it, and after many levels.</summary>
sealed class Memory : IMeasure
{
    const int Few = 5, Many = 140;
    const double Megabyte = Report.Megabyte;
    const double OneTheme = 25;

    public string Name => "Picture memory";

    static double Held => Sheets.Bytes / Megabyte;

    public void Run(Report report)
    {
        VornelRestaurantMain.Open();
        var loading = GameObject.FindComponent<LoadingMainViewLogic>();
        while (!loading.loginBtn.ActiveSelf)
            Frame.Tick();
        loading.loginBtn.GetComponentInChildren<Button>().Click.Invoke();
        Show(10);
        report.Add("while the intro plays", Held, "MB");
        // Waits for the idle time of the sheets on top of 20 seconds for the intro to end, as
        // sheets are only expected to go once unused for that long.
        Show(20 + Sheets.IdleSeconds);
        report.Add("sheets of the intro left after it", Sheets.InMemory.Count(sheet => sheet.Name.StartsWith("story.", StringComparison.Ordinal)), "", 0);

        Frame.Reset();
        LevelStage.Prepare();
        double early = 0, most = 0;
        LevelPass.Play(1, Many, (level, _) =>
        {
            Stage.Capture().Release();
            most = Math.Max(most, Held);
            if (level == Few)
                early = Held;
        });
        report.Add($"after {Few} levels", early, "MB");
        // The limit grows from what was held after level 5: with 40 MB then, up to 65 MB may be
        // held after level 140.
        report.Add($"after {Many} levels", Held, "MB", early + OneTheme);
        report.Add("the most in between", most, "MB");
    }

    static void Show(int seconds)
    {
        for (int i = 0; i < seconds; i++)
        {
            Frame.Run(1);
            Stage.Capture().Release();
        }
    }
}
