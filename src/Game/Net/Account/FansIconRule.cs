/// <summary>
/// Opens the fans button until its reward is claimed, provided the condition holds and the
/// configured URL is a page.
/// </summary>
public sealed class FansIconRule() : MainIconRule(MainUIButtonType.FacebookFansBtn_Fixed)
{
    const int Condition = 38;

    /// <summary>A game without a page invites nobody.</summary>
    public override bool IsOpen => !Player.userDataModel.userDataVo.fbFansClaim && ConditionCtrl.GetConditionById(Condition)
        && WebLink.IsPage(StaticDataManager.instance.getConfigConstant("FacebookFansURL", ""));
}
