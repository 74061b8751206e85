/*
 * Runs one section of the race as a chain of short visits. OnEnter picks the first unpaid gift and
 * caps the ruler there; OnFrame moves the ruler and reports the arrival; the subclass then calls
 * Pay, which claims the gift, opens its chest and closes the screen. When the chest is done,
 * Reopen shows the screen again for the next gift, until none is due. While CanClaimIndex is 0 or
 * more, the buttons and the timer can't close the screen, so the payment is the way out.
 */
using QTK;

/// <summary>A section of the weekend race on a ruler. It runs up to the first gift that is due, pays it, and comes back for the next.</summary>
public abstract class WeekendRaceViewLogic : CountedDialogLogic
{
    protected const float RulerProgressTimePre = 0.9f;
    const float ReopenSeconds = 1.2f;

    public static readonly TopUIInfoType[] TopSub = [TopUIInfoType.COIN, TopUIInfoType.MONEY];

    public Text lbContent, lbTime;

    [NotCopied] public int CurSection, passLevel_last, passLevel_now;
    /// <summary>The milestone that is being paid, or -1.</summary>
    [NotCopied] public int CanClaimIndex = -1;
    /// <summary>The wins that the ruler shows.</summary>
    [NotCopied] public float passLevel_run;

    protected List<ASectionData> sectionDataConfigList = [];

    long endTime;
    float EveryFrameStage;
    bool ProgressRuning, isGoLevel;

    protected static WeekendGoLevelModel Model => Player.weekendGoLevelModel;
    /// <summary>
    /// Needs a filled list, which OnEnter sees to before it draws. The floor of 1 keeps the ruler's
    /// divisions from dividing by zero.
    /// </summary>
    protected int Target => Math.Max(1, sectionDataConfigList[^1].stage);
    protected abstract int FirstSection { get; }
    protected abstract int RunFrames { get; }
    protected abstract IReadOnlyList<Image> Gifts { get; }

    public static void _OpenViewEvent(int viewIndex, bool isClickOpen) => AnalyticInit.Send(WeekendGoLevelModel.ReportName, new
    {
        weekendActivity_interface_open_id = viewIndex,
        weekendActivity_interface_open_way = isClickOpen ? 1 : 2,
        weekendActivity_interface_open_schedule = Model.userWeekendGoLevelVO.FristSectionPassStage + Model.userWeekendGoLevelVO.SecondSectionPassStage,
    });

    public static void _RewardEvent(int rewardId) => AnalyticInit.Send(WeekendGoLevelModel.ReportName, new { weekendActivity_reward_id = rewardId });

    /// <summary>The chest pays at once. After it a screen of the race opens, if that still has a section to show.</summary>
    public static void OpenChest(List<ItemVO> rewards, Vector3 from, string nextView, int firstSection)
    {
        var views = ViewManager.Instance;
        var chest = new TaskView_openbox_nodeData
        {
            RewardList = rewards, boxType = 1, reportTag = InfoReportSource.WeekendActivity, starItem = from, JudgeCloseShowViewCount = false,
        };
        // The caller closes its own screen as soon as the chest is open, so what follows is static
        // and hangs on Tween, not on a view.
        chest.EndCallback = () =>
        {
            // Holds touches through the pause between chest and next screen; the chest object is
            // the key for both the hold and the release.
            views.HoldTouchMask(chest);
            Tween.After(ReopenSeconds, () =>
            {
                views.ReleaseTouchMask(chest);
                Reopen(nextView, firstSection);
            });
        };
        views.ShowView<TaskView_openbox_nodeLogic>(chest, ViewManager.ViewLayer.NORMAL, false);
    }

    public override void OnEnter()
    {
        this.CoverHud(TopSub).WithoutPlus();
        var (data, race) = (DataOrNew<WeekendGoLevelView2Data>(), Model.userWeekendGoLevelVO);
        CurSection = Model.GetCurActivitySection();
        // Leaves when the race isn't on, is in a section that this screen doesn't show, or has too
        // few milestones to index.
        if (CurSection < FirstSection || race.Milestones(CurSection).Count < WeekendGoLevelModel.MilestoneCount)
        {
            this.After(0, CloseViewAin);
            return;
        }
        (sectionDataConfigList, endTime, CanClaimIndex) = (race.Milestones(CurSection), race.EndOf(CurSection), Model.GetUnClaimSectionReward(CurSection));
        // Stops at the gift that is due, even if there are more wins. With milestones 3, 6 and 10
        // and 7 wins, the first visit runs to 3, the next from 3 to 6, and the last from 6 to 7
        // with nothing to pay.
        passLevel_now = Math.Min(race.Wins(CurSection), CanClaimIndex < 0 ? Target : Math.Min(Target, sectionDataConfigList[CanClaimIndex].stage));
        // Never starts above the end of the run, so the ruler can't run backwards.
        passLevel_run = passLevel_last = Math.Min(race.Seen(CurSection), passLevel_now);
        InitView();
        DrawRuler();
        GiftUpdate(passLevel_last);
        // Gifts are claimed in order, so the count of claims is the index of the next one;
        // OnClickGift ignores it when none is left.
        if (data.ShowNextReward)
            this.After(0.5, () => OnClickGift(race.Claims(CurSection).Count));
        // A due gift whose wins were already seen has no run to wait for, so the arrival comes at
        // once.
        if (passLevel_last < passLevel_now)
            this.After(RulerProgressTimePre, StartRun);
        else
            OnArrived();
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => OnUpdateTime());
        OnUpdateTime();
        // Goes by the wins seen before this visit, so the text for a finished section waits until
        // the player comes back.
        lbContent.Value = LocalizedLang.GetUIValueByKey(passLevel_last < Target ? "WeekGoLevel_Content"
            : CurSection == WeekendGoLevelSection.Section_3 ? "WeekGoLevel_Tips2" : "WeekGoLevel_Tips1");
        Model.RecordPopSectionView(CurSection);
        // Comes after passLevel_last was read, or there would be nothing to run. It is stored
        // before the run ends, so the next visit starts from here.
        Model.RecordSectionSee(CurSection, passLevel_now);
        _OpenViewEvent(CurSection, data.isClickOpen);
    }

    protected override void OnFrame()
    {
        if (!ProgressRuning)
            return;
        // The cap makes the sum of float steps land exactly on passLevel_now, which the test below
        // relies on.
        passLevel_run = MathF.Min(passLevel_run + EveryFrameStage, passLevel_now);
        DrawRuler();
        if (passLevel_run < passLevel_now)
            return;
        // Cleared before the arrival, so that OnArrived comes once per run.
        ProgressRuning = false;
        GiftUpdate(passLevel_now);
        OnArrived();
    }

    public override void CloseCountCallBack()
    {
        // When the player goes to a level, the base handling of the closed screen is skipped.
        if (!isGoLevel)
            base.CloseCountCallBack();
    }

    public override bool OnBackPressed()
    {
        OnClickClose();
        return true;
    }

    public void OnClickClose()
    {
        // CanClaimIndex is not reset during a visit, so with a gift due this stays shut until Pay
        // closes the screen itself.
        if (CanClaimIndex < 0)
            CloseViewAin();
    }

    public void OnClickGoLevel()
    {
        if (CanClaimIndex >= 0 || isGoLevel)
            return;
        isGoLevel = true;
        MainLevel.Enter(CloseViewAin);
    }

    public void OnClickHelp()
    {
        if (CanClaimIndex < 0)
            ViewManager.Instance.ShowView<WeekendGoLeveHelpViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);
    }

    public void OnClickGift(int index)
    {
        // The bubble needs both a milestone and a picture to point at, so the shorter list sets
        // the limit.
        if (index >= Math.Min(sectionDataConfigList.Count, Gifts.Count))
            return;
        var bubble = new CosplayRewardViewData { rewardList = sectionDataConfigList[index].rewardList, autoClose = 3, pos = Gifts[index].Transform.Position };
        this.After(0.2, () => ViewManager.Instance.ShowItem<CosplayRewardViewLogic>(bubble, GameObject, this, true));
    }

    /// <summary>Shows what the player saw last time.</summary>
    protected abstract void InitView();

    protected abstract void DrawRuler();
    protected virtual void OnRunStart() { }
    protected virtual void OnArrived() { }

    /// <summary>How many milestones so many wins reach.</summary>
    protected int Reached(int wins) => sectionDataConfigList.FindLastIndex(milestone => milestone.stage <= wins) + 1;

    /// <summary>Marks the milestone as paid in the tick in which its chest opens. One without rewards is only marked.</summary>
    protected void Pay(int rewardId, string ownView, Action releaseTouches)
    {
        // The claim comes first: from here on the gift counts as paid, whatever happens to the
        // screens after it.
        var rewards = Model.ClaimGift(CurSection, CanClaimIndex);
        releaseTouches();
        if (rewards.Count > 0)
        {
            _RewardEvent(rewardId);
            // The chest flies from the gift's picture; a milestone beyond the last picture borrows
            // that one.
            OpenChest(rewards, Gifts[Math.Min(CanClaimIndex, Gifts.Count - 1)].Transform.Position, ownView, FirstSection);
            CloseViewAin();
        }
        else
            CloseViewAin(() => Reopen(ownView, FirstSection), false);
    }

    static void Reopen(string view, int firstSection)
    {
        // The section may have changed while the chest was open. If it is now too early or over
        // for this screen, the event is sent in its place.
        if (Model.GetCurActivitySection() >= firstSection)
            ViewManager.Instance.ShowView(view, new WeekendGoLevelView2Data { ShowNextReward = true }, ViewManager.ViewLayer.NORMAL, true);
        else
            EventManager.Instance.DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
    }

    /// <summary>
    /// Spreads the distance over RunFrames, so each run takes equally many frames: from 0 to 6 in
    /// 18 frames is a third of a win per frame.
    /// </summary>
    void StartRun()
    {
        (EveryFrameStage, ProgressRuning) = ((passLevel_now - passLevel_run) / RunFrames, true);
        OnRunStart();
    }

    void GiftUpdate(int count)
    {
        // Every gift up to the count gets a tick for a picture, shrunk to 0.8.
        for (int i = 0; i < Math.Min(Reached(count), Gifts.Count); i++)
            (Gifts[i].Sprite, Gifts[i].Transform.LocalScale) = (Load<Sprite>("common_duihao"), new(0.8f));
    }

    /// <summary>A gift that is on its way is paid although the day ends.</summary>
    void OnUpdateTime()
    {
        long left = endTime - TimeManager.Instance.GetTimeStamp(true);
        lbTime.Value = TimeUtils.GetTimeFormat(Math.Max(0, left));
        if (left < 0)
            OnClickClose();
    }
}
