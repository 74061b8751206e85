/*
 * Pays the win as the view enters, shows stars and chips filling their two bars, and leads the
 * player out. OnEnter starts both bars through InitStar and InitFargment, whose seconds decide
 * when the buttons appear. If neither prize is full, Next or the video ends in
 * CloseSettlementView. A full box or theme skips those buttons: its bar calls back, Celebrate
 * shows the prize, and leaveCelebration holds the next step, with the box going before the theme.
 * m_IsPlayAnim locks the ordinary buttons, and m_IsPlayFullAnim the celebration's.
 */
using QTK;

/// <summary>The results of the package that has levels only. Combo stars fill a box of coins, chips a new theme; both are paid as it opens.</summary>
[PrefabPath("SettlementView")]
public sealed class SettlementViewLogic : BaseViewLogic, IBaseViewAnimation
{
    const string VideoPlace = "4";
    const int UsualVideoCoins = 25;

    public Image BackBg, unlockThemeIcon, unlockThemeIconCopy;
    public Text levelText, AdAwardNum, boxRewardText, BoxRewardValue;
    public Puppet Dog;
    public SettlementBar StarSliderAnim, FragmentSliderAnim;
    public AniButton AdButton, NextButton, NextBigButton, fullNextButton;
    public Animation contentNode, openBoxNode, unlockThemeNode, bravoNode;
    public Transform BoxAnimCopy;
    /// <summary>The box leaves in sparks.</summary>
    public GameObject BoxLeaveEffect;
    public List<Transform> CoinWay;

    IStarBoxVO m_StarBoxVo;
    IUIStyleVO m_UIStyleVO;
    /// <summary>
    /// Both are settled in OnEnter, before the bars call back, because the callbacks read them to
    /// choose between box, theme and plain exit.
    /// </summary>
    bool m_StarBoxIsFull, m_UIStyleIsFull;
    int m_BoxRewardNum;
    /// <summary>The buttons don't answer yet, or not any more.</summary>
    bool m_IsPlayAnim = true, m_IsPlayFullAnim;
    /// <summary>What the button of the celebration does.</summary>
    Action leaveCelebration;
    StateMachine m_dogStateMachine;

    static GameDataModel Progress => Player.gameDataModel;
    static ItemDataModel Items => Player.itemDataModel;
    /// <summary>
    /// The button's text and the payment both read this, so the player gets the number shown;
    /// UsualVideoCoins is the fallback for the parse.
    /// </summary>
    static int VideoCoins => StaticDataManager.instance.getConfigConstant("ADVideoRewardCoinNum", "").ToInt(UsualVideoCoins);

    /// <summary>The results are a place of their own, not a dialog over one.</summary>
    public override bool ClosesWithPlace => false;

    public override void OnEnter()
    {
        BackBg.Sprite = Load<Sprite>("ui_main_scene_theme_" + CrossTools.GetColor());
        // Shows the level below level_id, but not less than 1: 8 gives 7, and 1 gives 1.
        levelText.Value = LocalizedLang.GetUIValueByKey("Playlevel_button", [$"{Math.Max(1, Progress.gameDataVO.level_id - 1)}"]);
        AdAwardNum.Value = $"{VideoCoins}";
        var dog = m_dogStateMachine = new(Dog);
        dog.AddState(new JieSuanBeginState(dog));
        dog.AddState(new JieSuanIdleState(dog));
        dog.ChangeState(StateType.JieSuanBeginState);
        // Comes before the bars are set up, since they count what the player holds with this win
        // included.
        LevelRewards.PayWin();
        DispatchEvent(UserEventType.ITEM_UPDATE, (int)EItemID.Coin);
        var (stars, chips) = (InitStar(), InitFargment());
        this.CoverHud(TopUIInfoType.COIN);
        // With a full prize the ordinary buttons stay away and m_IsPlayAnim stays true; Celebrate
        // brings the button that leads out.
        if (m_StarBoxIsFull || m_UIStyleIsFull)
            return;
        // The chips' time counts unless the stars take over half a second longer. With 4.11 and
        // 3.844 the buttons come after 3.844 seconds; with 4.11 and 2.244 they wait for 4.11.
        this.After(stars > chips + 0.5 ? stars : chips, () =>
        {
            m_IsPlayAnim = false;
            if (SDKManager.Instance.IsRewardVideoReady())
                ShowAdButton();
            else
                PopUp(NextBigButton);
            if (RobotPassLevelController.IsAutoPassLevel)
                OnNextClick();
        });
    }

    /// <summary>
    /// The bars call these for every step of a flight, so the positions are read afresh and the
    /// curve follows a bar that is still moving.
    /// </summary>
    public Vector3[] GetStarPath(Transform begin, Transform end, int index) => PathBy(StarSliderAnim.Way, begin, end, index);
    public Vector3[] GetFragmentPath(Transform begin, Transform end, int index) => PathBy(FragmentSliderAnim.Way, begin, end, index);
    public Vector3[] GetCoinPath(Transform begin, Transform end, int index) => PathBy(CoinWay, begin, end, index);

    public void EnterAnimation(Action onComplete) => MotionUITools.DoEnterPopUIAnimation(contentNode.Transform, null, null, onComplete);
    public void ExitAnimation(Action onComplete) => MotionUITools.DoExitPopUIAnimation(contentNode.Transform, null, onComplete);

    /// <summary>
    /// PlayExitAnim sets m_IsPlayAnim again, so a second press finds the lock closed and can't
    /// schedule another closing.
    /// </summary>
    public void OnNextClick()
    {
        if (m_IsPlayAnim)
            return;
        PlayExitAnim();
        ViewManager.Instance.HoldTouchMask(this);
        this.After(0.17, CloseSettlementView);
    }

    /// <summary>
    /// OnNextClick goes along as the second callback, so a video without a reward still leads on.
    /// The button is switched off only when Show returns true; Next keeps answering meanwhile,
    /// which AdvertisingCallBack has to allow for.
    /// </summary>
    public void OnAdClick()
    {
        if (!m_IsPlayAnim && RewardVideo.Show(VideoPlace, AdvertisingCallBack, OnNextClick))
            AdButton.Interactable = false;
    }

    /// <summary>
    /// Runs the step that Celebrate stored. With both prizes full this happens twice, for the box
    /// and then for the theme; the lock set here is opened again by the second Celebrate.
    /// </summary>
    public void OnFullNextClick()
    {
        if (m_IsPlayFullAnim || leaveCelebration is null)
            return;
        m_IsPlayFullAnim = true;
        fullNextButton.SetSelfActive(false);
        // Nothing may open on the way into the next level.
        ViewManager.Instance.HoldTouchMask(this);
        bravoNode.Play("over");
        leaveCelebration();
    }

    /// <summary>Says what a bar's prize is, for as long as it is pressed.</summary>
    public void Explain(SettlementBar bar) => bar.Bubble.SetActive(!m_IsPlayAnim && !m_IsPlayFullAnim);

    protected override void OnFrame()
    {
        // The machine is made in OnEnter, so a frame before that finds null.
        m_dogStateMachine?.OnUpdate();
        if (Input.PointerUp)
            BoxThemeOnUp();
    }

    /// <returns>The seconds that the bar takes.</returns>
    double InitStar()
    {
        // The earned count is zeroed once read, so opening the results again doesn't fly the same
        // stars twice.
        int earned = Progress.curStageRewardComostarCount, held = Items.GetItemNum((int)EItemID.ComboStar);
        Progress.curStageRewardComostarCount = 0;
        if (earned > 0 || held > 0)
            Player.userDataModel.SetStarBoxOpenState(true);
        // Without a further box there is no bar to wait for, and one second is enough before the
        // buttons.
        if ((m_StarBoxVo = StaticDataManager.instance.StarBoxMap.GetItem(Progress.gameDataVO.StarBoxId)) is not { } box)
            return 1;
        m_BoxRewardNum = box.GetRewardList().Find(static reward => reward.id == (int)EItemID.Coin)?.num ?? 0;
        boxRewardText.Value = BoxRewardValue.Value = $"x{m_BoxRewardNum}";
        // held was read before the box is opened, so the bar still shows the full count whatever
        // opening takes away. Outside the main line a bar may fill up, but the flag stays false
        // and the box isn't opened.
        if (m_StarBoxIsFull = held >= box.Count && GameViewLogicData.Instance.GameCsvType == GameCSVType.MainLine)
            Items.OpenStarBox(box.id);
        // Asked after the state was set above, so the very first star already brings the bar.
        if (!Player.userDataModel.IsOpenStarBox())
            return 1;
        this.After(0.133, () => StarSliderAnim.Show(held, earned, box.Count, GetStarPath, BoxShakeAnim));
        return earned >= 1 ? 4.11 : 2.51;
    }

    /// <inheritdoc cref="InitStar"/>
    double InitFargment()
    {
        // The last ThemeChip entry of the list counts; no entry or no data gives 0.
        int earned = DataOrNew<SettlementViewData>().rewardList.FindLast(static item => item.id == (int)EItemID.ThemeChip)?.num ?? 0;
        int held = Items.GetItemNum((int)EItemID.ThemeChip);
        if (earned > 0 || held > 0)
            Player.userDataModel.SetThemeChipOpenState(true);
        // The prize is the theme after the current one: with UIStyleID 3 it is item 4. Past the
        // last theme there is none, and the bar stays away.
        if ((m_UIStyleVO = StaticDataManager.instance.UIStyleMap.GetItem(Progress.gameDataVO.UIStyleID + 1)) is not { } theme)
            return 1;
        FragmentSliderAnim.Prize.Sprite = Load<Sprite>($"ui_sl_theme_{theme.uiStyle}_small");
        unlockThemeIcon.Sprite = unlockThemeIconCopy.Sprite = Load<Sprite>($"ui_sl_theme_{theme.uiStyle}_big");
        if (!Player.userDataModel.IsOpenThemeChip())
            return 1;
        // The flag has to be set before OnEnter checks it, and held keeps the count from before
        // GetUIStyle.
        if (m_UIStyleIsFull = held >= theme.chipCount)
            Progress.GetUIStyle(theme.id);
        this.After(0.233, () => FragmentSliderAnim.Show(held, earned, theme.chipCount, GetFragmentPath, ThemeShakeAnim));
        return earned >= 1 ? 3.844 : 2.244;
    }

    void ShowAdButton()
    {
        PopUp(NextButton);
        this.After(1, () => AdButton.SetSelfActive(true));
    }

    /// <summary>
    /// The button shows at once and starts its idle motion a second later, when it has had time to
    /// appear.
    /// </summary>
    void PopUp(AniButton button)
    {
        button.SetSelfActive(true);
        this.After(1, () => button.PlayIdleAnim = true);
    }

    void AdvertisingCallBack()
    {
        var coins = new ItemVO { id = (int)EItemID.Coin, num = VideoCoins };
        // The coins count also when the player has gone on in the meantime.
        bool hasLeft = m_IsPlayAnim;
        // hasLeft had to be read before PlayExitAnim, which sets the same flag. If the player has
        // left, the coins are paid and no second exit is started.
        LevelRewards.PaySettlementVideo(coins.num, hasLeft);
        if (hasLeft)
            return;
        PlayExitAnim();
        ViewManager.Instance.HoldTouchMask(this);
        Items.OpenRewardView(coins, CloseSettlementView);
    }

    void BoxShakeAnim()
    {
        // The bar calls this whenever it looks full, which outside the main line doesn't mean that
        // the box was opened.
        if (m_StarBoxIsFull)
            StarSliderAnim.Squash(PlayOpenBoxAnim);
    }

    /// <summary>A full box comes first, and leads to the theme.</summary>
    void ThemeShakeAnim()
    {
        if (!m_StarBoxIsFull)
            FragmentSliderAnim.Squash(PlayUnlockThemeAnim);
    }

    void PlayOpenBoxAnim()
    {
        Celebrate(openBoxNode, 0.467, PlayBoxExitAnim);
        // The copy's own place is kept before it is moved onto the bar's prize; from there it
        // jumps back, as if the box itself had left the bar.
        var place = BoxAnimCopy.LocalPosition;
        BoxAnimCopy.Position = StarSliderAnim.Prize.Transform.Position;
        StarSliderAnim.Prize.SetSelfActive(false);
        BoxAnimCopy.LocalJumpTo(place, 100, 1, 0.467).OnComplete(static () => AudioManager.Instance.PlayEffect("sound_level_gold"));
    }

    void PlayBoxExitAnim()
    {
        openBoxNode.Play("over");
        BoxLeaveEffect.SetActive(true);
        // With a full theme the coins get no closing callback, since the theme's celebration
        // follows after 1.62 seconds and closes the view itself.
        Items.OpenRewardView(new ItemVO { id = (int)EItemID.Coin, num = m_BoxRewardNum }, m_UIStyleIsFull ? null : CloseSettlementView);
        if (m_UIStyleIsFull)
            this.After(1.62, PlayUnlockThemeAnim);
    }

    void PlayUnlockThemeAnim() => Celebrate(unlockThemeNode, 0.17, () => this.PlayClip(unlockThemeNode, "over", CloseSettlementView));

    /// <summary>
    /// Shows a prize and keeps leave for the button. The button pops up after 1.8 seconds but
    /// answers from 2 seconds on, when the lock opens; an automatic run presses it then.
    /// </summary>
    void Celebrate(Animation prize, double untilBravo, Action leave)
    {
        // leaveCelebration is still null for the first prize only, so the results panel goes out
        // once, even if the theme follows the box.
        if (leaveCelebration is null)
            PlayExitAnim();
        // OnFullNextClick may have held the mask on the way here from the box; without the release
        // the theme's button couldn't be touched.
        ViewManager.Instance.ReleaseTouchMask(this);
        (leaveCelebration, m_IsPlayFullAnim) = (leave, true);
        AudioManager.Instance.PlayEffect("sound_level_settlement");
        prize.SetSelfActive(true);
        // Switched off first, so that it appears anew for the second prize.
        bravoNode.SetSelfActive(false);
        this.After(untilBravo, () => bravoNode.SetSelfActive(true));
        this.After(1.8, () => PopUp(fullNextButton));
        this.After(2, () =>
        {
            m_IsPlayFullAnim = false;
            if (RobotPassLevelController.IsAutoPassLevel)
                OnFullNextClick();
        });
    }

    /// <summary>
    /// A release anywhere hides both bubbles, as the finger may have slid off the prize.
    /// </summary>
    void BoxThemeOnUp()
    {
        StarSliderAnim.Bubble.SetActive(false);
        FragmentSliderAnim.Bubble.SetActive(false);
    }

    void PlayExitAnim()
    {
        m_IsPlayAnim = true;
        BoxThemeOnUp();
        contentNode.Play("over");
    }

    void CloseSettlementView()
    {
        // Timers and reward views call this later, when the view may already be gone.
        if (IsDestroyed)
            return;
        CloseView(false);
        EventManager.Instance.DispatchEvent(UserEventType.TOP_HIDE_ALL_SUB_UPDATE, null);
        // A set NextLevel starts play directly; otherwise the level screen is shown.
        if (UILevelMainLogic.NextLevel is null)
            ViewManager.Instance.ShowView<UILevelMainLogic>(null, ViewManager.ViewLayer.NORMAL, false);
        else
            Progress.DoPlayStageLogic();
    }

    /// <summary>A curve from begin to end. Things that follow each other take the control points in turn.</summary>
    static Vector3[] PathBy(List<Transform> bends, Transform begin, Transform end, int index)
        => [begin.Position, bends[index % bends.Count].Position, end.Position];
}
