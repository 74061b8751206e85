/*
 * Shows the standings of either race and pays out a prize that is due. OnEnter orders the field
 * and marks the pop-up flags, InitView sets the fixed parts, ShowField fills the list, and
 * EnterRows animates it and ends in GiveUserReward. The timer event leads to OnUpdateTime, which
 * runs ShowField again when the race reaches its closing day, or closes the screen. The field has
 * to be ordered before rows are filled, because they read places and climbs from it.
 */
using QTK;

/// <summary>The field of a race. On the closing day it hands over the prize.</summary>
[PrefabPath("RankingShowView")]
public sealed class RankingShowViewLogic : BaseViewLogic, IBaseViewCounter
{
    public const int FromIcon = 2, FromEasterIcon = 1;

    const float RowGap = 0.1f;
    /// <summary>The final standings are seen for so long before the prize covers them.</summary>
    const float LastLook = 1.2f;
    /// <summary>
    /// Paid takes the place of the opening state in Easter's report when a prize was handed over.
    /// </summary>
    const int BackKey = 2, Paid = 3;

    public ListView scrollView;
    public RankingItemLogic SelfRankingTopItem, SelfRankingBottomItem;
    public Text countDownTimeText, RankingTitleText;
    public Animation showViewAni;
    public GameObject noNetNode, countDownNode, RewardBtn, rankingPreNode, easterPreNode;

    [NotCopied] public RankingShowViewData Data;
    [NotCopied] public RankingTypeBaseModel rankingModel;

    /// <summary>
    /// Read from the pinned top row. The scroll arithmetic takes list rows to be just as high, with
    /// no gaps.
    /// </summary>
    float cellItemHeght;
    /// <summary>
    /// Set once by OnClickCloseBtn; it keeps a second close, a late payout and a timer refresh from
    /// running.
    /// </summary>
    bool isLeaving;
    /// <summary>The race's phase that the list shows; null without a list.</summary>
    ActivityStatus? shown;

    bool IsEaster => rankingModel is EasterPreHeatModel;
    int Rank => rankingModel.localPlayerVO.rankNum;
    RectTransform Content => scrollView.GetScrollRect().Content;

    public static void Open(RankingShowViewData data) => ViewManager.Instance.ShowView<RankingShowViewLogic>(data, ViewManager.ViewLayer.NORMAL, true);

    public override void OnEnter()
    {
        Data = DataOrNew<RankingShowViewData>();
        (rankingModel, cellItemHeght) = (Data.dataModel ?? Player.rankingModel, SelfRankingTopItem.RectTransform.Height);
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => OnUpdateTime());
        // Ordering moves each current place into lastRankNum, so a second call before the rows are
        // drawn would wipe out the climb. The copy keeps this list apart from the model's own,
        // which is sorted in place.
        List<RankingPlayerVO> field = [.. rankingModel.GetViewShowList()];
        if (Data.popType == ActivityPopType.End)
            rankingModel.SetEndHadPopStatus();
        // Whichever way the screen first pops up, the player has then seen that the race has begun.
        else if (Data.popType is ActivityPopType.Begin or ActivityPopType.Normal)
            rankingModel.SetBeginHadPopStatus();
        // A look through the icon doesn't count as a pop-up.
        if (!IsEaster && Data.state != FromIcon)
            Player.mainPopModel.SavePopSign((int)MainPopId.RANKING);
        InitView(field);
        AudioManager.Instance.PlayEffect("sound_UI_on");
        if (IsEaster)
            this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY, TopUIInfoType.COLLECTION)
                .Collecting(Player.commonEasterConversionModel.GetConversionCurrencyId()).WithoutPlus();
        else
        {
            AnalyticInit.Send("g_rank_open", new Dictionary<string, object>(rankingModel.GetRankEndAnalyticData())
            {
                ["g_open_type"] = (int)rankingModel.GetStatus(true),
            });
            this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY, TopUIInfoType.STAR).WithoutPlus();
        }
        // Has to follow InitView, which sets noNetNode.
        if (rankingModel.GetStatus(true) == ActivityStatus.PLAYING && !noNetNode.ActiveSelf)
            DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, (int)(IsEaster ? GuideNewFunctionType.EasterRanking : GuideNewFunctionType.Ranking));
    }

    public override void SetLocalization(int tag, object data)
        => RankingTitleText.Value = LocalizedLang.GetUIValueByKey(rankingModel.Title);

    public override bool OnBackPressed()
    {
        OnClickCloseBtn(BackKey);
        return true;
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    /// <param name="from">For the reports: 1 the button, 2 the back key; -1 when it goes by itself.</param>
    public void OnClickCloseBtn(int from)
    {
        if (isLeaving)
            return;
        isLeaving = true;
        if (from > 0 && IsEaster)
            AnalyticInit.Send(EasterPreHeatModel.Report, new { g_close_way = from });
        else if (from > 0)
            AnalyticInit.Send("g_rank_close", new { g_close_type = from });
        // Touches stay held while the closing clip plays; the view goes only when it ends.
        this.HoldTouches();
        this.PlayClip(showViewAni, "RankingShowView_over_ani", () => CloseView(false));
    }

    public void OnClickHelpBtn()
        => ViewManager.Instance.ShowView<RankingHelpViewLogic>(new RankingHelpViewData { dataModel = rankingModel }, ViewManager.ViewLayer.POP, true);

    /// <summary>Shows the winner's costume in the town.</summary>
    public void OnClickReward()
    {
        if (rankingModel.GetFirstSlotReward() is not { } prize)
            return;
        // The callback runs after this screen has closed, so it keeps the model itself. The level
        // race then reopens the standings if it is still open.
        var race = rankingModel;
        CloseView(false);
        AnalyticInit.Send("g_preview_open", new { g_rank_num = Rank, g_level_id = StoreReports.Level });
        ViewManager.Instance.ShowView<CosplayChoseViewLogic>(new CosplayChoose_Ranking
        {
            slotId = prize.id, previewCosplayId = prize.itemValue, isFocus = true, switchMapSource = SwitchMapSource.Ranking,
            closeCallBack = _ => race.openRankingShowView(),
        }, ViewManager.ViewLayer.NORMAL, false);
    }

    /// <summary>The player's row stays at the edge over which it has left.</summary>
    public void OnScrollListener(Vector2 position)
    {
        // The race may have ended since the last tick of its countdown.
        if (Rank < 1)
            return;
        float way = Content.AnchoredPosition.Y;
        // With rows 100 high, place 5 spans 400 to 500: it counts as above once the scroll passes
        // 401, and as below while the lower edge is short of 499. The one unit of slack absorbs
        // rounding.
        bool isAbove = way > cellItemHeght * (Rank - 1) + 1, isBelow = way + scrollView.RectTransform.Height < cellItemHeght * Rank - 1;
        SelfRankingTopItem.SetSelfActive(isAbove);
        SelfRankingBottomItem.SetSelfActive(isBelow);
        // The list's own row is hidden while a pinned copy stands in for it, so the player isn't
        // seen twice.
        RowAt(Rank - 1).Body.SetActive(!isAbove && !isBelow);
    }

    public void MoveSelfCellItemToCenter()
    {
        // Zero when all rows fit, so a short list isn't scrolled.
        float most = MathF.Max(0, Content.Height - scrollView.RectTransform.Height);
        // Places 1 to 4 show the list from its top. With rows 100 high, place 8 scrolls to 500,
        // which leaves two rows above it, unless the list ends sooner.
        Content.AnchoredPosition = Content.AnchoredPosition with { Y = Rank < 5 ? 0 : MathF.Min(most, cellItemHeght * (Rank - 3)) };
    }

    /// <summary>A bubble inside this screen with what a chest holds.</summary>
    public void PreViewReward(Vector3 at, List<ItemVO> rewards)
        => ViewManager.Instance.ShowItem<CosplayRewardViewLogic>(new CosplayRewardViewData { pos = at, rewardList = rewards, autoClose = 3 }, GameObject, this,
            true);

    /// <summary>
    /// Takes an index from 0, thus a place minus one.
    /// </summary>
    RankingItemLogic RowAt(int index) => scrollView.GetItem(index).GetComponent<RankingItemLogic>();

    void InitView(List<RankingPlayerVO> field)
    {
        rankingPreNode.SetActive(!IsEaster);
        easterPreNode.SetActive(IsEaster);
        RewardBtn.SetActive(!IsEaster && rankingModel.GetStatus(true) == ActivityStatus.PLAYING && rankingModel.GetFirstSlotReward() is not null);
        noNetNode.SetActive(rankingModel.LacksConnection);
        countDownNode.SetActive(!noNetNode.ActiveSelf);
        ShowTime();
        this.PlayClip(showViewAni, "RankingShowView_begin_ani");
        // Leaves shown null, so timer ticks only refresh the countdown, and no prize is paid from
        // here.
        if (noNetNode.ActiveSelf || field.Count == 0)
            return;
        shown = rankingModel.GetStatus(true);
        // Added here and not in ShowField, which can run a second time on the same screen.
        scrollView.GetScrollRect().ValueChanged.Add(OnScrollListener);
        ShowField(field);
    }

    void ShowField(List<RankingPlayerVO> field)
    {
        foreach (var pinned in (RankingItemLogic[])[SelfRankingTopItem, SelfRankingBottomItem])
        {
            (pinned.data, pinned.parentLogic) = (rankingModel.localPlayerVO, this);
            pinned.Init();
        }
        scrollView.UpdateList(field, this);
        // MoveSelfCellItemToCenter reads the content's height, which must already include the new
        // rows.
        Layout.RebuildNow(Content);
        bool hasClimbed = rankingModel.localPlayerVO.GetRankNumChange() > 0;
        if (hasClimbed)
            MoveSelfCellItemToCenter();
        // The argument is unused; the call sets the pinned rows for the starting position without
        // waiting for a scroll.
        OnScrollListener(default);
        EnterRows(hasClimbed);
    }

    void EnterRows(bool hasClimbed)
    {
        bool isReward = rankingModel.IsRewardDue;
        var seen = scrollView.getScreenFirstAndLastIndex();
        var release = this.HoldTouches();
        // Only rows on screen are animated, each 0.1 seconds after the one above. On the closing
        // day the flag keeps chests from hopping.
        for (int i = seen[0]; i <= seen[1]; i++)
            RowAt(i).PlayItemAnimation(isReward || rankingModel.IsSettled, RowGap * (i - seen[0]));
        // Seven visible rows take 0.7 seconds. A climb adds 0.6, and a prize that is due another
        // 1.2, so it comes at 2.5.
        float seconds = RowGap * (seen[1] - seen[0] + 1);
        if (hasClimbed)
            seconds = _moveSelfItemUpAct(seconds, seen[1]);
        this.After(isReward ? seconds + LastLook : seconds, () =>
        {
            // The screen may have begun to close during the wait; then nothing is paid here.
            if (isLeaving)
                return;
            release();
            bool hasPaid = GiveUserReward();
            if (IsEaster)
                EasterPreHeatModel.OpenEasterPreheatViewEventDot(hasPaid ? Paid : Data.state);
        });
    }

    /// <summary>The player's row enters at its old place and rises past those who were overtaken.</summary>
    /// <returns>When it has landed.</returns>
    float _moveSelfItemUpAct(float start, int lastSeen)
    {
        const float Rise = 0.6f;
        // Indexes from 0. A climb from place 7 to 3 gives own 2 and from 6; if the last visible
        // index is 5, the row starts there instead, as rows further down aren't animated.
        int own = Rank - 1, from = Math.Min(rankingModel.localPlayerVO.lastRankNum - 1, lastSeen);
        // Keeps automatic layout from putting the rows back while they are moved by hand.
        scrollView._content.Enabled = Content.GetComponent<SizeFitter>().Enabled = false;
        for (int i = own; i <= from; i++)
        {
            var row = RowAt(i).Transform;
            float home = row.LocalPosition.Y;
            // Recreates the old order before the move: from index 6 to 2 the player's row starts
            // four rows lower, and each overtaken row one row higher. All then glide to the home
            // position read beforehand.
            row.LocalPosition += new Vector3(0, cellItemHeght * (i == own ? own - from : 1), 0);
            row.LocalMoveYTo(home, Rise).SetDelay(start).SetEase(Ease.InOutSine);
        }
        var climber = RowAt(own).Transform;
        // The last sibling is drawn on top, so the climber passes over the others.
        climber.SiblingIndex = int.MaxValue;
        // Two loops of half the rise: the row grows and shrinks back just as it lands.
        climber.ScaleTo(1.05f, Rise / 2).SetDelay(start).SetLoops(2, Loop.Yoyo);
        return start + Rise;
    }

    bool GiveUserReward()
    {
        // Also false once hadGetReward is set, so a second run pays nothing.
        if (!rankingModel.IsRewardDue)
            return false;
        var rewards = rankingModel.GetRewardList(Rank);
        // From here on the race counts as settled: further wins add no points, and clearing the
        // race sends no prize by mail.
        rankingModel.rankingModelData.hadGetReward = true;
        rankingModel.SetEndHadPopStatus();
        ViewManager.Instance.ShowView<TaskView_openbox_nodeLogic>(new TaskView_openbox_nodeData
        {
            RewardList = rewards, textType = 1, animType = 1, isExtendReward = true, boxType = Math.Min(Rank, 4) + 2, reportTag = InfoReportSource.Ranking,
        }, ViewManager.ViewLayer.POP, false);
        // A negative value closes without a close report.
        OnClickCloseBtn(-1);
        if (IsEaster)
            AnalyticInit.Send(EasterPreHeatModel.Report, new { g_reward_star_num = rankingModel.GetLocalPlayerScore(), g_reward_rank_num = Rank });
        else
            AnalyticInit.Send("g_rank_reward", new { g_reward = Json.Write(rewards) });
        return true;
    }

    /// <summary>
    /// A race that ends under the player's eyes brings its last standings, and the prize with them. Who reads the help finishes it first. When its
    /// closing day is over too, there is nothing left to show.
    /// </summary>
    void OnUpdateTime()
    {
        ShowTime();
        // Nothing happens without a list, while leaving, under the open help screen, or in an
        // unchanged phase. As shown keeps its old value meanwhile, the change is picked up on the
        // first tick after the help closes.
        if (shown is not { } before || isLeaving || GameObject.FindComponent<RankingHelpViewLogic>() is not null
            || rankingModel.GetStatus(true) is var now && now == before)
            return;
        // Stored before acting, so the next tick doesn't handle the same change again.
        shown = now;
        if (now == ActivityStatus.SHOW)
            ShowField([.. rankingModel.GetViewShowList()]);
        else
            OnClickCloseBtn(-1);
    }

    void ShowTime() => countDownTimeText.Value = rankingModel.GetCountDownShow(rankingModel.IsRewardDue);
}
