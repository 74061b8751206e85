using System.Globalization;
using QTK;
using static QTK.ViewManager;

/// <summary>What both maps of the challenge do: lead into levels, fill the medals' bar, open the chests that are due, and lead home.</summary>
public abstract class ChallengeMapLogic : BaseViewLogic, IBaseViewAnimation
{
    /// <summary>New medals light up one after another: seconds until the first one, and between two.</summary>
    public const float FirstMedal = 0.7f, NextMedal = 0.83f;
    const float EnterSeconds = 0.6f, FillSeconds = 0.667f;
    protected const float BubbleSeconds = 5;

    public Text CurrentStar;
    public SliderAnimation RewardSliderAnim;
    /// <summary>Rides on the bar while it fills.</summary>
    public GameObject SliderEffect;
    public RectTransform RewardParent;
    /// <summary>Where chests fly, and the control point of their curve.</summary>
    public Transform EffectParent, ControlPoint;
    public Transform RightLayouParent;
    /// <summary>All that steps aside when a dialog covers the map.</summary>
    public List<Animation> NodeAnim = [];

    /// <summary>The level to play next.</summary>
    [NotCopied] public ChallengeIconLogic CurrentStageIcon;
    /// <summary>How long the new medals take to light: the next level's lock waits for them.</summary>
    [NotCopied] public float unlockDuration;
    /// <summary>The bar fills or a chest opens.</summary>
    [NotCopied] public bool isPlayAnim;

    /// <summary>Medals just won, which the bar has still to show.</summary>
    protected int starChangeNum;

    ChallengeSideIcons sideIcons;
    bool hasExplained;
    ChallengeGiftPreviewLogic giftTipView;
    int covers;

    protected static ChallengeLevelModel Challenge => Player.challengeLevelModel;
    protected static ChallengeChests Chests => Challenge.Chests;
    protected static int LastWon => Challenge.challengeLevelVo.maxChallengeLevelId;

    /// <summary>Guides look for the first level by its name while they are unfinished.</summary>
    public bool IsGuided => !GuideManager.Instance.mGuideModel.IsFinish("Guide_5_018") || !GuideManager.Instance.mGuideModel.IsFinish(MedalGuide);

    protected abstract string MedalGuide { get; }
    protected abstract GuideNewFunctionType MedalFunction { get; }
    /// <summary>The next chest to open; null when none is earned.</summary>
    protected abstract IChallengeRewardVO DueChest { get; }

    /// <summary>The map is a place of its own, not a dialog over one.</summary>
    public override bool ClosesWithPlace => false;

    public override void OnEnter()
    {
        Player.mainPopModel.SavePopSign((int)MainPopId.CHALLENGE_LEVEL);
        Challenge.ChallengeIsOpen = true;
        // Only a ticket starts a challenge level, not the Play button of some offer.
        GameViewLogicData.Instance.GameCsvType = GameCSVType.MainLine;
        ChallengeReport.Follow(this, ChallengeScreen.Map);
        this.CoverHud(TopUIInfoType.BACK, TopUIInfoType.COIN, TopUIInfoType.CHALLENGETICKE).Back(OnHomeClick);
        DispatchEvent(UserEventType.TOP_ADD_SUB_UPDATE, new[] { (TopUIInfoType.COIN, 1), (TopUIInfoType.CHALLENGETICKE, 1) });
        AddEventListener(UserEventType.MAIN_PUSH_SUB_UPDATE, (_, _) => Cover(1));
        AddEventListener(UserEventType.MAIN_POP_SUB_UPDATE, (_, _) => Cover(-1));
        AddEventListener(UserEventType.GAME_STATUS, OnLevelStarts);
        // The level's icon takes these marks away as soon as it is shown.
        if (Challenge.StarChangeStageId != -1)
            starChangeNum = Challenge.GetStageStar(Challenge.StarChangeStageId) - Challenge.OldStarValue;
        CreateGameobject("ChallengeLight_Effect", EffectParent);
        CreateGameobject("ChallengeBird_Effect", EffectParent);
        InitList();
        InitRewards();
    }

    public override void OnExit()
    {
        base.OnExit();
        Challenge.ChallengeIsOpen = false;
    }

    public void EnterAnimation(Action onComplete) => this.After(EnterSeconds, () =>
    {
        sideIcons = new(this, RightLayouParent);
        ShowUIViewItemAnima(covers == 0);
        onComplete?.Invoke();
    });

    public void ExitAnimation(Action onComplete)
    {
        isPlayAnim = false;
        onComplete?.Invoke();
    }

    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            OnHomeClick();
        return true;
    }

    public void OnHelpClick() => Instance.ShowView<ChallengeHelpViewLogic>(null, ViewLayer.POP, true);

    public void OnHomeClick()
    {
        if (!isPlayAnim)
            OnCloseChallenge(0, null);
    }

    public void OnItemClickCallBack(GameCsvData _data)
    {
        if (isPlayAnim)
            return;
        if (_data.level_id - 1 > LastWon)
        {
            Log.I("当前关未解锁:" + _data.level_id + " (this level is not open yet)");
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey("challenge_tips_unlock"));
            return;
        }
        Log.I("点击挑战关卡：" + _data.level_id + " (challenge level pressed)");
        Instance.ShowView<EnterChallengeAlertViewLogic>(new EnterChallengeAlertViewData
        {
            title = $"{LocalizedLang.GetUIValueByKey("Level")} {_data.level_id}", content = LocalizedLang.GetUIValueByKey("challenge_InLevel_des"),
            btnStr = "-1", gameData = Challenge.IsStepped ? _data : null, confirmCallback = () => PayAndEnter(_data),
        }, ViewLayer.POP, true);
    }

    public abstract void OnRewardItemClick(IChallengeRewardVO _vo, Transform targetTran);

    /// <returns>Null when there is no such template.</returns>
    public GameObject CreateGameobject(string assetName, Transform _parent)
        => Load<GameObject>(assetName) is { } template ? ComponentUtil.CreateGameObject(template, _parent) : null;

    protected abstract void InitList();

    /// <summary>Shows the medals and their chests, and goes on with <see cref="FillBar"/>.</summary>
    protected abstract void InitRewards();

    /// <summary>Opens a chest where it stands, and pays it with <see cref="ChallengeChests.Claim"/>.</summary>
    protected abstract void OpenChest(IChallengeRewardVO chest);

    /// <param name="from">The medals at which the bar is empty.</param>
    /// <param name="to">Those at which it is full.</param>
    protected void FillBar(int from, int to)
    {
        int medals = Challenge.CollectStarNum, won = starChangeNum;
        starChangeNum = 0;
        CurrentStar.Value = medals.ToString(CultureInfo.InvariantCulture);
        float start = Share(medals - won), end = Share(medals);
        RewardSliderAnim.SetSliderValue(start);
        if (start >= end)
        {
            AddStarReward();
            return;
        }
        isPlayAnim = true;
        this.After(won * NextMedal + FirstMedal, () =>
        {
            ShowFilling(true);
            RewardSliderAnim.SetExtensionGo(SliderEffect, RewardSliderAnim.isVertical);
            RewardSliderAnim.PlayAnim(end, FillSeconds, () =>
            {
                ShowFilling(false);
                AddStarReward();
            });
        });

        float Share(int count) => to > from ? Math.Clamp((count - from) / (float)(to - from), 0, 1) : 0;
    }

    /// <param name="offset">From the chest to the bubble.</param>
    protected void ShowGiftPreview(IChallengeRewardVO chest, Transform at, Vector3 offset)
    {
        giftTipView ??= CreateGameobject("ChallengeGiftPreview", RewardParent).GetComponent<ChallengeGiftPreviewLogic>();
        giftTipView.SetSelfActive(true);
        giftTipView.Init(chest, this);
        giftTipView.Transform.Position = at.Position;
        giftTipView.Transform.LocalPosition += offset;
        UnSchedule(HideGiftPreview);
        Schedule(HideGiftPreview, 0, 1, BubbleSeconds);
    }

    protected virtual void ShowFilling(bool isFilling) => SliderEffect.SetActive(isFilling);

    protected void OnCloseChallenge(int tag, object data) => UILOGO2Logic.Show(resLoader ??= new(), CloseChallengeView);

    protected void CloseChallengeView()
    {
        CloseViewAin();
        GameConst.GAME_SCENE = GameSceneType.MainScene;
        ResultsFlyOut.GoHome(1);
    }

    void AddStarReward()
    {
        while (DueChest is { RewardList.Count: 0 } empty)
        {
            Log.W($"[Challenge] Chest {empty.id} holds nothing.");
            Chests.SetRewardState(empty.id);
        }
        isPlayAnim = DueChest is not null;
        if (isPlayAnim)
            OpenChest(DueChest);
        else
            Explain();
    }

    /// <summary>The map's guide comes when the player has seen what is there, and all that he has won.</summary>
    void Explain()
    {
        if (hasExplained || !IsGuided)
            return;
        hasExplained = true;
        this.HoldTouchesFor(EnterSeconds + TimeToLook.Seconds,
            () => DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, LastWon != 0 ? MedalFunction : GuideNewFunctionType.ChallengeType));
    }

    void HideGiftPreview(float dt) => giftTipView.SetSelfActive(false);

    /// <summary>Who has no ticket is offered one, and goes straight on with it.</summary>
    void PayAndEnter(GameCsvData level)
    {
        if (!TryEnter())
            Instance.ShowView<ChallengeTicketBuyViewLogic>(
                new ChallengeTicketBuyViewData { BuyCost = Challenge.coin_cost, SureCallback = () => TryEnter() }, ViewLayer.NORMAL, true);

        bool TryEnter()
        {
            // The older map may have run out under the dialog.
            if (!this.Exists())
                return true;
            if (!Challenge.TakeTicket())
                return false;
            EnterToStage(level);
            return true;
        }
    }

    void EnterToStage(GameCsvData _data)
    {
        var progress = Player.gameDataModel;
        GameViewLogicData.Instance.GameCsvType = GameCSVType.Challenge;
        progress.LoadChallengeGameVO(_data.stage);
        UILOGO2Logic.Show(resLoader ??= new(), () =>
        {
            GameViewLogicData.Instance.GameCsvType = GameCSVType.Challenge;
            progress.DoPlayStageLogic();
            CloseView(false);
        });
    }

    /// <summary>An offer has led into a level of another line, which ends at home.</summary>
    void OnLevelStarts(int tag, object isInLevel)
    {
        if (isInLevel is not true || GameViewLogicData.Instance.GameCsvType == GameCSVType.Challenge)
            return;
        GameConst.GAME_SCENE = GameSceneType.MainScene;
        CloseView(false);
    }

    void Cover(int change)
    {
        bool wasFree = covers == 0;
        covers = Math.Max(0, covers + change);
        if (wasFree != (covers == 0))
            ShowUIViewItemAnima(covers == 0);
    }

    void ShowUIViewItemAnima(bool show)
    {
        foreach (var group in NodeAnim)
        {
            group.Stop();
            group.Play(show ? "TopUIView_begin_ani" : "TopUIView_over_ani");
        }
        sideIcons?.PlayAll(show);
        if (CurrentStageIcon.Exists())
            CurrentStageIcon.ShowEffect(show);
    }
}
