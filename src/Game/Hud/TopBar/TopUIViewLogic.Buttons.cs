/*
 * Turns presses on the bar into screens: a handler picks a view name, a layer and data, and Open
 * asks the ViewManager for the view if Views has that name. OpenUnlessLocked consults mLockUI
 * first. ViewBehind gives names by part, so that ApplyAddState can tell whether a button leads
 * anywhere. The back button opens nothing: it closes the screen that owns the newest wish in
 * m_TopList.
 */
using QTK;
using static TopUIInfoType;

// Where the bar's buttons lead. Those whose screen doesn't exist yet can't be pressed.
public sealed partial class TopUIViewLogic
{
    const float GuideDelay = 0.1f;
    const int ProsperityGuide = 34;

    public void DoSetting() => OpenUnlessLocked("GameSettingNewView", ViewManager.ViewLayer.POP, true);
    public void OnClickAddCoinBtn() => OpenUnlessLocked("ShopView", ViewManager.ViewLayer.NORMAL, false);
    public void OnStarClick() => Open("StarObtainView", ViewManager.ViewLayer.POP, true);

    /// <summary>The menu has only the settings so far.</summary>
    public void OnClickMenu() => OpenUnlessLocked(Views.Has("MainMenuCatalogView") ? "MainMenuCatalogView" : "GameSettingNewView", ViewManager.ViewLayer.POP, true);

    public void OnClickAddChallengeTicket()
        => Open("ChallengeTicketBuyView", ViewManager.ViewLayer.NORMAL, true, new ChallengeTicketBuyViewData { BuyCost = Player.challengeLevelModel.coin_cost });

    public void OnClickBooming()
    {
        var guide = GuideManager.Instance;
        var prosperity = ProsperityLevelManager.Instance;
        bool isGuided = guide.IsPlayGuide();
        // While guide 34 plays the screen is told Opening, whatever the level. Otherwise Opened
        // takes an open system and at least level 1, so level 0 gives Closed.
        var status = isGuided && guide.GuideID == ProsperityGuide ? OpenStatus.Opening
            : prosperity.JudgeProsperitySysIsOpen() && prosperity.GetCurProsperityLevel() >= 1 ? OpenStatus.Opened
            : OpenStatus.Closed;
        if (mLockUI)
            return;
        Tween.After(isGuided ? GuideDelay : 0, () => Open("ProsperityLevelInfoView", ViewManager.ViewLayer.NORMAL, true, new ProsperityLevelInfoViewData { openStatus = status }))
            .SetTarget(this);
    }

    /// <summary>Whoever comes for the first time is told what energy is for.</summary>
    public void OnClickEntertain()
    {
        if (mLockUI)
            return;
        if (ProsperityLevelManager.Instance.CheckFirstOpenEneygy())
            Open("EnergyHelpView", ViewManager.ViewLayer.POP, true, new EnergyHelpViewData { isCloseJump = true });
        else
            Open("EnergyView", ViewManager.ViewLayer.NORMAL, true);
    }

    public void onClickBack()
    {
        if (m_TopList is not [{ cKey: { } key }, ..])
            return;
        // A screen may be gone while its entry is still listed, so Exists is asked before its
        // GameObject. A callback replaces the closing: CloseViewAin runs only without one.
        var close = m_AllCloseList.FindLast(close => close.viewLogic.Exists() && close.viewLogic.GameObject == key);
        if (close?.callBack is { } callBack)
            callBack();
        else
            close?.viewLogic.CloseViewAin();
    }

    /// <summary>
    /// ApplyAddState enables a button by the name found here, so it has to match the screen that
    /// the button's handler opens.
    /// </summary>
    static string ViewBehind(TopUIInfoType type) => type switch
    {
        COIN or MONEY => "ShopView",
        STAR => "StarObtainView",
        BOOMING => "ProsperityLevelInfoView",
        ENTERTAIN => "EnergyView",
        CHALLENGETICKE => "ChallengeTicketBuyView",
        _ => "",
    };

    void OpenUnlessLocked(string view, ViewManager.ViewLayer layer, bool animate)
    {
        if (!mLockUI)
            Open(view, layer, animate);
    }

    static void Open(string view, ViewManager.ViewLayer layer, bool animate, object data = null)
    {
        if (Views.Has(view))
            ViewManager.Instance.ShowView(view, data, layer, animate);
    }
}
