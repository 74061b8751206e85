/*
 * Sets up the weekend race by hand: changes the wins of the running section, clears the progress
 * and opens its two views. The views get no data here and rely on what the race model holds.
 */
using QTK;

[OptionCategory("<color=#00ff00>周末活动</color>", "Weekend race")]
public sealed class WeekendRaceOptions : DeveloperOptions
{
    static WeekendGoLevelModel Race => Player.weekendGoLevelModel;

    [Option("通关次数", "Levels won today")]
    public int AddWeekendGoLevelPassLevel
    {
        // Section 0 shows 0 wins, without asking the model.
        get => Race.GetCurActivitySection() is not 0 and var section ? Race.GetSectionPassLevel(section) : 0;
        set
        {
            if (Race.GetCurActivitySection() is not (> 0 and var section))
                return;
            // Wins returns a reference, so the assignment writes into the saved object itself, and
            // the save must come after it.
            Race.userWeekendGoLevelVO.Wins(section) = value;
            Race.SaveUserPBData();
        }
    }

    [Option("清除数据", "Forget wins and gifts")] public void ClearWeekendGoLevelData() => Race.Debug_ClearWeekGoLevelData();

    [Option("预热界面", "Open the eve of the flower race")]
    public void OpenWeekendPreView() => ViewManager.Instance.ShowView("WeekendGoLevelPreView", null, ViewManager.ViewLayer.NORMAL, true);

    [Option("花朵界面", "Open the flower race (second and third day)")]
    public void OpenWeekendFlowerView() => ViewManager.Instance.ShowView<WeekendGoLevelViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);
}
