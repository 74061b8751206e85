using QTK;

/// <summary>The main screen's way to the game's own page.</summary>
public sealed class FacebookFansBtnLogic : MainUIButtonLogic
{
    const int Condition = 38;

    /// <summary>A game without a page invites nobody.</summary>
    public static bool IsOpen => !ObjectManager.GetInstance().userDataModel.userDataVo.fbFansClaim && ConditionCtrl.GetConditionById(Condition)
        && WebLink.IsPage(StaticDataManager.instance.getConfigConstant("FacebookFansURL", ""));

    public void OnClickOpen() => ViewManager.Instance.ShowView<FacebookFansViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);
}
