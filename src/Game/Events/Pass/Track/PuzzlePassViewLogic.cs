/*
 * Shows the track as a list, with a slot below it for the next big reward out of sight. OnEnter
 * fills both from the model and sets the bar to the piece count last seen. Once the entrance
 * animation is over the bar runs on, and a filled bar calls back through Climbed to refresh
 * buttons and cells. The timer event watches for the season's end and closes the view. The other
 * skins derive from this class and replace only the dialog that sells the permit.
 */
using QTK;

/// <summary>The season's track. Opening it turns the collected pieces into levels.</summary>
[PrefabPath("PuzzlePassView")]
public class PuzzlePassViewLogic : CountedDialogLogic
{
    const int CellHeight = 130, Week = 7 * 86400;

    static readonly Color Soon = new(1, 0.55f, 0.45f, 1);

    public Text TitleText, countDownTimeText;
    public AniButton GetPassBtn;
    /// <summary>What looks like a button, and the plain heading that takes its place once the pass is golden.</summary>
    public GameObject OfferPlate, GoldenPassText;
    public GameObject BuyOneLevelBtn, BuyAllLevelBtn;
    public BaseTableView TableView;
    public PuzzlePassProgress progressNode;
    public PuzzlePassItemLogic BigRewardItemLogic;
    public Animation goldenPassIconAnim, BigRewardNode;
    public Transform propEndPosNode;

    [NotCopied] public PuzzlePassViewData Data;

    /// <summary>
    /// 0 until the slot has shown a reward; that first one is set without the change animation.
    /// </summary>
    int lastTimeBigRewardLevel;
    Tween bigRewardChange;

    static PuzzlePassModel Pass => Player.puzzlePassModel;

    public override void OnEnter()
    {
        Data = DataOrNew<PuzzlePassViewData>();
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => UpdateCountTimeShow());
        BigRewardItemLogic.OpenView(BigRewardNode.GameObject, this);
        _initTableView();
        progressNode.ShowLastSeen();
        progressNode.Climbed += OnClimbed;
        _updateGetPassShow();
        _userFullLevelShow();
        propEndPosNode.SetSelfActive(MainLevel.IsLeft);
        ShowTime(Pass.GetCountDownTime());
        // The scroll listener is attached after the list's first scrolling, so the slot has to be
        // filled by hand here.
        OnScrollListener(default);
        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY).WithoutPlus();
        if (Pass.Skin == 2)
            Pass.PuzzlePassEventDot(("g_pp_open", Data.openType), ("g_pp_exp", Pass.GetPuzzlePassCollectItemNum()));
        else
            Pass.PuzzlePassEventDot(("g_pp_open", Data.openType));
    }

    public override void SetLocalization(int tag, object data) => TitleText.Value = Pass.SkinText("Name");

    public override void EnterAnimation(Action onComplete) => base.EnterAnimation(() =>
    {
        onComplete?.Invoke();
        // Runs the bar for new pieces, but also when the count is the one last seen and yet pays
        // for a level. At the top there is nothing to run to.
        if (!Pass.JudgeIsMaxLevel() && (Pass.userPuzzlePassDataVO.lastTimeCollectItemNum != Pass.GetPuzzlePassCollectItemNum() || Pass.JedgeCanUpgrade()))
            _upgradeAniLogic(false);
        _autoPopHelpView();
    });

    public override void OnExit()
    {
        base.OnExit();
        DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_PuzzlePassBtn);
        Pass.PuzzlePassEventDot(("g_pp_close", Data.openType));
    }

    public void OnClickCloseBtn() => CloseViewAin();
    public void OnClickHelpBtn() => Pop<PuzzlePassHelpViewLogic>(new PuzzlePassHelpViewData { puzzlePassID = Pass.Skin });
    public virtual void OnClickBuyPermitBtn() => SellPermit<PuzzlePassBuyPermitViewLogic>();
    public void OnClickCurLevelBtn() => TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.PuzzlePass_ExpTips));

    /// <param name="oneOrAll">1 for one level, anything else for all.</param>
    public void OnClickBuyLevelBtn(int oneOrAll)
        => Pop<PuzzlePassBuyLevelViewLogic>(new PuzzlePassBuyLevelViewData { puzzlePassViewLogic = this, oneOrAllLevel = oneOrAll });

    public void OnClickEnterLevelBtn() => MainLevel.Enter(CloseViewAin);

    /// <summary>The slot below the list shows the next big reward beyond what is in sight.</summary>
    public void OnScrollListener(Vector2 position)
    {
        // Number of the lowest row in sight, one cut off included: a height of 650 and an offset
        // of 260 give 7, so the search starts above level 7.
        int bottom = (int)MathF.Ceiling((TableView.RectTransform.Height + TableView.getContentOffset().Y) / CellHeight);
        if (Pass.GetNextBigRewardVO(Math.Max(0, bottom)) is not { } big || big.level == lastTimeBigRewardLevel)
            return;
        var row = new PuzzlePassTableData { puzzlePassVO = big, isLastOne = true, isBigRewardShow = true };
        bigRewardChange?.Kill();
        if (lastTimeBigRewardLevel == 0)
            BigRewardItemLogic.UpdateView(row);
        else
            bigRewardChange = this.PlayClip(BigRewardNode, "PuzzlePassItemHide_ani", () =>
            {
                BigRewardItemLogic.UpdateView(row);
                this.PlayClip(BigRewardNode, "PuzzlePassItemShow_ani");
            });
        // Stored at once and not when the animation ends, so further scrolling with the same
        // result does not restart it.
        lastTimeBigRewardLevel = big.level;
    }

    public void BuyPermitCompleteUpdateShow()
    {
        _updateGetPassShow();
        // What was bought waits on the steps behind the player, which may be out of sight.
        TableView.scrollToCellByIndex(Pass.GetPuzzlePassVOList().FindLastIndex(row => Pass.CanClaim(row, true)), default);
        TableView._onScrollMove();
        OnScrollListener(default);
        // Golden rewards of reached levels have become ready, so the cells have to ask the model
        // again.
        DispatchEvent(UserEventType.UPDATE_PUZZLE_PASS_ITEM_SHOW, PuzzlePassItemLogic.Whole);
    }

    /// <param name="canUpgrade">A level was bought.</param>
    public void _upgradeAniLogic(bool canUpgrade) => progressNode.Run(canUpgrade, this.HoldTouches());

    public void _userFullLevelShow()
    {
        BuyOneLevelBtn.SetActive(!Pass.JudgeIsMaxLevel());
        BuyAllLevelBtn.SetActive(!Pass.JudgeIsMaxLevel());
    }

    /// <summary>
    /// The type parameter lets a skin name its own dialog; the data hands that dialog this view.
    /// </summary>
    protected void SellPermit<T>() where T : PuzzlePassBuyPermitViewLogic => Pop<T>(new PuzzlePassBuyPermitViewData { puzzlePassViewLogic = this });

    static void Pop<T>(object data) where T : BaseViewLogic => ViewManager.Instance.ShowView<T>(data, ViewManager.ViewLayer.POP, true);

    /// <summary>The last level stands only in the slot below the list.</summary>
    void _initTableView()
    {
        // With 30 rows the list holds levels 1 to 29, and 29 is marked as the last one so that no
        // line leads on from it.
        var rows = Pass.GetPuzzlePassVOList();
        TableView.openViewLogic(this);
        TableView.addItemType(typeof(PuzzlePassItemLogic));
        TableView.reloadData([.. rows.SkipLast(1).Select(row => new PuzzlePassTableData
        {
            type = typeof(PuzzlePassItemLogic), size = new(533, CellHeight), puzzlePassVO = row, isLastOne = row.level == rows.Count - 1,
        })], true);
        // The level used as an index points at the next step: at level 12, index 12 is level 13.
        // The minimum keeps it inside the shortened list, at most 28 for 30 rows.
        TableView.scrollToCellByIndex(Math.Min(rows.Count - 2, Pass.GetUserCurPuzzlePassLevel()), default);
        TableView._onScrollMove();
        TableView.GetComponent<ScrollView>().ValueChanged.Add(OnScrollListener);
    }

    void OnClimbed()
    {
        _userFullLevelShow();
        DispatchEvent(UserEventType.UPDATE_PUZZLE_PASS_ITEM_SHOW, PuzzlePassItemLogic.Whole);
    }

    void _updateGetPassShow()
    {
        bool hasPermit = Pass.JudgeIsGetPuzzlePassPermit();
        // Most of what it brings lies beyond the last level.
        GetPassBtn.SetSelfActive(hasPermit || MainLevel.IsLeft);
        GetPassBtn.Interactable = !hasPermit;
        OfferPlate.SetActive(!hasPermit);
        GoldenPassText.SetActive(hasPermit);
        this.PlayClip(goldenPassIconAnim, hasPermit ? "GoldenPassIcon_idle2_ani" : "GoldenPassIcon_idle1_ani");
    }

    /// <summary>When the season ends under the player's eyes, the rest has gone by mail.</summary>
    void UpdateCountTimeShow()
    {
        // Asking for the time also closes an expired season, so the mail may go out during this
        // very call.
        long seconds = Pass.GetCountDownTime();
        ShowTime(seconds);
        // While the view is hidden or animating it stays open, and a later timer event tries
        // again.
        if (seconds < 1 && !isHide && !isPlayAnimation)
            CloseViewAin();
    }

    void ShowTime(long seconds)
    {
        countDownTimeText.Value = TimeManager.Instance.GetTimeFormatString2(seconds);
        if (seconds < Week)
            countDownTimeText.Color = Soon;
    }

    void _autoPopHelpView()
    {
        if (Pass.userPuzzlePassDataVO.isHadJudgePuzlePassView)
            return;
        OnClickHelpBtn();
        // Saved so that the help opens by itself only once; the model carries the flag into later
        // seasons and, with it set, no longer asks for the pop-up.
        Pass.userPuzzlePassDataVO.isHadJudgePuzlePassView = true;
        Pass.SaveUserData();
    }
}
