/// <summary>
/// Lets the icon show only while the month card model reports itself open.
/// </summary>
public sealed class MonthCardIconRule() : MainIconRule(MainUIButtonType.MonthCardViewIcon_Right)
{
    public override bool IsOpen => Player.monthCardModel.JudgeMonthCardSysOpen();
}
