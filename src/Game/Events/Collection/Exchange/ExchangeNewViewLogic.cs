/*
 * Runs the market's screen. OnEnter reads the state it was opened with, builds the page and then
 * listens: the timer refreshes the countdown or closes the view, and ExchangeUpdateView rebuilds
 * the page. BuildPage goes by what is owned: it shows the road until the box is owned, hands the
 * box over once the looks before it are all owned, and afterwards fills the stall. The view is
 * left through Close, or through LeaveForTown when the player goes to see looks in town; both send
 * the closing report.
 */
using Newtonsoft.Json.Linq;
using QTK;
using static CustomEvent.EventTypeVal;

/// <summary>The leaf market: a road of looks with a box at its end, and once they are all owned a stall of items.</summary>
[PrefabPath("ExchangeNewView")]
public sealed class ExchangeNewViewLogic : CountedDialogLogic
{
    public const int OpenReport = 0, CloseReport = 1, LevelReport = 2;
    /// <summary>
    /// Sent as g_close_type. When the event runs out, OnUpdateTime goes through OnClickClose, so
    /// that reports 2 as well.
    /// </summary>
    const int LeftForTown = 1, ClosedByButton = 2, ClosedForLevel = 3;
    /// <summary>How much of the road shows below the next look.</summary>
    const float ScrollMargin = 200;
    const float FlightSeconds = 1.2f;

    public static readonly TopUIInfoType[] TopSub = [TopUIInfoType.COIN, TopUIInfoType.MONEY, TopUIInfoType.COLLECTION];

    public RectTransform ScrollView, ScrollContent;
    public GameObject CosplayNode, ItemNode, ProgressNode;
    public Slider ProgressSlider;
    public Text ProgressText, countDownTimeText;
    public Transform GiftIcon;
    public AniButton LookBtn, GoBtn;
    /// <summary>In place of the way to a level, when none has leaves any more.</summary>
    public Text LastLeaves;
    public List<ExchangeItemNewViewLogic> ItemLogicArr = [];

    [NotCopied] public ExchangeNewViewData Data;
    /// <summary>
    /// True while the stall shows, false for the road; the reports send it as page 2 or 1.
    /// </summary>
    [NotCopied] public bool mIsTypeItemUI;
    [NotCopied] public ExchangeCosplayRoadViewLogic mRoadLogic;

    List<ExchangeRewardData> mCosplayList = [];
    /// <summary>A copy of home's Play button, for props to fly into.</summary>
    GameObject playGame;
    /// <summary>
    /// isLeaving is set by Close and not cleared again, so of the button, the timer and the level
    /// only the first one reports and closes.
    /// </summary>
    bool mIsGuide, isLeaving;

    static ExchangeModel Model => Player.exchangeModel;

    public static void Show(int state)
        => ViewManager.Instance.ShowView<ExchangeNewViewLogic>(new ExchangeNewViewData { state = state }, ViewManager.ViewLayer.NORMAL, true);

    /// <param name="closeType">How it was closed or left for a level; for an opening, its page.</param>
    /// <param name="value1">For an opening, the view's state.</param>
    public static void EventDotMethod(int dotType, int closeType, int value1, int value2)
    {
        // A level report carries only the page in closeType and returns before the item counts are
        // gathered.
        if (dotType == LevelReport)
        {
            AnalyticInit.Send("g_exchange_enter_level", new { g_enter_level = closeType });
            return;
        }
        var report = dotType == OpenReport
            ? new JObject { ["g_level_id"] = StoreReports.Level, ["g_task_id"] = StoreReports.ReceivedTask }
            : new JObject { ["g_close_type"] = closeType };
        (report["g_leafs_num"], report["g_diamonds_num"], report["g_coin_nuim"]) = (Model.Tokens, StoreReports.Diamonds, StoreReports.Coins);
        (report["g_tip_num"], report["g_flash_num"], report["g_finger_num"]) = (Count(EItemID.Hint), Count(EItemID.Lightning), Count(EItemID.Finger));
        if (dotType == OpenReport)
            report["g_opne_id"] = closeType;
        // State 2 is sent as open type 1, states 0 and 1 as type 2, and state 3 sends no open
        // type.
        if (dotType == OpenReport && value1 != ExchangeNewViewData.Reopened)
            report["g_open_type"] = value1 == ExchangeNewViewData.FromIcon ? 1 : 2;
        AnalyticInit.Send(dotType == OpenReport ? "g_exchange_open" : "g_exchange_close", report);

        static int Count(EItemID item) => Player.itemDataModel.GetItemNum((int)item);
    }

    public override void OnEnter()
    {
        Player.mainPopModel.SavePopSign((int)MainPopId.EXCHANGE);
        MainPopManager.Instance.Turns.Forget(HomeTurn.Market);
        Data = DataOrNew<ExchangeNewViewData>();
        BuildPage();
        if (Model.CheckRedPoint() && Model.CheckPassStage())
            Model.SetPassStageNum(true);
        ShowTime();
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => OnUpdateTime());
        AddEventListener(CloseTaskView, (_, _) => Close(ClosedForLevel));
        AddEventListener(ExchangeUpdateView, (_, _) => BuildPage());
        AddEventListener(ExchangePreviewCloseMainActivity, (_, _) => LeaveForTown());
        this.CoverHud(TopSub).Collecting(Model.modelData.itemId).WithoutPlus();
        // BuildPage has set mIsGuide by now. The guide starts last, when the page and its
        // listeners are in place.
        if (mIsGuide)
            DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, (int)GuideNewFunctionType.NewExchange);
    }

    public override bool OnBackPressed()
    {
        OnClickClose();
        return true;
    }

    public void OnClickClose() => Close(ClosedByButton);
    public void OnClickHelp() => ViewManager.Instance.ShowView<ExchangeHelpViewLogic>(null, ViewManager.ViewLayer.POP, true);

    public void OnClickGift()
    {
        // The last row is the box. The list stays empty if the view has only shown the stall, and
        // then the click does nothing.
        if (mCosplayList is [.., var box])
            ShowBox(box, true);
    }

    public void OnClickLook()
    {
        // ToDictionary throws on a repeated key, so only the first row of each slot is kept: of
        // two costumes for slot 5, the first is previewed.
        var looks = Model.GetGroup(true).DistinctBy(row => row.itemId).ToDictionary(row => row.itemId, row => row.num);
        if (looks.Count == 0 || isLeaving)
            return;
        LeaveForTown();
        TownSlotManager.Instance.PreviewAllExchangeSlot(looks, CosplayChooseType.IsExchange);
    }

    public void OnClickGo()
    {
        if (isLeaving)
            return;
        EventDotMethod(LevelReport, mIsTypeItemUI ? 2 : 1, 0, 0);
        MainLevel.Enter(OnClickClose);
    }

    /// <summary>Play comes into sight for as long as a prop flies to it.</summary>
    public void ShowPlayButton()
    {
        if (GameObject.FindComponent<MainUIViewLogic>() is not { } home)
            return;
        var group = home.PlayGameBtnAni.Transform.Parent.Parent;
        // The copy is made for the first flight and reused later. Its AniButton is destroyed, so
        // the copy is only a target for props and not a second way to play.
        if (!playGame.Exists())
        {
            playGame = Instantiate(group.GameObject, Transform);
            playGame.Transform.Position = group.Position;
            Destroy(playGame.GetComponentInChildren<AniButton>(true));
        }
        // Touches stay held until the closing clip calls back, 1.2 seconds plus that clip's length
        // later.
        var release = this.HoldTouches();
        ShowHomesButton(true);
        var clips = playGame.GetComponentInChildren<Animation>();
        this.PlayClip(clips, "TopUIView_begin_ani");
        this.After(FlightSeconds, () => this.PlayClip(clips, "TopUIView_over_ani", () =>
        {
            ShowHomesButton(false);
            release();
        }));
    }

    /// <summary>It stands where the market has buttons of its own.</summary>
    void ShowHomesButton(bool isShown)
    {
        playGame.SetActive(isShown);
        // Only the opacity changes here. Which of GoBtn and LastLeaves is active remains up to
        // ShowTime, which may run during a flight.
        foreach (var own in (Component[])[LookBtn, GoBtn, LastLeaves])
            own.GameObject.GetOrAdd<CanvasGroup>().FadeTo(isShown ? 0 : 1, 0.15);
    }

    static void ShowBox(ExchangeRewardData box, bool isPreview) => ViewManager.Instance.ShowView<ExchangeNewBoxPreviewViewLogic>(
        new ExchangeNewBoxPreviewViewData { isPreview = isPreview, rewardData = box }, ViewManager.ViewLayer.NORMAL, true);

    void BuildPage()
    {
        // The last row is the box and those before it are the looks on sale. An empty road has no
        // box to match, so the page stays as it was.
        if (Model.GetRoad() is not [.. var sold, var box] road)
            return;
        int owned = sold.Count(row => row.IsOwned);
        // Both are read before GiveBox and not again. With 9 of 9 looks owned and the box locked,
        // this pass gives the box and still shows the road at 9/9; a later pass finds the box
        // owned and shows the stall.
        bool allOwned = owned == sold.Count, lastLocked = !box.IsOwned;
        mIsGuide = lastLocked && !allOwned && Model.CheckRedPoint() && !GuideManager.Instance.mGuideModel.IsFinish("Guide_5_015");
        if (lastLocked && allOwned)
            GiveBox(box);
        mIsTypeItemUI = allOwned && !lastLocked;
        CosplayNode.SetActive(!mIsTypeItemUI);
        ItemNode.SetActive(mIsTypeItemUI);
        ProgressNode.SetActive(lastLocked);
        EventDotMethod(OpenReport, mIsTypeItemUI ? 2 : 1, Data.state, 0);
        if (mIsTypeItemUI)
        {
            var items = Model.GetGroup(false);
            // The number of slots is fixed by ItemLogicArr. Slots past the last item are filled
            // with the default, and items past the last slot are not shown.
            for (int i = 0; i < ItemLogicArr.Count; i++)
                ItemLogicArr[i].Fill(items.ElementAtOrDefault(i), this);
            return;
        }
        mCosplayList = road;
        // The road view is created once; later passes only refill it.
        if (!mRoadLogic.Exists())
            mRoadLogic = ViewManager.Instance.ShowItem<ExchangeCosplayRoadViewLogic>(null, ScrollContent.GameObject, this)
                .GetComponent<ExchangeCosplayRoadViewLogic>();
        mRoadLogic.Transform.LocalPosition = Vector3.Zero;
        mRoadLogic.Fill(road, mIsGuide);
        // The check for zero keeps 0 / 0 from giving the slider NaN.
        ProgressSlider.Value = sold.Count == 0 ? 0 : owned / (float)sold.Count;
        ProgressText.Value = $"{owned}/{sold.Count}";
        float farthest = MathF.Max(0, ScrollContent.Height - ScrollView.Height);
        // Puts the next look 200 above the lower edge, within the scroll range. At depth 1500 in a
        // view 1000 high that is 700, cut to 500 if the content is 1500 high; at depth 600 it is
        // -200, so 0. The Max above matters because Clamp throws when its upper bound is below the
        // lower one.
        ScrollContent.AnchoredPosition = new(0, Math.Clamp(mRoadLogic.DepthOf(owned) - ScrollView.Height + ScrollMargin, 0, farthest));
    }

    /// <summary>It is the player's at once; the rest is show.</summary>
    void GiveBox(ExchangeRewardData box)
    {
        Player.cosplayDataModel.Give(box.itemId, box.num);
        var release = this.HoldTouches();
        // The joined delegate runs in order: touches are released first, then the won box is
        // shown, so the new dialog can be used.
        var opening = new ExchangeNewView_openbox_nodeData { starItem = GiftIcon, openCallBack = release + (() => ShowBox(box, false)) };
        this.After(0.5, () =>
        {
            // If the opening cannot be shown, nothing else would call back: touches would stay
            // held and the won box would not appear.
            if (ViewManager.Instance.ShowView<ExchangeNewView_openbox_nodeLogic>(opening, ViewManager.ViewLayer.NORMAL, true) is null)
                opening.openCallBack();
        });
    }

    /// <summary>Nothing is sold any more once the market has gone. Leaves that are left wait for the next one.</summary>
    void OnUpdateTime()
    {
        // Further ticks while the view closes do no harm, since Close returns once isLeaving is
        // set.
        if (Model.GetStatus(true) is ActivityStatus.NONE or ActivityStatus.END)
            OnClickClose();
        else
            ShowTime();
    }

    void ShowTime()
    {
        countDownTimeText.Value = Model.GetCountDownShow(Model.CheckRedPoint());
        // The way to a level and the text that replaces it swap with HasHunt, checked again at
        // each tick.
        GoBtn.SetSelfActive(Model.HasHunt);
        LastLeaves.SetSelfActive(!Model.HasHunt);
    }

    void Close(int closeType)
    {
        if (isLeaving)
            return;
        isLeaving = true;
        EventDotMethod(CloseReport, closeType, 0, 0);
        CloseViewAin();
    }

    void LeaveForTown()
    {
        EventDotMethod(CloseReport, LeftForTown, 0, 0);
        CloseView(false);
    }
}
