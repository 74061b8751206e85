/*
 * Shows the weekend race's help and reports its opening under number 4.
 */
using QTK;

[PrefabPath("WeekendGoLeveHelpView")]
public sealed class WeekendGoLeveHelpViewLogic : HelpViewLogic
{
    const int NumberInReports = 4;

    public override void OnEnter() => WeekendRaceViewLogic._OpenViewEvent(NumberInReports, true);
}
