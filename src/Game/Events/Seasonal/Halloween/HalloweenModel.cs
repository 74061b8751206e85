using QTK;

/// <summary>Halloween: levels of its own climb a track of rewards, and so do diamonds and its packs. A reward is given in the tick that reaches it.</summary>
public class HalloweenModel : SeasonModel
{
    public const string saveDataKey = "KEY_HALLOWEEN_DATA";
    public const string saveProgressKey = "KEY_HALLOWEEN_PROGRESS";
    /// <summary>The run that the progress belongs to: another device that hears of the same run must not begin it anew.</summary>
    const string saveRunKey = "KEY_HALLOWEEN_RUN";
    const int LevelsBeforePop = 5, CoinsForOwnedLook = 100;
    const int ByLevel = 1, ByDiamonds = 2, ByPack = 3;

    public HalloweenModelDataVO modelDataVO = new();
    public int buyPrice;
    /// <summary>Levels for each reward.</summary>
    public int spaceNum;
    public List<ItemRewardVO> rewardList = [];
    public int m_autoPopIdx;

    /// <summary>How the track stood before the last won level.</summary>
    public HalloweenSettlementData BeforeLastWin { get; private set; }
    public int TrackLength => rewardList.Count * spaceNum;
    /// <summary>How many rewards are reached, and so the place of the next one.</summary>
    public int Reached => spaceNum > 0 ? Math.Min(GetHalloweenProgressNum() / spaceNum, rewardList.Count) : 0;
    public bool CanPlay => IsPlaying && GetHalloweenProgressNum() < TrackLength;

    protected override CosplayChooseType Dressing => CosplayChooseType.Halloween;

    public override void InitData() => activityTypeId = $"{(int)ActivityTypeID.HALLOWEEN}";

    public override void InitModel()
    {
        base.InitModel();
        Restore(saveDataKey, text => modelDataVO = Json.Read<HalloweenModelDataVO>(text) ?? new());
        _ResolvingParametersData();
        EventManager.Instance.AddEventListener(UserEventType.OPEN_RECEIVE_REWARD, (_, data) =>
        {
            if (data is PayEventData { isSuccess: true, shopVO: { } pack })
                VerifyOrderCallback(pack);
        });
    }

    public override void InitNewActivityData()
    {
        ResetAutoPopIdx();
        _ResolvingParametersData();
        Player.gameDataModel.ForgetHalloweenLevels();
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

    public HalloweenModelDataVO GetData() => modelDataVO;
    public int GetBuyPrice() => buyPrice;
    public int GetSpaceNum() => spaceNum;
    public List<ItemRewardVO> GetRewardData() => rewardList;

    /// <summary>A step whose look the player has from a pack or an earlier year.</summary>
    public bool PaysCoinsInstead(int idx) => idx < Reached ? modelDataVO.paidInCoins.Contains(idx) : EventPrizes.IsOwnedLook(rewardList[idx]);

    /// <summary>What a step gives, or gave.</summary>
    public ItemRewardVO PrizeAt(int idx) => PaysCoinsInstead(idx) ? EventPrizes.CoinsInstead(CoinsForOwnedLook) : rewardList[idx];

    public void SetFirstMark(int mark) => Keep(ref modelDataVO.firstMark, mark);
    public void SetGuideState(int state) => Keep(ref modelDataVO.guide, state);
    public void SetAllUnLock(int state) => Keep(ref modelDataVO.allUnLock, state);

    public int GetHalloweenProgressNum()
        => ServerManager.Instance.GetServerItem(saveRunKey) == activityDataVo.activitySoleId
            ? Math.Max(0, ServerManager.Instance.GetServerItem(saveProgressKey).ToInt(0))
            : 0;

    public void SetHalloweenProgressNum(int num, int dotType, int oldProgress, int addValue)
    {
        ServerManager.Instance.SaveServerItem(saveRunKey, activityDataVo.activitySoleId);
        ServerManager.Instance.SaveServerItem(saveProgressKey, $"{num}");
        if (dotType > 0)
            EventDotHalloweenMethon(2, dotType, oldProgress, addValue);
    }

    /// <summary>A level of the event's own has been won. Begun in time, it counts however late that is.</summary>
    public void CreditLevel()
    {
        BeforeLastWin = GetSettlementData();
        AdvanceTo(GetHalloweenProgressNum() + 1, ByLevel);
    }

    /// <returns>False when the diamonds don't suffice, or the look is owned; nothing has changed then.</returns>
    public bool BuyNextReward()
    {
        var items = Player.itemDataModel;
        if (!CheckOpen() || Reached >= rewardList.Count || PaysCoinsInstead(Reached) || !items.judgeItemEnough((int)EItemID.Money, -buyPrice))
            return false;
        items.Spend((int)EItemID.Money, buyPrice, InfoReportSource.None, EItemChgReason.CutMoney);
        AdvanceTo((Reached + 1) * spaceNum, ByDiamonds);
        return true;
    }

    /// <summary>The track moves on by a step for each unreached reward that was bought.</summary>
    /// <param name="buyType">0 with diamonds, 1 in a pack.</param>
    public void BuyUpdateProgressNum(List<ItemRewardVO> list, int buyType)
    {
        if (!CheckOpen() || list is null)
            return;
        int bought = rewardList.Skip(Reached).Count(reward => list.Exists(other => EventPrizes.IsSame(reward, other)));
        AdvanceTo((Reached + bought) * spaceNum, buyType == 1 ? ByPack : ByDiamonds);
    }

    /// <summary>Hears of every purchase, also of those that come when no list is open.</summary>
    public void VerifyOrderCallback(ShopVO pack)
    {
        if (pack is { Kind: ProductType.HALLOWEEN_GIFT, HasSpecialsOnly: true })
            BuyUpdateProgressNum(pack.getSpecialRewardList(), 1);
    }

    public bool CheckAllUnLock() => modelDataVO.allUnLock == 0 && GetHalloweenProgressNum() >= TrackLength;
    public bool IsCheckCellItemUse(int idx) => modelDataVO.useStateDic.GetValueOrDefault(idx) == 1;

    public void SetCellItemUse(int idx, int state)
    {
        modelDataVO.useStateDic[idx] = state;
        SaveUserPBData();
    }

    public void SetCellItemUseByList(List<ItemRewardVO> list)
    {
        if (!CheckOpen())
            return;
        foreach (var used in list ?? [])
            if (rewardList.FindIndex(reward => EventPrizes.IsSame(reward, used)) is >= 0 and var idx)
                SetCellItemUse(idx, 1);
    }

    public HalloweenSettlementData GetSettlementData() => new()
    {
        spaceNum = spaceNum, maxNum = TrackLength, progressNum = Math.Min(GetHalloweenProgressNum(), TrackLength),
        itemArray = [CopyOf(Reached - 1), CopyOf(Reached)],
    };

    public long GetProDiscountTime(ShopVO shopInfo) => activityDataVo.beginTime + shopInfo.getDiscountTime() - Now;

    public List<ShopVO> GetHalloweenGiftProList()
        => [.. Player.shopDataModel.GetShopListByProductType(ProductType.HALLOWEEN_GIFT).Where(pack => GetProDiscountTime(pack) >= 1 && IsOnSale(pack))];

    public long GetGiftIconShowCountdownTime() => CheckOpen() && GetHalloweenGiftProList() is [var first, ..] ? GetProDiscountTime(first) : 0;

    public void AddAutoPopIdx(int value) => m_autoPopIdx += value;
    public bool CheckAutoPopIdx() => m_autoPopIdx > LevelsBeforePop;
    public void ResetAutoPopIdx() => m_autoPopIdx = 0;

    /// <summary>The player comes home from a won level.</summary>
    public void CheckSettlementAutoPop()
    {
        if (!IsPlaying)
        {
            ResetAutoPopIdx();
            return;
        }
        AddAutoPopIdx(1);
        if (CheckAutoPopIdx())
            MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.HALLOWEEN, other = HalloweenViewData.AfterLevels, isForcePop = CheckAllUnLock() });
    }

    /// <param name="dotType">0 a screen opened, 1 it closed, 2 the progress grew.</param>
    public void EventDotHalloweenMethon(int dotType, int uiType, int dotValue, int dotValue2)
    {
        if (dotType == 2)
            Report(new
            {
                progressBar_growth_reason = uiType, progressBar_growth_start_num = dotValue, progressBar_growth_increase_num = dotValue2,
                progressBar_growth_end_num = dotValue + dotValue2,
            });
        if (dotType is not (0 or 1))
            return;
        string what = dotType == 0 ? "interface_open_" : "interface_close_";
        Report(new Dictionary<string, object>
        {
            [what + "id"] = uiType, [what + "way"] = dotValue, [what + "level_id"] = StoreReports.Level,
            [what + "activitylevel_id"] = Player.gameDataModel.GetStageId(GameCSVType.Halloween), [what + "coin_num"] = StoreReports.Coins,
            [what + "rewards_num"] = TrackLength > 0 ? GetHalloweenProgressNum() / TrackLength : 0, [what + "diamonds_num"] = StoreReports.Diamonds,
        });
    }

    public static void Report(object values) => AnalyticInit.Send("g_HalloweenActivity", values);

    void _ResolvingParametersData()
    {
        buyPrice = Math.Max(0, GetParametersProperty("DiamondsUnlock").ToInt(0));
        spaceNum = Math.Max(0, GetParametersProperty("RewardLevel").ToInt(0));
        rewardList = RewardText.Prizes(GetParametersProperty("HalloweenReward"), ';', '|');
    }

    void AdvanceTo(int total, int reason)
    {
        var (before, first) = (GetHalloweenProgressNum(), Reached);
        if (total <= before)
            return;
        SetHalloweenProgressNum(total, reason, before, total - before);
        for (int i = first; i < Reached; i++)
        {
            // A pack has just brought its looks itself.
            if (reason == ByLevel && EventPrizes.IsOwnedLook(rewardList[i]))
                modelDataVO.paidInCoins.Add(i);
            EventPrizes.Grant(PrizeAt(i));
        }
        SaveUserPBData();
    }

    ItemRewardVO CopyOf(int idx) => idx >= 0 && idx < rewardList.Count && PrizeAt(idx) is var reward
        ? new() { id = reward.id, num = reward.num, itemType = reward.itemType, itemValue = reward.itemValue }
        : null;

    void Keep(ref int mark, int value)
    {
        mark = value;
        SaveUserPBData();
    }
}
