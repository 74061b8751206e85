/*
 * Holds the state and rules of the pizza event. A won level adds pizzas through
 * GetSettlementNeedAddItemData; Deliver spends them, raises the progress that opens chests and
 * starts the customer's clock; UpdateaNpcOrderFinishData pays the tips and may add the next
 * customer; RemoveNpcDataByPosIdx frees the place. Customers and the video bonus live in
 * modelDataVO, which SaveUserPBData writes, while pizzas, progress, chests and the tip factor are
 * counts stored under their own keys. Settings come from Config, and ClearOldActivityData must
 * settle a run before the next one begins.
 */
using QTK;
using static TakeawayModelNpcData;

/// <summary>The pizza service: won levels bake pizzas, deliveries take their time and bring tips, and their number opens chests.</summary>
public class TakeawayModel : OrderEventModel, ILevelRewardSource
{
    const string saveDataKey = "KEY_TAKEAWAY_DATA", saveProgressKey = "KEY_TAKEAWAY_PRO", saveBoxStateKey = "KEY_TAKEAWAY_BOX";
    const string saveOwnItemKey = "KEY_TAKEAWAY_OWN", saveOwnTotalItemKey = "KEY_TAKEAWAY_OWN_TOTAL", saveOwnDoubleRewardKey = "KEY_TAKEAWAY_DOUBLE_REWARD";
    const string Guide = "Guide_5_017";
    const int m_MaxPositionCount = 8, Twice = 2;

    public TakeawayModelDataVO modelDataVO = new();

    /// <summary>Pizzas won since the icon last looked.</summary>
    int m_LevelCollectNum;
    TakeawayConfig config;

    /// <summary>
    /// Built on first use and again once activityDataVo is another object, so settings never
    /// outlive their run.
    /// </summary>
    TakeawayConfig Config => config?.Run == activityDataVo ? config : config = new(this);
    Dictionary<int, TakeawayModelNpcData> Customers => modelDataVO.npcDataDic;
    TakeawayModelBuffData Buff => modelDataVO.buffData;

    public long BuffSecondsLeft => Math.Max(0, Buff.doubleItemBuff - Now);

    public override void InitModel()
    {
        base.InitModel();
        Restore(saveDataKey, text => modelDataVO = Json.Read<TakeawayModelDataVO>(text) ?? new());
        // Saved text may lack either part, so both are filled in before anything reads them.
        // Customers that no longer fit the settings are dropped, and their places can be given out
        // again below.
        modelDataVO.buffData ??= new();
        modelDataVO.npcDataDic = modelDataVO.npcDataDic?.Where(IsSound).ToDictionary() ?? [];
        if (Now < activityDataVo.endTime)
            _CreateNpcData();
        EventManager.Instance.AddEventListener(UserEventType.OPEN_RECEIVE_REWARD, OnPurchaseComplete);
    }

    public override void InitData() => (activityTypeId, isUpdateDataSelf) = ("1022", true);

    public override void InitNewActivityData(ActivityVO modelData)
    {
        // The old run is settled first, while its thresholds, rewards and counts can still be
        // read.
        ClearOldActivityData();
        InitCommonDataCoverage(modelData);
        SetProgressNum(GetProgressNum());
        _CreateNpcData();
        TakeawayReports.Started();
    }

    /// <summary>Chests that nobody opened, tips for what was under way and the pizzas that were left come by letter.</summary>
    public override void ClearOldActivityData()
    {
        if (RunId.Length > 0)
        {
            TakeawayReports.Ended(GetOwnTotalItemNum(), GetProgressNum());
            // The list is fixed before the next line marks these chests as opened. States are
            // stored under index plus one, so chest 0 has key 1.
            var chests = ReadyChests(GetBoxConfigList(), GetProgressNum(), GetBoxState()).ToList();
            chests.ForEach(chest => SetBoxState(chest + 1, 1));
            // Served customers are left out because their tips were paid when they were served.
            // The query runs inside the next statement, before modelDataVO is replaced.
            var tips = Customers.Values.Where(customer => customer.state == Delivering).SelectMany(TipsOf);
            SendMissed("Pizza_title", [.. chests.SelectMany(chest => GetBoxRewardList()[chest]), .. tips, SwapPizzas()]);
        }
        modelDataVO = new();
    }

    public override void ClearOldServerData() => ClearOnServer([saveProgressKey, saveBoxStateKey, saveOwnItemKey, saveOwnTotalItemKey, saveOwnDoubleRewardKey]);

    public override void SaveUserPBData()
    {
        base.SaveUserPBData();
        SaveItem(saveDataKey, Json.Write(modelDataVO));
    }

    protected override bool HasWork => CheckRedPointState() || !IsPlaying && GetOverConversionItemData().num > 0;

    /// <summary>
    /// The dot needs a running event and one customer who is served, due, or waiting for no more
    /// pizzas than the player owns.
    /// </summary>
    public bool CheckRedPointState() => IsPlaying && Customers.Values.Any(
        customer => customer.state == Served || customer.IsDue || customer.state == Waiting && TypeOf(customer).consumeNum <= GetOwnItemNum());

    public ItemVO GiveLevelReward(int level) => GetSettlementNeedAddItemData(level);

    /// <summary>The pizza for a won level, given at once; null for one that doesn't count.</summary>
    public ItemVO GetSettlementNeedAddItemData(int levelNum)
    {
        if (!CountsWin)
            return null;
        // Read once, so the report, the stock, the run's total and the returned item agree on 1 or
        // 2.
        int pizzas = GetDoubleItemMultiple();
        TakeawayReports.Earned(pizzas);
        AddOwnItemNum(pizzas);
        WriteCount(saveOwnTotalItemKey, GetOwnTotalItemNum() + pizzas);
        SetLevelCollectNum(pizzas, false);
        return new() { id = (int)EItemID.TakeawayPizza, num = pizzas };
    }

    /// <summary>After some won levels the event pops up, and again after each until it has been looked at.</summary>
    public bool CheckSettlementAutoPop()
    {
        if (!IsPlaying)
        {
            // Outside a run the pop-up count starts over, and the answer is whatever CheckOpen
            // says.
            ResetAutoPopIdx();
            return CheckOpen();
        }
        AddAutoPopIdx(1);
        if (CheckAutoPopIdx())
            MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.TAKEAWAY, isForcePop = true }, 0);
        return true;
    }

    public override int GetLevelLimit() => Config.LevelLimit;
    public TakeawayModelDataVO GetData() => modelDataVO;
    public List<TakeawayModelNpcConfigData> GetNpcConfigDic() => Config.Types;
    public int GetMaxNpcCount() => Config.Orders;
    public string GetNpcHeadName(int id) => StaticDataManager.instance.PizzaNpcNameList.list.Find(row => row.id == id)?.name ?? "";

    /// <summary>Null when nobody lives there.</summary>
    public TakeawayModelNpcData CustomerAt(int posIdx) => Customers.GetValueOrDefault(posIdx);

    /// <summary>
    /// The id is an index into Types and is not checked here. IsSound filters saved customers for
    /// this, and new ones get their id from the list itself.
    /// </summary>
    public TakeawayModelNpcConfigData TypeOf(TakeawayModelNpcData customer) => Config.Types[customer.id];

    public TakeawayModelNpcData RandomNpcOrder(int positionId)
    {
        if (Config.Types.Count == 0)
            return null;
        // Draws by weight. With weights 5, 3 and 2 the lot is 0 to 9; a 6 becomes 1 after the
        // first type and -2 after the second, which is taken. If the weights are all 0 nothing
        // falls below zero, and the first type is used.
        int lot = Rng.Shared.Next(Config.Types.Sum(type => type.weight));
        var drawn = Config.Types.Find(type => (lot -= type.weight) < 0) ?? Config.Types[0];
        return new() { positionId = positionId, id = drawn.id, endTime = drawn.needTime };
    }

    /// <returns>False when nobody waits there, the pizzas are too few or the event is over.</returns>
    public bool Deliver(int posIdx)
    {
        // Everything is checked before anything is spent, so a refusal leaves stock, progress and
        // customer unchanged.
        if (!IsPlaying || CustomerAt(posIdx) is not { state: Waiting } customer || GetOwnItemNum() < TypeOf(customer).consumeNum)
            return false;
        AddOwnItemNum(-TypeOf(customer).consumeNum);
        SetProgressNum(GetProgressNum() + 1);
        SetNpcOrderTime(posIdx, Delivering);
        return true;
    }

    public void SetNpcOrderTime(int posIdx, int state)
    {
        if (CustomerAt(posIdx) is not { } customer)
            return;
        // The field endTime has two meanings: a moment while delivering, a duration otherwise.
        // With 30 seconds needed at second 1000 it becomes 1030 for a delivery and 30 for a
        // waiting order.
        int seconds = TypeOf(customer).needTime;
        (customer.state, customer.endTime) = (state, state == Delivering && seconds > 0 ? Now + seconds : seconds);
        SaveUserPBData();
    }

    /// <summary>Pays for a delivery that is under way, and for no other.</summary>
    /// <returns>The customer who calls next, if one does.</returns>
    public TakeawayModelNpcData UpdateaNpcOrderFinishData(int posIdx, bool isCreateNew)
    {
        // Only a delivery under way passes, and the state changes before paying, so a second call
        // for the same customer pays nothing.
        if (CustomerAt(posIdx) is not { state: Delivering } customer)
            return null;
        customer.state = Served;
        TipsOf(customer).ForEach(Pay);
        // The served customer is still in the dictionary, so the next one gets a different
        // position.
        var next = isCreateNew ? AddCustomer() : null;
        SaveUserPBData();
        return next;
    }

    /// <summary>What a customer pays, doubled once the pack has been bought.</summary>
    public List<ItemVO> TipsOf(TakeawayModelNpcData customer)
        => TypeOf(customer).rewardList.ConvertAll(tip => RewardPicture.IsCostume(tip) ? tip : new() { id = tip.id, num = tip.num * GetDoubleRewardMultiple() });

    public void RemoveNpcDataByPosIdx(int posIdx)
    {
        if (Customers.Remove(posIdx))
            SaveUserPBData();
    }

    /// <summary>The cheapest order that waits, else the delivery that arrives first, else -1.</summary>
    public int GetOpenNpcDataMinPosId()
        => (Customers.Values.Where(customer => customer.state == Waiting).MinBy(customer => TypeOf(customer).consumeNum)
            ?? Customers.Values.Where(customer => customer.state == Delivering).MinBy(customer => customer.endTime))?.positionId ?? -1;

    public bool CheckGuideIsOpen(bool isShow)
    {
        if (GuideManager.Instance.mGuideModel.IsFinish(Guide))
            return false;
        // With isShow false the method only answers whether the guide is still to be done; true
        // also asks for it to be opened.
        if (isShow)
            EventManager.Instance.DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, GuideNewFunctionType.TakeawayActivity);
        return true;
    }

    public int GetOwnItemNum() => ReadCount(saveOwnItemKey);
    /// <summary>
    /// A negative number takes pizzas away; callers check the stock beforehand.
    /// </summary>
    public void AddOwnItemNum(int addNum) => WriteCount(saveOwnItemKey, GetOwnItemNum() + addNum);

    /// <summary>All pizzas that this run's levels have brought.</summary>
    public int GetOwnTotalItemNum() => ReadCount(saveOwnTotalItemKey);

    public int GetProgressNum() => ReadCount(saveProgressKey);
    public void SetProgressNum(int num) => WriteCount(saveProgressKey, num);
    public List<int> GetBoxConfigList() => Config.Thresholds;
    public List<List<ItemVO>> GetBoxRewardList() => Config.ChestRewards;
    public Dictionary<int, int> GetBoxState() => ReadPairs(saveBoxStateKey);
    public void SetBoxState(int key, int value) => WritePair(saveBoxStateKey, key, value);
    public int GetLevelCollectNum() => m_LevelCollectNum;
    /// <summary>
    /// When isClear is true, num is ignored.
    /// </summary>
    public void SetLevelCollectNum(int num, bool isClear) => m_LevelCollectNum = isClear ? 0 : m_LevelCollectNum + num;

    public void ResetBoxState()
    {
        WriteOfRun(saveBoxStateKey, "");
        SetProgressNum(0);
    }

    /// <summary>Takes the pizzas that are left.</summary>
    /// <returns>What they are worth, which is still to be paid.</returns>
    public ItemVO SwapPizzas()
    {
        // The worth has to be read before the stock is emptied. It is rounded up: at 3 pizzas for
        // one item, 7 pizzas give (7 + 2) / 3 = 3 items, and none give 0.
        var reward = GetOverConversionItemData();
        AddOwnItemNum(-GetOwnItemNum());
        return reward;
    }

    /// <summary>What the pizzas that are left are worth.</summary>
    public ItemVO GetOverConversionItemData()
        => Config.PizzasForOne < 1 ? new() : new() { id = Config.ConversionItem, num = (GetOwnItemNum() + Config.PizzasForOne - 1) / Config.PizzasForOne };

    /// <summary>Swaps the pizzas that are left.</summary>
    /// <returns>What has been paid; its counter hears of it when it has flown there.</returns>
    public ItemVO PayLeftOver()
    {
        var reward = SwapPizzas();
        if (reward.num > 0)
            Player.itemDataModel.Give(reward.id, reward.num, InfoReportSource.Takeaway, needNotice: false);
        return reward;
    }

    /// <summary>2 while a won level brings two pizzas.</summary>
    public int GetDoubleItemMultiple() => Buff.doubleItemBuff >= Now ? Twice : 1;

    /// <summary>Another video may be watched today.</summary>
    public bool CheckDoubleItemState()
    {
        // The saved time is in seconds and is passed on in milliseconds. A result other than 0
        // counts as another day, and the save is skipped when there is nothing to reset.
        if (Buff.everyDayCount != 0 && TimeManager.Instance.isEqualToDay(Buff.doubleItem * 1000) != 0)
        {
            Buff.everyDayCount = 0;
            SaveUserPBData();
        }
        return GetTakeawayCanVideoCount() > 0;
    }

    public int GetTakeawayCanVideoCount() => Math.Max(0, Config.VideosADay - Buff.everyDayCount);
    public int GetTakeawayDoubleTimerBuff(bool isSecond) => isSecond ? Config.VideoSeconds : Config.VideoSeconds / 60;

    /// <summary>A video has been watched.</summary>
    public void UpdateDoubleItemTiemr()
    {
        // The first video of a day stores its time and restarts the count before it is added
        // below.
        if (TimeManager.Instance.isEqualToDay(Buff.doubleItem * 1000) != 0)
            (Buff.doubleItem, Buff.everyDayCount) = (Now, 0);
        Buff.everyDayCount++;
        // Time is added to what is left: with 100 seconds remaining, a video worth 600 makes 700.
        // A bonus that has run out starts from now.
        Buff.doubleItemBuff = Math.Max(Buff.doubleItemBuff, Now) + Config.VideoSeconds;
        SaveUserPBData();
    }

    public int GetTakeawayGiftShopId() => Config.PackId;
    /// <summary>
    /// The count is 0 until the pack is bought, and as a factor that would wipe out the tips, so 1
    /// is the least.
    /// </summary>
    public int GetDoubleRewardMultiple() => Math.Max(1, ReadCount(saveOwnDoubleRewardKey));

    public void SetDoubleRewardMultiple(bool isClear)
    {
        WriteCount(saveOwnDoubleRewardKey, isClear ? 0 : Twice);
        ServerManager.Instance.UpdateServerItemToServer();
    }

    /// <summary>A product has been paid for, whether the event's shop is still open or not.</summary>
    public void VerifyOrderCallback(ShopVO product)
    {
        if (product.id == Config.PackId)
            SetDoubleRewardMultiple(false);
    }

    void OnPurchaseComplete(int tag, object data)
    {
        if (data is PayEventData { isSuccess: true, shopVO: { } product })
            VerifyOrderCallback(product);
    }

    /// <summary>
    /// The id must point into Types because TypeOf indexes it directly, and the key must equal the
    /// stored position because pins and deliveries find customers by it.
    /// </summary>
    bool IsSound(KeyValuePair<int, TakeawayModelNpcData> saved)
        => saved is { Key: >= 0 and < m_MaxPositionCount, Value.id: >= 0 } && saved.Value.id < Config.Types.Count && saved.Value.positionId == saved.Key;

    static void Pay(ItemVO tip)
    {
        // A costume is given by its itemValue, not by num, and goes to the costume model instead
        // of the item stock.
        if (tip is ItemRewardVO { itemType: ItemRewardType.Cosplay } costume)
        {
            Player.cosplayDataModel.Give(costume.id, costume.itemValue);
            return;
        }
        Player.itemDataModel.Give(tip.id, tip.num, InfoReportSource.Takeaway);
    }

    void _CreateNpcData()
    {
        int guided = Config.GuidePosition;
        // The guided customer is placed before the random ones, so that none of them takes the
        // position. TryAdd keeps a customer who is already there, and the order is of the first
        // type because its id stays 0.
        if (Customers.Count < Config.Orders && guided is >= 0 and < m_MaxPositionCount && Config.Types is [var first, ..] && CheckGuideIsOpen(false))
            Customers.TryAdd(guided, new() { positionId = guided, guideState = 1, endTime = first.needTime });
        // The number missing is worked out once, so the loop ends even if AddCustomer finds no
        // place: 10 orders still give only 8 customers.
        for (int missing = Config.Orders - Customers.Count; missing > 0; missing--)
            AddCustomer();
    }

    TakeawayModelNpcData AddCustomer()
    {
        var free = Enumerable.Range(0, m_MaxPositionCount).Except(Customers.Keys).ToList();
        // Null means that no position is free or the run has no order types.
        if (free.Count == 0 || RandomNpcOrder(free[Rng.Shared.Next(free.Count)]) is not { } customer)
            return null;
        return Customers[customer.positionId] = customer;
    }
}
