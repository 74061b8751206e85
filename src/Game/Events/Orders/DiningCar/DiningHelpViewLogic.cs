/*
 * Shows the help and reports it as Opened with 2, where the main screen sends 1.
 */
using QTK;

[PrefabPath("DiningHelpView")]
public sealed class DiningHelpViewLogic : HelpViewLogic
{
    public override void OnEnter() => DiningCarModel.EventDotDiningCarMethon(DiningCarReport.Opened, 2, 1);
}
