/*
 * Shows one dialog in two modes, chosen by Data.isReward: paying the version's present out of a
 * chest, or sending the player to the store page. The confirm button, and in reward mode also
 * closing and the back key, end in OnClickJumpNetShop, where isAnswered lets only the first call
 * through. Once closed, it may show the game notice before it reports its end to the main screen's
 * pop-ups.
 */
using QTK;

/// <summary>Invites the player to get a new version, or thanks them for having it.</summary>
[PrefabPath("VersionUpdateView")]
public sealed class VersionUpdateViewLogic : UpdateDialogLogic, IBaseViewCounter
{
    public Text ContentLab, ContentInfoLab, ConfirmButtonLab;

    [NotCopied] public VersionUpdateViewData Data;
    [NotCopied] public List<ItemVO> rewardList = [];

    bool isAnswered;

    public override void OnEnter()
    {
        Data = DataOrNew<VersionUpdateViewData>();
        InfoReport.ReportHoutUIOpen(OfVersion);
        ConfirmButtonLab.Value = LocalizedLang.GetUIValueByKey(Data.isReward ? LangTypeKey.Update_Claim : LangTypeKey.Update_Now);
        ContentLab.Value = LocalizedLang.GetUIValueByKey(Data.isReward ? LangTypeKey.Update_VersionSucceed : LangTypeKey.Update_VersionTitle);
        ContentInfoLab.Value = LocalizedLang.GetUIValueByKey(Data.isReward ? "Update_Thanks" : nameof(LangTypeKey.Update_VersionContent));
        ShowRewards(rewardList = VersionReward);
        AddEventListener(UserEventType.MANDATORY_UPGRADE_VERSION, OnMandatoryUpgrade);
    }

    /// <summary>The news that it has kept from the player comes now.</summary>
    public void CloseCountCallBack()
    {
        ShowNews();
        DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
    }

    static void ShowNews()
    {
        var views = ViewManager.Instance;
        if (views.GetOpenViewIdx() != 0 || Player.userDataModel?.IsPopNotice() is not true)
            return;
        Player.userDataModel.ResetGameNoticeVersion();
        views.ShowView<GameNoticeViewLogic>(new GameNoticeViewData { openType = 0 }, ViewManager.ViewLayer.NORMAL, true);
    }

    public override bool OnBackPressed()
    {
        OnClickClose();
        return true;
    }

    public void OnClickJumpNetShop()
    {
        // A second tap or a back key while the dialog closes would otherwise open a second chest.
        if (isAnswered)
            return;
        isAnswered = true;
        if (Data.isReward)
        {
            // Marked as taken in the same call that opens the chest, because VersionUpdatePop
            // stays due while the player's flag is set.
            Player.userDataModel.SetVersionUpdateReward(false);
            OpenChest(rewardList, OfVersion, ViewManager.ViewLayer.POP);
        }
        else
            OpenStorePage();
        CloseViewAin();
    }

    /// <summary>A present is paid however the dialog is left.</summary>
    public void OnClickClose()
    {
        if (Data.isReward)
            OnClickJumpNetShop();
        else
            CloseViewAin();
    }

    /// <summary>
    /// Closes past OnClickClose, so a present that hasn't been claimed isn't paid here and stays
    /// owed.
    /// </summary>
    void OnMandatoryUpgrade(int tag, object data) => CloseViewAin();
}
