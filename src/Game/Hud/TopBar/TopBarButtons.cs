/*
 * Leads a tap on the top bar to the screen or dialog behind it. Open shows a view only while the
 * TopUIViewLogic on the same object has not locked the bar, so this component has to sit beside
 * one. The prosperity and energy buttons choose what to show from the state of the guide and of
 * the prosperity system, and ask for the lock themselves.
 */
using QTK;
using static QTK.ViewManager;

/// <summary>Where the top bar's buttons lead.</summary>
public sealed class TopBarButtons : Component
{
    const float GuideDelay = 0.1f;
    const int ProsperityGuide = 34;

    bool IsLocked => GetComponent<TopUIViewLogic>().mLockUI;

    public void DoSetting()
    {
        if (GameConst.GAME_TYPE == GameConstType.SUB)
            Open<GameSingleSettingViewLogic>(ViewLayer.POP, true);
        else
            Open<GameSettingViewLogic>(ViewLayer.POP, true);
    }

    public void OnClickMenu() => Open<MainMenuCatalogViewLogic>(ViewLayer.POP, true);
    public void OnClickAddCoinBtn() => Open<ShopViewLogic>(ViewLayer.NORMAL, false);
    public void OnStarClick() => ViewManager.Instance.ShowView<StarObtainViewLogic>(null, ViewLayer.POP, true);

    public void OnClickAddChallengeTicket() => ViewManager.Instance.ShowView<ChallengeTicketBuyViewLogic>(
        new ChallengeTicketBuyViewData { BuyCost = Player.challengeLevelModel.coin_cost }, ViewLayer.NORMAL, true);

    public void OnClickBooming()
    {
        var guide = GuideManager.Instance;
        var prosperity = ProsperityLevelManager.Instance;
        bool isGuided = guide.IsPlayGuide();
        // The running guide comes first: at step 34 the status is Opening, even if the system is
        // open at level 3. Otherwise an open system needs level 1 or more to count as Opened, so
        // level 0 gives Closed.
        var status = isGuided && guide.GuideID == ProsperityGuide ? OpenStatus.Opening
            : prosperity.JudgeProsperitySysIsOpen() && prosperity.GetCurProsperityLevel() >= 1 ? OpenStatus.Opened
            : OpenStatus.Closed;
        var data = new ProsperityLevelInfoViewData { openStatus = status };
        // The status is fixed at the tap, but the lock is asked for when the view is due, as the
        // bar may have been locked in the meantime.
        this.After(isGuided ? GuideDelay : 0, () =>
        {
            if (!IsLocked)
                prosperity.ShowProsLevelInfoView(data);
        });
    }

    /// <summary>Whoever comes for the first time is told what energy is for.</summary>
    public void OnClickEntertain()
    {
        if (IsLocked)
            return;
        if (ProsperityLevelManager.Instance.CheckFirstOpenEneygy())
            Open<EnergyHelpViewLogic>(ViewLayer.POP, true, new EnergyHelpViewData { isCloseJump = true });
        else
            Open<EnergyViewLogic>(ViewLayer.NORMAL, true);
    }

    void Open<T>(ViewLayer layer, bool animate, object data = null) where T : BaseViewLogic
    {
        if (!IsLocked)
            ViewManager.Instance.ShowView<T>(data, layer, animate);
    }
}
