/*
 * Counts won levels and, whenever the count reaches mLevellimit, gives the first listed decoration
 * that the player lacks. InitModelChild restores the saved progress and listens for level wins,
 * used looks and purchases. A win runs through _EventLevelWin, DebugAddPassStageCount and
 * UnLockReward, which gives the look and sets the mPassStageReward sign. That sign stays in the
 * save until the Christmas screen has played its show and calls ClearChristmasPassStageRewardSign.
 * The progress lives in modelDataVO, so a change to it lasts only once SaveUserPBData has run.
 */
using QTK;

/// <summary>Christmas: every few won levels give the next decoration that the player lacks.</summary>
public class ChristmasModel : ChristmasBaseModel
{
    public const string saveDataKey = "KEY_CHRISTMAS_DATA";
    /// <summary>
    /// Both numbers are stored in mUseStateDic and so in the player's save; renumbering them would
    /// change what old saves mean. A decoration without an entry reads as 0.
    /// </summary>
    public const int Offered = 1, InUse = 2;
    const int ChristmasLook = 102;

    /// <summary>
    /// Replaced as a whole on restore, on a new event and on clearing, so read it through the model
    /// rather than keep a reference.
    /// </summary>
    public ChristmasModelDataVO modelDataVO = new();
    public List<int> mShopIdList = [];
    /// <summary>Levels for each decoration.</summary>
    public int mLevellimit;

    public override void InitData() => activityTypeId = $"{(int)ActivityTypeID.CHRISTMAS}";

    public override void InitModelChild()
    {
        // The fallback keeps modelDataVO from being null when the text reads as null; the methods
        // below use it unchecked.
        Restore(saveDataKey, text => modelDataVO = Json.Read<ChristmasModelDataVO>(text) ?? new());
        base.InitModelChild();
        var events = EventManager.Instance;
        events.AddEventListener(CustomEvent.EventTypeVal.LevelWin, _EventLevelWin);
        events.AddEventListener(CustomEvent.EventTypeVal.UpdateActiveCosplayState, _EventUseIt);
        events.AddEventListener(UserEventType.OPEN_RECEIVE_REWARD, (_, data) =>
        {
            if (data is PayEventData { isSuccess: true, shopVO: { } pack })
                VerifyOrderCallback(pack);
        });
    }

    public override void InitNewActivityData()
    {
        // The counted wins start again at 0. Without game data the mark is 0, which
        // GetStageMarkValue replaces on its first call while the event is open.
        modelDataVO = new() { mStageMark = Player.gameDataModel.gameDataVO?.stage ?? 0 };
        base.InitNewActivityData();
    }

    public override void ClearOldActivityData()
    {
        modelDataVO = new();
        base.ClearOldActivityData();
    }

    public override void SaveUserPBData()
    {
        base.SaveUserPBData();
        SaveItem(saveDataKey, Json.Write(modelDataVO));
    }

    /// <summary>The last pack of the list is never offered alone.</summary>
    public override ShopVO GetChristmasGiftProduct(int idx) => UnboughtProduct(idx >= 0 && mShopIdList.Count > idx + 1 ? mShopIdList[idx] : 0);

    /// <summary>
    /// Packs that fail IsOnSale drop out, so a place in this result need not match the place in
    /// mShopIdList.
    /// </summary>
    public List<ShopVO> GetChristmasGiftProList() => [.. mShopIdList.Select(static id => Player.shopDataModel.GetShopVOById(id)).Where(IsOnSale)];

    /// <summary>
    /// Returns the place to show, the list's length, and the first lacking place or -1. With five
    /// decorations and the first two owned it gives [2, 5, 2]; with all owned [4, 5, -1]; for an
    /// empty list [0, 0, -1].
    /// </summary>
    public override int[] GetNotHaveItemIdx()
    {
        int next = mRewardItemList.FindIndex(EventPrizes.IsMissingLook);
        return [next >= 0 ? next : Math.Max(0, mRewardItemList.Count - 1), mRewardItemList.Count, next];
    }

    /// <summary>Won levels bring it too.</summary>
    public bool IsDecoration(ItemRewardVO look) => IndexOf(look) >= 0;

    public int GetChristmasPassStageNum() => modelDataVO.mPassStageIdx;
    public int GetPassStageLimitNum() => mLevellimit;
    public bool CheckChristmasPassStageState() => modelDataVO.mPassStageReward > 0;

    /// <summary>
    /// Saved at once, so that the same show does not play again after a restart.
    /// </summary>
    public void ClearChristmasPassStageRewardSign()
    {
        modelDataVO.mPassStageReward = 0;
        SaveUserPBData();
    }

    /// <summary>
    /// isClear wins over addNum. Pass isSave as false when more changes follow and the caller saves
    /// at the end.
    /// </summary>
    public void SetChristmasPassStageNum(bool isClear, int addNum, bool isSave)
    {
        modelDataVO.mPassStageIdx = isClear ? 0 : modelDataVO.mPassStageIdx + addNum;
        if (isSave)
            SaveUserPBData();
    }

    /// <summary>Counts several wins at once; they give one decoration at most.</summary>
    public void DebugAddPassStageCount(int value)
    {
        if (!CheckOpen())
            return;
        SetChristmasPassStageNum(false, value, false);
        // Wins above the limit are dropped: with a limit of 5, a count of 3 and 4 more wins, one
        // decoration comes and the count restarts at 0, not 2. The count and the mark are set
        // before UnLockReward because that method saves and sends to the server.
        if (modelDataVO.mPassStageIdx >= mLevellimit)
        {
            SetChristmasPassStageNum(true, 0, false);
            SetStageMarkValue();
            UnLockReward();
        }
        SaveUserPBData();
    }

    public int GetStageMarkValue()
    {
        if (!CheckOpen())
            return 0;
        if (modelDataVO.mStageMark <= 0)
            SetStageMarkValue();
        return modelDataVO.mStageMark;
    }

    /// <summary>
    /// Also saves whatever else has changed in modelDataVO; VerifyOrderCallback relies on that.
    /// </summary>
    public void SetStageMarkValue()
    {
        if (!CheckOpen())
            return;
        modelDataVO.mStageMark = StoreReports.Level;
        SaveUserPBData();
    }

    /// <summary>A decoration waits for its show, or there is one to play for.</summary>
    public bool HasMore => CheckChristmasPassStageState() || MainLevel.IsLeft && GetNotHaveItemIdx()[2] >= 0;

    /// <summary>The wins from now on until a decoration comes. Those that are owned take none.</summary>
    public int WinsFor(int idx) => mLevellimit * mRewardItemList.Take(idx + 1).Count(EventPrizes.IsMissingLook) - GetChristmasPassStageNum();

    /// <summary>The level that the player will have reached when a decoration comes.</summary>
    public int LevelFor(int idx) => Player.gameDataModel.GetStageId(GameCSVType.MainLine) + WinsFor(idx);

    public bool IsCheckCellItemUseIt(int idx) => GetCellItemUseItState(idx) == InUse;
    public int GetCellItemUseItState(int idx) => modelDataVO.mUseStateDic.GetValueOrDefault(idx);

    /// <param name="dic">States by their decorations; without it the entry at <paramref name="idx"/> gets <paramref name="state"/>.</param>
    public void SetCellItemUseItState(Dictionary<ItemRewardVO, int> dic, int idx, int state)
    {
        // Each look is turned into its place and passed on without a dictionary. A look that is
        // not in the list gets -1, which the check on idx below drops.
        if (dic is not null)
            foreach (var (look, itsState) in dic)
                SetCellItemUseItState(null, IndexOf(look), itsState);
        else if (idx >= 0 && state >= 0 && CheckOpen())
        {
            modelDataVO.mUseStateDic[idx] = state;
            SaveUserPBData();
        }
    }

    /// <summary>Hears of every purchase, also of those that come when no list is open.</summary>
    public void VerifyOrderCallback(ShopVO pack)
    {
        if (pack.Kind != ProductType.CHRISTMAS || !CheckOpen())
            return;
        // While a won decoration waits for its show, mGrantedIdx must keep pointing at it.
        // Otherwise the first costume of the pack that is in the list becomes the one the screen
        // presents.
        if (!CheckChristmasPassStageState() && pack.Costumes.FirstOrDefault(IsDecoration) is { } look)
            modelDataVO.mGrantedIdx = IndexOf(look);
        SetStageMarkValue();
    }

    /// <summary>The player comes home from a won level.</summary>
    public void CheckSettlementAutoPop()
    {
        // A win that has not yet brought a decoration leaves the sign at 0 and queues nothing.
        if (IsPlaying && CheckChristmasPassStageState())
            MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.CHRISTMAS, other = 100, isForcePop = true });
    }

    /// <summary>
    /// dotType picks the report: 1 for an opened screen, 2 for a received reward, 4 for going to a
    /// level; other values go to the base. The Christmas screen sends 1 with uiType 1 on entering
    /// and with 2 for its help.
    /// </summary>
    public override void EventDotChristmasMethon(int dotType, int uiType, int dotValue1 = 0, int dotValue2 = 0)
    {
        if (dotType == 1)
            Report(new
            {
                Christmas_open = uiType, Christmas_open_level_id = StoreReports.Level, Christmas_open_task_id = StoreReports.ReceivedTask,
                Christmas_open_prosperity_level = ProsperityLevelManager.Instance.GetCurProsperityLevel(), Christmas_open_coin_num = StoreReports.Coins,
                Christmas_open_diamonds_num = StoreReports.Diamonds,
            });
        else if (dotType == 2)
            Report(new { Christmas_getreward_num = uiType });
        else if (dotType == 4)
            Report(new { Christmas_enter_levels = 1 });
        else
            base.EventDotChristmasMethon(dotType, uiType);
    }

    protected override void ReadParameters()
    {
        base.ReadParameters();
        // Empty entries are skipped, so "12;;15;" gives 12 and 15. The order matters, because
        // GetChristmasGiftProduct picks by place.
        mShopIdList = [.. GetParametersProperty("ShopID").Split(';', StringSplitOptions.RemoveEmptyEntries).Select(static id => id.ToInt(0))];
        mLevellimit = GetParametersProperty("levellimit").ToInt(0);
    }

    /// <summary>Every board of a level says that it is won; only the last one counts.</summary>
    void _EventLevelWin(int tag, object data)
    {
        // A win is passed over only while StageData has a current board and is not yet won.
        // Without StageData the win counts.
        if (GameViewLogicData.Instance.StageData is not { NowPlaneData: not null, IsWon: false })
            DebugAddPassStageCount(1);
    }

    void _EventUseIt(int tag, object data)
    {
        // The event brings the look but not its place, so the dictionary form is used to find it;
        // the two -1 values are not read there.
        if (data is ItemRewardVO { itemValue: ChristmasLook } look)
            SetCellItemUseItState(new() { [look] = InUse }, -1, -1);
    }

    void UnLockReward()
    {
        // Must be read before Give, which makes the look owned and would move the result on to the
        // next one. When nothing is lacking it is -1 and no gift follows.
        int next = GetNotHaveItemIdx()[2];
        if (GetItemByIdx(next) is not ItemRewardVO look)
            return;
        Player.cosplayDataModel.Give(look.id, look.itemValue);
        (modelDataVO.mPassStageReward, modelDataVO.mGrantedIdx) = (1, next);
        SaveUserPBData();
        ServerManager.Instance.SendServerVoToServer();
    }

    /// <summary>
    /// Compares type, value and id but not the count; -1 when nothing matches.
    /// </summary>
    int IndexOf(ItemVO look) => mRewardItemList.FindIndex(entry => EventPrizes.IsSame(entry, look));
}
