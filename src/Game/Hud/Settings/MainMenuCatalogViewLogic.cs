/*
 * Slides a panel in over a darkened background and leads on to the profile, settings, staff and
 * costume views. Profile and settings open on top while the menu stays; staff and costumes go
 * through LeadOn, which closes the menu or tells the player that they are locked. A timer event
 * keeps the countdown of the advertisement-free days current.
 */
using QTK;
using static QTK.ViewManager;

/// <summary>The menu that slides in from the right: profile, settings, staff and costumes.</summary>
[PrefabPath("MainMenuCatalogView")]
public sealed class MainMenuCatalogViewLogic : BaseViewLogic, IBaseViewAnimation, IBaseViewCounter
{
    const float openAnimTime = 0.23f;

    public Transform GrayBg;
    public RectTransform ContentBg;
    public PlayerPortrait Head;
    public Text PlayerName;
    /// <summary>While advertisements are off for some days.</summary>
    public GameObject removeAdNode;
    public Text removeAdCountDownTime;

    public override void OnEnter()
    {
        Head.Follow(this, PlayerName);
        this.CoverHud();
        // Called once by hand, so the countdown is right before the first timer event.
        UpdateCountTimeShow();
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => UpdateCountTimeShow());
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    public void EnterAnimation(Action onComplete)
    {
        // The resting place must be read before the panel is shifted by its own width, since the
        // slide ends there.
        float rest = ContentBg.LocalPosition.X;
        ContentBg.LocalPosition += new Vector3(ContentBg.Width, 0, 0);
        MotionUITools.DoEnterPopUIBlackImage(GrayBg);
        ContentBg.LocalMoveXTo(rest, openAnimTime).SetEase(Ease.OutCubic).OnComplete(onComplete).HoldTouches();
    }

    public void ExitAnimation(Action onComplete)
    {
        GrayBg.GetComponent<Graphic>().FadeTo(0, openAnimTime);
        // Relative, so the panel leaves by its own width from wherever it stands.
        ContentBg.LocalMoveXTo(ContentBg.Width, openAnimTime).SetRelative().SetEase(Ease.InSine).OnComplete(onComplete);
    }

    public void OnClickClose() => CloseViewAin();
    public void OnClickEditHead() => Instance.ShowView<ChangeCharacterInfoViewLogic>(null, ViewLayer.POP, true);

    public void OnClickSetting()
    {
        if (GameConst.GAME_TYPE == GameConstType.SUB)
            Instance.ShowView<GameSingleSettingViewLogic>(null, ViewLayer.POP, true);
        else
            Instance.ShowView<GameSettingNewViewLogic>(new GameSettingNewViewData { mainMenuLogic = this }, ViewLayer.POP, true);
    }

    public void OnClickPeople()
    {
        var prosperity = ProsperityLevelManager.Instance;
        // All three must hold: the prosperity system is open, its level is above 0 and staff can
        // be employed.
        bool isOpen = prosperity.JudgeProsperitySysIsOpen() && prosperity.GetCurProsperityLevel() > 0 && NPCEmployModel.IsOpen;
        LeadOn(isOpen, "NPCEmployee_Locked_Tips", static () => Player.npcEmployModel.ShowNpcEmployNpcSlotView(true));
    }

    public void OnClickCosplay() => LeadOn(GuideManager.Instance.IsFinishCosplayAnim(), "Menu_Cosplay_Locked_Tips",
        static () => Instance.ShowView<CosplayViewLogic>(null, ViewLayer.NORMAL, false));

    void LeadOn(bool isOpen, string lockedKey, Action open)
    {
        // When open, the next view is handed to the closing as its callback; when locked, the menu
        // stays.
        if (isOpen)
            CloseViewAin(open, false);
        else
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey(lockedKey));
    }

    void UpdateCountTimeShow()
    {
        var ads = Player.userADDataModel;
        // Advertisements removed for good have no end to count down to, so the node is hidden for
        // them too.
        removeAdNode.SetSelfActive(!ads.IsPerpetualADRemoved() && ads.IsADRemoved());
        if (!removeAdNode.ActiveSelf)
            return;
        string left = TimeManager.Instance.GetTimeFormatString(ads.GetRemovedTimestamp() - TimeManager.Instance.GetTimeStamp(true));
        // A text with a colon is a clock time and is shown as it is. One without is read as a
        // number of days: "3" gets the plural word, "1" the singular.
        removeAdCountDownTime.Value = left.Contains(':') ? left : RewardPicture.DaysOf(left.ToInt());
    }
}
