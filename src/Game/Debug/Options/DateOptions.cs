using System.Globalization;
using QTK;

/// <summary>Moves the game's clock until the game ends. The server inside the game follows it, and deals that day's events.</summary>
[OptionCategory("日期", "The date")]
public sealed class DateOptions : DeveloperOptions
{
    const string Form = "yyyy-MM-dd HH:mm";

    [Option("游戏日期", "The game's date")] public string GameDate => WallClock.Now.ToString("dddd " + Form, CultureInfo.InvariantCulture);
    [Option("目标日期", "A date, such as 2025-12-24")] public string DateToGoTo { get; set; } = "";

    [Option("设置日期", "Go to that date")]
    public void GoToDate()
    {
        if (DateTime.TryParseExact(DateToGoTo.Trim(), ["yyyy-MM-dd", Form], CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var date)
            && date.Year is >= 2000 and < 2038)
            Move(date.ToUniversalTime() - WallClock.UtcNow);
        else
            TipViewLogic.Show($"No date from 2000 to 2037: {DateToGoTo}");
    }

    [Option("下一天", "A day on")] public void NextDay() => Move(TimeSpan.FromDays(1));
    [Option("下一周", "A week on")] public void NextWeek() => Move(TimeSpan.FromDays(7));
    [Option("重置日期", "Back to today")] public void BackToToday() => Move(TimeSpan.FromSeconds(-TimeManager.adjustTime));

    /// <summary>At home it is as if the player had just come in on that day.</summary>
    static void Move(TimeSpan by)
    {
        TimeManager.adjustTime += (long)Math.Ceiling(by.TotalSeconds);
        if (MainPopManager.Instance.currentSceneType != CurrentSceneType.MAIN)
        {
            ActivityManager.Instance.RequestActivityList("");
            return;
        }
        MainPopManager.Instance.ExitUpdatePopList();
        EventManager.Instance.DispatchEvent(UserEventType.MAIN_AUTO_POP_SHOW, new MainPopEventData { isUpdata = true });
    }
}
