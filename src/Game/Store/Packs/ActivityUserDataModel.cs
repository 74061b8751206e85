/*
 * Decides what a player short of coins or diamonds is offered, and how often.
 * UpdateGroupOpenDataList rebuilds groupList from the ice gift, the piggy bank and the packs; the
 * other methods rank what that list holds, so it has to be up to date before they are asked.
 * UpdateGroupOpenInfo starts a strategy pack for a group without a good offer, and
 * UpdateGroupPopInfo brings a group's best offer up again. Neither counts what it queues with
 * MainPopManager: the limits move in UpdateRecordData, and CheckIsNextDayUpdate clears the daily
 * ones.
 */
using QTK;
using Offer = ActivityPreferentialGiftGroupData;

/// <summary>The gift strategy. A player who is short of coins or diamonds is shown the best open offer of them, or gets a pack when there is none.</summary>
public class ActivityUserDataModel : BaseModel
{
    public const string saveDataKey = "ACTIVITY_USER_DATA";
    /// <summary>
    /// Also the thousands of an offer's popOrder, so 1001 belongs to coins and 2003 to diamonds,
    /// and the keys of the saved dictionaries.
    /// </summary>
    const int Gold = 1, Gems = 2;

    /// <summary>Stands for an ice gift that will open when it pops up.</summary>
    static readonly Offer comingIceGift = new(MainPopId.ICE_GIFT, 1001, mark: 100);

    public ActivityUserDataVO activityUserDataVO = new();
    public readonly List<Offer> groupList = [];

    static int Level => Player.gameDataModel.GetStageId(GameCSVType.MainLine);
    static bool IsIceGiftComing => Player.specialGiftModel.GetIceCanOpen() && !Player.specialGiftModel.GetIceGiftOpenState();

    public override void InitModel()
    {
        Restore(saveDataKey, text => activityUserDataVO = Json.Read<ActivityUserDataVO>(text) ?? new());
        // Saved text may hold null for a dictionary, which replaces the one made by the field's
        // initialiser; the lookups below would then throw.
        activityUserDataVO.stageDic ??= [];
        activityUserDataVO.everydayPopCountDic ??= [];
        activityUserDataVO.giftSwitchCountDic ??= [];
    }

    public virtual void SaveDataToDB() => SaveItem(saveDataKey, Json.Write(activityUserDataVO));
    public ActivityUserDataVO GetActivityUserDataVO() => activityUserDataVO;

    /// <summary>
    /// Any group other than 2 reads the coin rules.
    /// </summary>
    public GiftRule GetStrategyDataPopConfig(int groupId) => GiftRule.Read(groupId == Gems ? "DiamondGiftPopConfig" : "CoinGiftPopConfig");
    public GiftRule GetStrategyDataSwitchConfig(int giftIdx) => GiftRule.Read(giftIdx == Gems ? "DiamondGiftConfig" : "CoinGiftConfig");
    /// <summary>
    /// At level 30 a rule with Stage 5 gives 35. Without a rule it is the present level.
    /// </summary>
    public int GetNextPopStageNum(int groupIdx) => Level + (GetStrategyDataPopConfig(groupIdx)?.Stage ?? 0);
    public int GetPassStageCount(int strategyType) => activityUserDataVO.stageDic.GetValueOrDefault(strategyType);

    /// <summary>Null when the group has no offer.</summary>
    public List<MainPopId> GetGroupDataMainPopIdList(int groupIdx)
        => OffersOf(groupIdx) is [_, ..] offers ? [.. offers.Select(static offer => offer.mainPopId).Distinct()] : null;

    /// <returns>Whether a new day has begun.</returns>
    public bool CheckIsNextDayUpdate()
    {
        // 0 means that the saved time still falls on the present day, so the counts stay.
        if (TimeManager.Instance.isEqualToDay(activityUserDataVO.everydayTime) == 0)
            return false;
        activityUserDataVO.everydayTime = TimeManager.Instance.GetTimeStamp(false);
        activityUserDataVO.everydayPopCountDic.Clear();
        activityUserDataVO.giftSwitchCountDic.Clear();
        SaveDataToDB();
        return true;
    }

    public void UpdateGroupOpenDataList()
    {
        var (ice, piggy) = (Player.specialGiftModel, Player.piggyBankModel);
        groupList.Clear();
        if (ice.GetIceCanOpen() && ice.GetIceGiftOpenState())
            groupList.Add(new(MainPopId.ICE_GIFT, ice.iceGiftShopVO.poptype));
        if (piggy.judgePiggyBankOpen() && piggy.GetCurPiggyBankProduct() is { } bank)
            groupList.Add(new(MainPopId.PIG_BANK, bank.poptype, piggy.judgeCurPiggyBankStateIsFull()));
        AddPack(MainPopId.COMMON_GOLD_GIFT, Player.commonGoldGiftModel);
        AddPack(MainPopId.COMMON_MIXTURE_GIFT, Player.commonMixtureGiftModel);
        AddPack(MainPopId.COMMON_DIAMOND_GIFT, Player.commonDiamondGiftModel);
        AddPack(MainPopId.PREFERENTIAL_GIFT_GOLD, Player.commonStrategyGiftGoldModel);
        AddPack(MainPopId.PREFERENTIAL_GIFT_GEM, Player.commonStrategyGiftDiamondModel);
    }

    /// <summary>Starts the group's strategy pack, if it has nothing better to offer.</summary>
    public void UpdateGroupOpenInfo(int groupIdx)
    {
        // InitStrategyGiftLocalData stands last because it begins and saves a run, while the
        // checks before it change nothing.
        if (_CheckCanPopMethod(groupIdx) || !_CheckStrategyGiftSwitch(groupIdx) || PackOf(groupIdx) is not { } pack || !pack.InitStrategyGiftLocalData())
            return;
        var popId = groupIdx == Gems ? MainPopId.PREFERENTIAL_GIFT_GEM : MainPopId.PREFERENTIAL_GIFT_GOLD;
        Player.mainPopModel.RemovePopSign(popId);
        var request = RequestFor(popId, groupIdx);
        request.strategyOpenIdx = groupIdx;
        MainPopManager.Instance.AddMainPop(request);
        // Lists the new pack at once, so that the group has its offer without waiting for the next
        // rebuild.
        AddPack(popId, pack);
    }

    /// <summary>Lets the group's first offer pop up once more.</summary>
    public void UpdateGroupPopInfo(int groupIdx)
    {
        if (groupIdx is not (Gold or Gems) || !_CheckCanPopMethod(groupIdx) || !_CheckStrategyGiftPop(groupIdx))
            return;
        // _CheckCanPopMethod has turned an empty group away, so there is a first offer.
        var request = RequestFor(OffersOf(groupIdx)[0].mainPopId, groupIdx);
        request.strategyPopCount = 1;
        MainPopManager.Instance.AddMainPop(request);
    }

    /// <param name="data">Of a pop-up that opens: its group, the pack that it began, whether it counts for today, the level of the next one.</param>
    public void UpdateRecordData(int[] data)
    {
        // Null or any length but four is ignored. [1, 0, 1, 35] sets group 1's next level to 35
        // and adds one to its pop-ups of today; the 0 leaves the pack counts alone.
        if (data is not [var group, var pack, var pops, var nextStage])
            return;
        var record = activityUserDataVO;
        if (nextStage >= 1)
            record.stageDic[group] = nextStage;
        if (pops > 0)
            record.everydayPopCountDic[group] = record.everydayPopCountDic.GetValueOrDefault(group) + 1;
        if (pack > 0)
            record.giftSwitchCountDic[pack] = record.giftSwitchCountDic.GetValueOrDefault(pack) + 1;
        SaveDataToDB();
    }

    public void AddGroupIceGiftUpdateMark()
    {
        // Added only to an empty coin group, so it never competes with an offer that is really
        // open.
        if (IsIceGiftComing && OffersOf(Gold).Count == 0)
            groupList.Add(comingIceGift);
    }

    public void RemoveGroupIceGiftUpdateMark()
    {
        // Records compare by value. The mark of 100 keeps this from removing a real ice gift of
        // order 1001, whose mark is 0.
        if (IsIceGiftComing)
            groupList.Remove(comingIceGift);
    }

    /// <summary>The best one first.</summary>
    List<Offer> OffersOf(int group)
        => [.. groupList.Where(offer => offer.Group == group).OrderBy(static offer => !offer.isFull).ThenBy(static offer => offer.popOrder)];

    /// <summary>
    /// An open pack has a product that is not bought yet, so its poptype can be read without a null
    /// check.
    /// </summary>
    void AddPack(MainPopId popId, CommonActivityGiftBaseModel pack)
    {
        if (pack.JudgeCommonGiftSysOpen(ActivityStatus.DEFAULE_PARAM))
            groupList.Add(new(popId, pack.GetCurCommonActivityProduct().poptype));
    }

    /// <summary>
    /// No rule means no pack. With TimesADay 2, a third pack on the same day fails, as 2 &lt; 2 is
    /// false.
    /// </summary>
    bool _CheckStrategyGiftSwitch(int giftIdx) => GetStrategyDataSwitchConfig(giftIdx) is { IsPlayerShort: true } rule && Level >= rule.Stage
        && activityUserDataVO.giftSwitchCountDic.GetValueOrDefault(giftIdx) < rule.TimesADay;

    /// <summary>
    /// The level is held against the one saved by the last pop-up, not against the rule's Stage. A
    /// group with nothing saved starts from 0.
    /// </summary>
    bool _CheckStrategyGiftPop(int groupId) => GetStrategyDataPopConfig(groupId) is { IsPlayerShort: true } rule && Level >= GetPassStageCount(groupId)
        && activityUserDataVO.everydayPopCountDic.GetValueOrDefault(groupId) < rule.TimesADay;

    /// <summary>The group has an offer of its own. A piggy bank that is not full gives way to a pack that can start.</summary>
    bool _CheckCanPopMethod(int groupIdx) => OffersOf(groupIdx) switch
    {
        [] => false,
        [{ isFull: false }] => !_CheckStrategyGiftSwitch(groupIdx) || PackOf(groupIdx)?.CheckCanInitStrategyGiftLocalData() is not true,
        _ => true,
    };

    /// <summary>
    /// The next level is worked out when the request is made, not when the pop-up opens.
    /// </summary>
    MainPopCheckData RequestFor(MainPopId popId, int group)
        => new() { popId = popId, state = 1, isForcePop = true, strategyGroupIdx = group, strategyStageNum = GetNextPopStageNum(group) };

    /// <summary>
    /// Null for other groups, which the callers take as having no pack to start.
    /// </summary>
    static CommonActivityGiftBaseModel PackOf(int group)
        => group switch { Gold => Player.commonStrategyGiftGoldModel, Gems => Player.commonStrategyGiftDiamondModel, _ => null };
}
