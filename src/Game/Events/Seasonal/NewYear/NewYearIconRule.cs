/// <summary>
/// Asks the model to look up the status itself; a check that passes also lets the model keep the
/// street's dressing in step.
/// </summary>
public sealed class NewYearIconRule() : MainIconRule(MainUIButtonType.NewYearShowIconView_Left)
{
    public override bool IsOpen => Player.newYearModel.JudgeNewYearSysOpen(ActivityStatus.DEFAULE_PARAM, true);
}
