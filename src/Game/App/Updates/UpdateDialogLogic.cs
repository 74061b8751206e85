using QTK;

/// <summary>What the dialogs about updates share: a present, shown in a bubble and paid out of a chest.</summary>
public abstract class UpdateDialogLogic : DialogLogic
{
    /// <summary>For the reports: new content, or a new version of the whole game.</summary>
    protected const int OfContent = 1, OfVersion = 2;
    const int WoodenChest = 1;

    public Text UpdateAwardText;
    public Transform RewardPos;

    public override bool ClosesWithPlace => false;

    protected static List<ItemVO> VersionReward => ReadRewards(StaticDataManager.instance.getConfigConstant("UpdateReward", ""));

    protected static List<ItemVO> ReadRewards(string text) => RewardText.Items(text, '|', ';').FindAll(static item => item.num > 0);

    protected static void OpenStorePage()
    {
        var native = SDKManager.Instance.nativeManager;
        native.OpenURL(native.GetPraiseUrl() + "&for=update");
    }

    /// <summary>The chest pays in this tick: mark the present as taken beside it.</summary>
    protected static void OpenChest(List<ItemVO> rewards, int kind, ViewManager.ViewLayer layer, Action then = null)
        => ViewManager.Instance.ShowView<TaskView_openbox_nodeLogic>(new TaskView_openbox_nodeData
        {
            RewardList = rewards,
            boxType = WoodenChest,
            reportTag = kind == OfContent ? InfoReportSource.HotReward : InfoReportSource.VersionUpdate,
            starItem = HotPatchManager.Instance.MainUIHotButtonPosition,
            EndCallback = () =>
            {
                MainUIViewLogic.isShowHotReward = false;
                InfoReport.ReportHotRewardClaim(kind, Player.gameDataModel.gameDataVO.level_id, Player.townTaskModel.curTaskID);
                then?.Invoke();
            },
        }, layer, false);

    protected void ShowRewards(List<ItemVO> rewards)
    {
        UpdateAwardText.SetSelfActive(rewards.Count > 0);
        if (rewards.Count == 0)
            return;
        var bubble = new CosplayRewardViewData { rewardList = rewards, isClickClose = false, isSetRelativePos = true };
        ViewManager.Instance.ShowItem<CosplayRewardViewLogic>(bubble, RewardPos.GameObject, this);
        RewardPos.GetComponent<Animation>().Play("ui_HotUpdate_Bubble_idle_ani");
    }
}
