using QTK;
using static TopUIInfoType;

/// <summary>Invites the player to the game's page. Who goes there and comes back gets coins, once.</summary>
[PrefabPath("FacebookFansView")]
public sealed class FacebookFansViewLogic : CountedDialogLogic
{
    const int ShortestVisitSeconds = 2;

    public Text lbCoinNum;

    [NotCopied] public int coinNum = 1;
    [NotCopied] public string url = "";
    /// <summary>The second at which the player left for the page; 0 while no visit is under way.</summary>
    [NotCopied] public long clickFBBtnTime;

    public override void OnEnter()
    {
        this.CoverHud(BOOMING, ENTERTAIN, COIN, MONEY, STAR).WithoutPlus();
        coinNum = StaticDataManager.instance.getConfigConstant("FacebookFansReward", "").ToInt(1);
        url = StaticDataManager.instance.getConfigConstant("FacebookFansURL", "");
        lbCoinNum.Value = $"{coinNum}";
    }

    /// <summary>Nothing pops up between this and the chest.</summary>
    public override void CloseCountCallBack() { }

    public void OnClickClose() => CloseViewAin();

    public void OnClickFacebook()
    {
        if (!WebLink.IsPage(url))
            return;
        clickFBBtnTime = TimeManager.Instance.GetTimeStamp(true);
        SDKManager.Instance.nativeManager.OpenURL(url);
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            return;
        if (clickFBBtnTime > 0 && TimeManager.Instance.GetTimeStamp(true) - clickFBBtnTime > ShortestVisitSeconds)
            CloseViewAin(Reward, false);
        clickFBBtnTime = 0;
    }

    void Reward()
    {
        Player.userDataModel.FacebookFansClaim();
        var chest = new TaskView_openbox_nodeData
        {
            RewardList = [new() { id = (int)EItemID.Coin, num = coinNum }],
            boxType = 1,
            reportTag = InfoReportSource.FacebookFansView,
            JudgeCloseShowViewCount = false,
        };
        ViewManager.Instance.ShowView<TaskView_openbox_nodeLogic>(chest, ViewManager.ViewLayer.NORMAL, false);
    }
}
