/*
 * Shows the prosperity levels as a scrolling list with a progress bar, and turns points into
 * levels while the screen is up. A purchase is paid and saved at once by ProsperityLevelManager;
 * the bought levels then wait in upgradeProsVOList, and the animations only reveal them, lowest
 * first. On entry _upgradeAnim empties that queue by timed steps, while points that land later
 * empty it through _sliderChangeValueAct, one filled bar for each level. Both paths take levels
 * off through Announce and lead to the guide check. OnExit then unlocks staff places and town
 * areas.
 */
using QTK;
using static TopUIInfoType;

/// <summary>The ladder of prosperity levels. Opening it buys every level within reach; closing it opens what those levels unlock.</summary>
[PrefabPath("ProsperityLevelInfoView")]
public sealed class ProsperityLevelInfoViewLogic : BaseViewLogic, IBaseViewAnimation, IBaseViewCounter
{
    const float RowWidth = 528, RowHeight = 165;
    /// <summary>
    /// A level's turn outlasts the scroll to it by 0.07 seconds, so in _upgradeAnim one scroll can
    /// end before the next begins.
    /// </summary>
    const float SecondsPerLevel = 2.07f, ScrollSeconds = 2;
    const int LastGuidedLevel = 4;

    public static readonly TopUIInfoType[] TopSub = [BACK, COIN, MONEY];

    public CanvasGroup GrayBg;
    public BaseTableView tableView;
    public RectTransform tableViewContent;
    public ProsperityProgressPanel ProgressBgNode;

    [NotCopied] public ProsperityLevelInfoViewData Data;
    /// <summary>Levels that are bought and not yet shown to be, the lowest first.</summary>
    [NotCopied] public List<IProsperityVO> upgradeProsVOList = [];
    /// <summary>
    /// Set by BuyLevels and read in OnExit, where only a purchase makes the town look for areas to
    /// open.
    /// </summary>
    [NotCopied] public bool isHadUpgrade;
    /// <summary>The list is still on its way to the player's level, and need not draw the rows that it passes.</summary>
    [NotCopied] public bool itemCellReloadData = true;

    /// <summary>
    /// The highest level comes first; WayTo and Cascade count on this order.
    /// </summary>
    List<TableData> rows = [];
    /// <summary>
    /// Not null while a scroll runs, which ProsperityRewardGuide reads to know whether it must
    /// wait.
    /// </summary>
    Tween autoMove;

    static ProsperityLevelManager Prosperity => ProsperityLevelManager.Instance;
    List<ProsperityLevelInfoItemLogic> Cells => tableView.getTableCellList<ProsperityLevelInfoItemLogic>();

    public override void OnEnter()
    {
        Data = DataOrNew<ProsperityLevelInfoViewData>();
        // The manager finds this screen through the object, and opens no second one while it
        // exists.
        Prosperity.prosLevelInfoView = GameObject;
        AddEventListener(UserEventType.GUIDE_EXECUTE_FUNCTION, GuideExecuteFunction);
        ProsperityReports.Opened(Data.openStatus != OpenStatus.Closed);
        this.CoverHud(TopSub).Back(OnClickClose).WithoutPlus();
        // Every time: the server may have replaced the claims meanwhile.
        Prosperity.UpdateItemRewardGetStatus();
        // Must follow the claim update, because building the list reads isGotReward to settle
        // levels whose costumes are already owned. Must also precede BuyLevels: the rows keep the
        // old level and so stay locked until Announce raises it.
        _updateTableViewList();
        if (Data.openStatus != OpenStatus.Closed)
            BuyLevels();
        ProgressBgNode.Show(this, Data.openStatus, upgradeProsVOList.FirstOrDefault());
        // HasPrize is asked after the purchase, so prizes of levels bought a moment ago count too.
        _itemCellEnterAct(Data.openStatus == OpenStatus.Opened && !Prosperity.HasPrize);
    }

    public void EnterAnimation(Action onComplete)
    {
        GrayBg.Alpha = 0;
        GrayBg.FadeTo(1, 0.6).OnComplete(() => onComplete?.Invoke());
        ProgressBgNode.ComeIn();
    }

    /// <summary>Back from trying on a costume.</summary>
    public void ReopenViewAni()
    {
        // Opened keeps the entrance from unwrapping the bar a second time. Nothing is bought here,
        // but levels still in the queue are announced.
        Data.openStatus = OpenStatus.Opened;
        ProgressBgNode.Show(this, Data.openStatus, upgradeProsVOList.FirstOrDefault());
        EnterAnimation(null);
        _itemCellEnterAct(false);
    }

    public void OnClickHelpBtn() => ViewManager.Instance.ShowView<ProsperityHelpViewLogic>(null, ViewManager.ViewLayer.POP, true);
    public void OnClickClose() => CloseViewAin();

    /// <summary>Lets a claimed costume's points, which the player has already, fly into the bar.</summary>
    public void FlyProsperityIconAct(Transform from, int points, Action callback)
    {
        if (points < 1)
        {
            callback();
            return;
        }
        // Touches stay held until the points land; only then are levels bought. The list is not
        // scrolled, so the player stays at the row just claimed.
        var release = this.HoldTouches();
        Player.itemDataModel.OpenRewardView(new() { id = (int)EItemID.ProsperousNums, num = points }, () =>
        {
            release();
            _progressUnlockAct(callback, false);
        }, from, ProgressBgNode.prosperityIcon, RewardType.Prosperity, 1);
    }

    public void GuideExecuteFunction(int tag, object tempData)
    {
        // A boxed enum does not match the int pattern, so both forms need their own case. Anything
        // else becomes the default value.
        var function = tempData switch { ExecuteFunctionType named => named, int number => (ExecuteFunctionType)number, _ => default };
        if (function == ExecuteFunctionType.Function_Prosperity_ProsperityReward)
        {
            // Rows begin at level 2, so level 1 gives a way past the end, which WayTo cuts to the
            // bottom of the list.
            ScrollTo(1);
            this.HoldTouchesFor(1, _addProsperityUnlockView);
        }
        else if (function == ExecuteFunctionType.Function_Prosperity_scroll && rows.Find(static row => row.isFirstCosplayReward) is { } first)
            ScrollTo(first.data.ID - 1, 1);
    }

    public void ExitAnimation(Action onComplete)
    {
        GrayBg.FadeTo(0, 0.5).SetDelay(0.5);
        ProgressBgNode.GoOut();
        AudioManager.Instance.PlayEffect("sound_fanrongdu_chuangkou_off");
        Cascade(static (cell, delay) => cell.ExitAnimation(delay), onComplete);
    }

    public override void OnExit()
    {
        ProsperityReports.Closed();
        if (!Prosperity.JudgeProsperitySysIsOpen() || Prosperity.GetCurProsperityLevel() == 0)
            return;
        var staff = Player.npcEmployModel;
        // Counted before the unlock, since only the growth of the dictionary tells whether a place
        // was added.
        int places = staff.userNPCEmployVO.NpcSlotStatusVODic.Count;
        staff.JudgeUnlockNpcSlot_Properity(false);
        bool isHiring = staff.userNPCEmployVO.NpcSlotStatusVODic.Count > places && !GuideManager.Instance.IsPlayGuide();
        if (isHiring)
        {
            // Home comes back first.
            TimeToLook.Begin();
            MainPopManager.Instance.Turns.Ask(HomeTurn.Staff, () => staff.ShowNpcEmployNpcSlotView(false));
        }
        // The town check runs only after a purchase, and what it returns lengthens the wait before
        // the mask is released.
        float wait = 0.1f + (isHadUpgrade ? TownMapCtrl.Instance.CheckAreaIsNeedOpen(AreaUnLockType.ProsperityLevel) : 0);
        var unlocking = new object();
        ViewManager.Instance.HoldTouchMask(unlocking);
        Tween.After(wait, () =>
        {
            ViewManager.Instance.ReleaseTouchMask(unlocking);
            // The guide is asked again because one may have begun during the wait. When hiring has
            // asked for its turn, the closing event is not sent from here.
            if (!isHiring && !GuideManager.Instance.IsPlayGuide())
                EventManager.Instance.DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
        });
    }

    /// <summary>The next pop-up waits until the town has shown what is new.</summary>
    public void CloseCountCallBack() { }

    void BuyLevels()
    {
        // When this returns, the points are spent and the level is saved, so closing the screen
        // early loses only the animation. New levels go behind those still waiting, which keeps
        // the queue in rising order.
        var bought = Prosperity.BuyReachableLevels();
        if (bought.Count == 0)
            return;
        upgradeProsVOList.AddRange(bought);
        isHadUpgrade = true;
        // The top bar still offers what has just been paid.
        DispatchEvent(UserEventType.ITEM_UPDATE, (int)EItemID.ProsperousNums);
    }

    void _updateTableViewList()
    {
        int level = Prosperity.GetCurProsperityLevel();
        var showList = Prosperity.GetProsLevelInfoViewShowList();
        // Searched before the reversal, so it finds the lowest level with a costume. Without one
        // it is null and no row gets the mark.
        var firstCostume = showList.Find(static row => row.Costumes.Any());
        rows = showList.ConvertAll(row => new TableData
        {
            size = new(RowWidth, RowHeight), type = typeof(ProsperityLevelInfoItemLogic), data = row, curLevel = level,
            isFirstCosplayReward = row == firstCostume, maxCellTotalNum = GetTableViewCellListCount(),
        });
        rows.Reverse();
        tableView.openViewLogic(this);
        tableView.addItemType(typeof(ProsperityLevelInfoItemLogic));
        tableView.reloadData([.. rows], false);
        // WayTo needs the new rows and the height of the content, so the position is set after the
        // reload.
        tableView.setScrollPosY(-WayTo(level));
        tableView.onEventScroll(default);
    }

    /// <summary>
    /// Whole rows that fit, and three more: a height of 1000 gives 6 + 3 = 9.
    /// </summary>
    int GetTableViewCellListCount() => (int)(tableView.RectTransform.Height / RowHeight) + 3;

    /// <summary>How far the list must go to have a level's row a little below its middle.</summary>
    float WayTo(int level)
        => Math.Clamp((rows.Count - level - 2) * RowHeight, 0, MathF.Max(0, tableViewContent.Height - tableView.RectTransform.Height));

    void ScrollTo(int level, float seconds = ScrollSeconds)
    {
        itemCellReloadData = false;
        // A scroll still running would pull the list towards its old goal, so it ends first. The
        // new one starts from wherever the list stands.
        autoMove?.Kill();
        autoMove = Tween.To(tableView.getScrollPosY, way =>
        {
            tableView.setScrollPosY(way);
            tableView.onEventScroll(default);
        }, -WayTo(level), seconds).SetTarget(this).OnComplete(() => autoMove = null);
    }

    /// <summary>Moves the rows one after another, the lowest first.</summary>
    void Cascade(Action<ProsperityLevelInfoItemLogic, float> move, Action then)
    {
        // Cells run from top to bottom, so counting from the end starts with the lowest level.
        // With 8 cells the last one starts after 0.7 seconds and the next step follows after 1.1.
        var cells = Cells;
        for (int i = 0; i < cells.Count; i++)
            move(cells[^(i + 1)], 0.1f * i);
        this.HoldTouchesFor(0.1 * cells.Count + 0.3, then);
    }

    /// <param name="saysWhy">Whoever comes and finds no prize reads what the next one waits for. Over a prize that would only be in the way.</param>
    void _itemCellEnterAct(bool saysWhy)
    {
        AudioManager.Instance.PlayEffect("sound_fanrongdu_chuangkou_on");
        Cascade(static (cell, delay) => cell.EnterAnimation(delay), () =>
        {
            itemCellReloadData = false;
            // Opening goes first even when levels are waiting: they stay queued until
            // _progressUnlockAct runs the bar.
            if (Data.openStatus == OpenStatus.Opening)
                ProgressBgNode.Unwrap();
            else if (upgradeProsVOList.Count > 0)
                _upgradeAnim();
            else if (saysWhy)
                ProgressBgNode.TipViewShow();
        });
    }

    void _upgradeAnim()
    {
        // Needs a waiting level, since Announce takes the first without a check. Three levels are
        // announced at 0, 2.07 and 4.14 seconds, and the guide check follows at 6.21.
        Announce(true);
        if (upgradeProsVOList.Count > 0)
        {
            this.HoldTouchesFor(SecondsPerLevel, _upgradeAnim);
            return;
        }
        this.HoldTouchesFor(SecondsPerLevel, ProsperityRewardGuide);
    }

    /// <summary>The lowest of the bought levels loses its lock.</summary>
    void Announce(bool scrolls)
    {
        var reached = upgradeProsVOList[0];
        upgradeProsVOList.RemoveAt(0);
        // Also for the rows that have no cell just now.
        rows.ForEach(row => row.curLevel = reached.ID);
        DispatchEvent(UserEventType.UPGRADE_PROSPERITY_ITEM_UPDATE, reached);
        if (scrolls)
            ScrollTo(reached.ID);
    }

    void _progressUnlockAct(Action callback, bool moveCenter)
    {
        // The flight or the unlock view may outlast this screen. Then nothing is bought and the
        // callback is not called.
        if (!this.Exists())
            return;
        DispatchEvent(UserEventType.PLAY_ANIM_PROSPERITY, null);
        BuyLevels();
        _sliderChangeValueAct(callback, moveCenter, false);
    }

    /// <summary>The bar fills once for each bought level, and ends at the share of the next.</summary>
    void _sliderChangeValueAct(Action callback, bool moveCenter, bool hasRisen)
    {
        // Calls itself after each fill until the queue is empty. Two levels give two fills, then
        // Settle, which receives the callback, then the guide check. With no level the bar only
        // settles and hasRisen stays false.
        if (upgradeProsVOList is [var bought, ..])
        {
            ProgressBgNode.Fill(bought, () =>
            {
                Announce(moveCenter);
                _sliderChangeValueAct(callback, moveCenter, true);
            });
            return;
        }
        ProgressBgNode.Settle(callback);
        if (hasRisen)
            ProsperityRewardGuide();
    }

    void _addProsperityUnlockView()
    {
        DispatchEvent(UserEventType.ITEM_UPDATE, (int)EItemID.ProsperousNums);
        var credit = new ProsperityUnlockViewData
        {
            num = ProsperityLevelManager.OpeningCredit, progressIcon = ProgressBgNode.prosperityIcon, callback = () => _progressUnlockAct(null, true),
        };
        ViewManager.Instance.ShowView<ProsperityUnlockViewLogic>(credit, ViewManager.ViewLayer.NORMAL, true);
    }

    void ProsperityRewardGuide() => this.HoldTouchesFor(autoMove is null ? 0 : ScrollSeconds, () =>
    {
        // Read after the wait, when the scroll has had time to bring the row into view. Without a
        // cell for the level there is nothing to point at, and no guide starts.
        int level = Prosperity.GetCurProsperityLevel();
        if (level > LastGuidedLevel || Cells.Find(cell => cell.data.ID == level) is not { } reached)
            return;
        reached.NameForRewardGuide();
        DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, GuideNewFunctionType.ProsperityReward);
    });
}
