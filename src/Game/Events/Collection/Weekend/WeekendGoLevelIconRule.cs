public sealed class WeekendGoLevelIconRule() : MainIconRule(MainUIButtonType.WeekendGoLevelIcon_Left)
{
    public override bool IsOpen => Player.weekendGoLevelModel.GetCurActivitySection() != 0;
}
