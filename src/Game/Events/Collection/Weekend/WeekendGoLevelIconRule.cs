/// <summary>
/// Shows the race's icon on a running day while levels are left or a gift waits.
/// </summary>
public sealed class WeekendGoLevelIconRule() : MainIconRule(MainUIButtonType.WeekendGoLevelIcon_Left)
{
    static WeekendGoLevelModel Race => Player.weekendGoLevelModel;

    public override bool IsOpen => Race.GetCurActivitySection() is not 0 and var section && (MainLevel.IsLeft || Race.GetUnClaimSectionReward(section) >= 0);
}
