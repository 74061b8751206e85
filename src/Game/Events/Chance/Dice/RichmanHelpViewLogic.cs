/*
 * Reports the opening of the board's help; the rest is inherited.
 */
using QTK;

[PrefabPath("RichmanHelpView")]
public sealed class RichmanHelpViewLogic : HelpViewLogic
{
    public override void OnEnter() => RichmanReports.Open(RichmanReports.Help);
}
