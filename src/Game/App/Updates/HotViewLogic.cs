using QTK;

/// <summary>New content on its way: how far it is, what it brings and its present. After the next start it pays that, once for each update.</summary>
[PrefabPath("HotView")]
public sealed class HotViewLogic : UpdateDialogLogic, IBaseViewCounter
{
    public static readonly TopUIInfoType[] TopSub = [TopUIInfoType.COIN, TopUIInfoType.MONEY];

    /// <summary>The present that <see cref="CheckHotUpdateDone"/> has found, until it is paid.</summary>
    static List<ItemVO> rewardList;
    static string rewardVersion;

    public Slider Slider;
    public GameObject giftNode, confirmBtn, restartBtn;
    public Text confirmText, contentTitleText, contentText, progressText, restartText;
    /// <summary>The van drives while files come.</summary>
    public Animation commonBgUIAni;

    [NotCopied] public HotViewData Data;

    int shown = int.MinValue;
    bool hasNotice, isClosing;

    static HotViewLogic() => Frame.Resetting += static () => (rewardList, rewardVersion) = (null, null);

    /// <summary>Whether the update that is in place has a present that is to be offered now.</summary>
    public static bool CheckHotUpdateDone()
    {
        if (GameConst.RES_TYPE != ResConstType.BASE || ResMgr.Instance.GetHotDataBy(VersionInfoType.DONE) is not { } notice
            || notice.Version.IsNullOrEmpty() || notice.Version == Player.userDataModel.userDataVo.hotRewardVersion)
            return false;
        (rewardList, rewardVersion) = (ReadRewards(notice.Reward), notice.Version);
        return rewardList.Count > 0 && MainUIViewLogic.isShowHotReward;
    }

    public override void OnEnter()
    {
        Data = viewData as HotViewData ?? new(null, false, false, null);
        this.CoverHud(TopSub).WithoutPlus();
        UpdateAwardText.SetSelfActive(false);
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (Data is null)
            return;
        int progress = Data.hotUpdateDone ? HotUpdateUIViewLogic.Whole : HotUpdateUIViewLogic.Progress;
        if (progress != shown)
            LoadDone(shown = progress);
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    public override bool OnBackPressed()
    {
        CollectReward();
        return true;
    }

    public void OnClickConfirm()
    {
        if (shown == HotUpdateUIViewLogic.Stopped)
            HotPatchManager.Instance.ManualDownload(null);
        else
            CollectReward();
    }

    /// <summary>A present is paid however the dialog is left.</summary>
    public void CollectReward()
    {
        if (isClosing)
            return;
        if (Data.receiveReward && rewardList is { Count: > 0 })
        {
            Player.userDataModel.SaveHotRewardVersion(rewardVersion);
            OpenChest(rewardList, OfContent, ViewManager.ViewLayer.NORMAL,
                static () => EventManager.Instance.DispatchEvent(UserEventType.MAIN_AUTO_POP_SHOW, null));
            (rewardList, rewardVersion) = (null, null);
        }
        Close();
    }

    public void Close()
    {
        isClosing = true;
        Data.Action?.Invoke();
        CloseViewAin();
    }

    public void GoReload() => Device.Current.Quit();

    /// <summary>What has changed is there after the next start. A computer starts only this game, whatever package is named.</summary>
    public void ReStartGame(string pkgName) => Device.Current.Restart();

    void LoadDone(int progress)
    {
        bool isDone = progress == HotUpdateUIViewLogic.Whole, isStopped = progress == HotUpdateUIViewLogic.Stopped, pays = isDone && Data.receiveReward;
        contentTitleText.Value = LocalizedLang.GetUIValueByKey(isStopped ? "Update_Stopped"
            : pays ? nameof(LangTypeKey.Update_VersionSucceed) : isDone ? nameof(LangTypeKey.Update_Succeed) : nameof(LangTypeKey.Update_Updating));
        giftNode.SetActive(!isDone && !isStopped);
        Slider.Value = Math.Max(0, progress) / (float)HotUpdateUIViewLogic.Whole;
        progressText.Value = HotUpdateUIViewLogic.TextOf(progress);
        confirmBtn.SetActive(pays || isStopped);
        confirmText.Value = LocalizedLang.GetUIValueByKey(isStopped ? LangTypeKey.Facebook_Retry_Button : LangTypeKey.Update_Claim);
        restartText.SetSelfActive(isDone && !pays);
        restartBtn.SetActive(isDone && !pays);
        if ((isDone || isStopped ? "park" : "drive") is var clip && !commonBgUIAni.IsPlayingClip(clip))
            commonBgUIAni.Play(clip);
        ShowNotice(isDone, isStopped);
    }

    /// <summary>The notice comes with the server's first answer, which may be after the dialog has opened.</summary>
    void ShowNotice(bool isDone, bool isStopped)
    {
        var notice = ResMgr.Instance.GetHotDataBy(isDone ? VersionInfoType.DONE : VersionInfoType.DOING);
        string key = isStopped ? nameof(LangTypeKey.Update_Instability) : notice?.Content ?? "";
        // A notice's own text may be among the files that are still to come.
        contentText.Value = key != "" && LocalizedLang.GetUIValueByKey(key) is { Length: > 0 } text && text != key
            ? text : LocalizedLang.GetUIValueByKey("Update_News");
        if (notice is null || hasNotice)
            return;
        hasNotice = true;
        Log.I("HotUpdateReward....Key...{0}", notice.Content);
        ShowRewards(ReadRewards(notice.Reward));
        InfoReport.ReportHoutUIOpen(OfContent);
    }
}
