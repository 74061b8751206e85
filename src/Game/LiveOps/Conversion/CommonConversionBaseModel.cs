using QTK;

/// <summary>An event whose levels drop a currency, for which a ladder of rewards is climbed. What is left in the end is changed into an item.</summary>
public class CommonConversionBaseModel : ActivityBaseDataModel
{
    /// <summary>States of a step. One that is waiting is unlocked, but the step before it has not been claimed.</summary>
    public const int Locked = 0, Claimable = 1, Claimed = 2, Waiting = 3;

    const string saveDataBaseKey = "DATA_KEY_CONVERSION_";

    public string saveDataKey = "";
    public CommonConversionBaseData modelDataVO = new();
    public int m_ConversionCurrencyId;
    public bool m_HaveEndConvertItem;
    /// <summary>The event wants to hear of taps on the town.</summary>
    public bool m_HaveSceneListener;

    List<CommonConversionRewardItem> m_RewardItemList;

    public override void InitModel()
    {
        base.InitModel();
        InitModelChild();
        if (m_HaveSceneListener)
            EventManager.Instance.AddEventListener(UserEventType.SCENE_CLICK_EVENT, EventOnTouchMould);
    }

    public override void InitData() => SetSaveDataKey(activityTypeId);
    public virtual void InitModelChild() => Restore(saveDataKey, text => modelDataVO = Json.Read<CommonConversionBaseData>(text) ?? new());

    public void SetSaveDataKey(string typeId)
    {
        saveDataKey = typeId.IsNullOrEmpty() ? saveDataKey : saveDataBaseKey + typeId;
        Log.I(" >>--> WZ : 通用兑换 存储数据Key 设置 = {0} | {1} (key under which this exchange is saved)", saveDataKey, typeId);
    }

    public string GetSaveDataKey() => saveDataKey;

    public override void InitNewActivityData(ActivityVO modelData)
    {
        ClearOldActivityData();
        InitCommonDataCoverage(modelData);
    }

    public override void ClearOldActivityData() => (m_RewardItemList, modelDataVO) = (null, new());

    public override void SaveUserPBData()
    {
        base.SaveUserPBData();
        if (saveDataKey.IsNotNullAndEmpty())
            SaveItem(saveDataKey, Json.Write(modelDataVO));
    }

    /// <summary>The player's own run waits for its last reward until the next one has begun.</summary>
    public override bool CheckIsOverdue(ActivityVO dataVO, List<ActivityVO> listVO)
    {
        long now = Now;
        if (dataVO.id != activityDataVo.activitySoleId || dataVO.id.IsNullOrEmpty())
            return dataVO.endTime < now;
        return activityDataVo.showTime < now && listVO?.Exists(other => other.id != dataVO.id && other.beginTime <= now && now <= other.endTime) is true;
    }

    public override ActivityStatus GetStatus(bool judgeLoadFinish)
    {
        var run = activityDataVo;
        long now = Now;
        if ((judgeLoadFinish && !StaticDataManager.instance.IsLoadFinish(false)) || run.beginTime <= 0)
            return ActivityStatus.NONE;
        if (now < run.beginTime)
            return activityStatus;
        if (now <= run.endTime)
            return activityStatus = ActivityStatus.PLAYING;
        if (now <= run.showTime)
            return activityStatus = ActivityStatus.SHOW;
        if (GetOverSettlement().num >= 1)
            return activityStatus = ActivityStatus.REWARD;
        StopActivity("", false);
        return ActivityStatus.END;
    }

    public virtual int GetConversionCurrencyId() => m_ConversionCurrencyId;
    public virtual bool CheckBackMainUIAutoPop() => false;
    public virtual bool CheckSettlementAutoPop() => false;
    public virtual void EventOnTouchMould(int tag, object data) { }
    public virtual void EventDotMethod(string name, int eventType, List<string> data) { }

    /// <summary>What a won level drops; a count of 0 when it doesn't count for the event.</summary>
    public virtual ItemVO GetSettlementAddItemVoData(int levelNum)
    {
        if (!CountsWin)
            return new();
        var stretches = GetParametersProperty("ClearanceReward").Split(';').Select(CommonConversionSettlementReward.Read);
        return new() { id = GetConversionCurrencyId(), num = stretches.FirstOrDefault(stretch => stretch.Holds(levelNum))?.rewardNum ?? 0 };
    }

    /// <summary>Shows the time left on an icon, or hides the icon.</summary>
    public virtual void UpdateIconViewUI(GameObject gameObj, Text timeText)
    {
        if (!gameObj.Exists() || !timeText.Exists())
            return;
        if (GetCountDownShow() is { Length: > 0 } left)
            timeText.Value = left;
        else
            gameObj.SetActive(false);
    }

    public virtual int GetGiftDataId() => GetParametersProperty("Shopid").ToInt(-1);
    public virtual int GetGiftDataType() => -1;

    /// <summary>The event's pack; null once it has been bought.</summary>
    public ShopVO GetGiftProduct()
        => Player.shopDataModel.GetShopVOById(GetGiftDataId(), static product => !ProductModel.Instance.isProductPurchasedByShopId(product.id));

    /// <summary>What the currency that is left is worth. It is not taken here.</summary>
    public virtual ItemVO GetOverSettlement()
    {
        if (RewardText.Numbers(GetParametersProperty("Ratio"), ';', '|') is not [[var ratio, var item, ..], ..])
            return new();
        int held = Player.itemDataModel.GetItemNum(GetConversionCurrencyId());
        return new() { id = Math.Max(0, item), num = ratio > 0 ? (int)MathF.Ceiling((float)held / ratio) : 0 };
    }

    public List<CommonConversionRewardItem> getRewardItemList() => m_RewardItemList ??=
    [
        .. RewardText.Numbers(GetParametersProperty("RewardConfig"), ';', '|').Where(entry => entry.Length >= 4)
            .Select((entry, i) => new CommonConversionRewardItem { rewardIdx = i, rewardItem = RewardText.Prize(entry), needNum = entry[3] }),
    ];

    public int GetUnLockNum() => modelDataVO.m_UnLockNum;

    public void SetUnLockNum(int addNum)
    {
        modelDataVO.m_UnLockNum += addNum;
        SaveUserPBData();
    }

    /// <summary>How many of the ladder's costumes the player owns.</summary>
    public int GetUnLockCosplayNum() => getRewardItemList().Count(static step
        => step.rewardItem is ItemRewardVO { itemType: ItemRewardType.Cosplay } look
            && !Player.cosplayDataModel.isCosplayLock(look.id, look.itemValue));

    public int GetRewardState(int idx)
        => modelDataVO.m_RewardStateDic?.GetValueOrDefault(idx) is { } stored and not Locked ? stored : idx < GetUnLockNum() ? Claimable : Locked;

    public void SetRewardState(int idx, int state)
    {
        (modelDataVO.m_RewardStateDic ??= [])[idx] = state;
        SaveUserPBData();
    }

    /// <param name="isOnly">Steps are claimed in their order.</param>
    public int GetCurrentCanClamState(int idx, int maxCount, bool isOnly)
    {
        int state = GetRewardState(idx);
        return state != Locked && isOnly && idx > 0 && idx < maxCount && GetRewardState(idx - 1) != Claimed ? Waiting : state;
    }

    /// <summary>The step to look at.</summary>
    public int GetCurrentCanClamIdx(int maxCount)
        => Enumerable.Range(0, Math.Max(0, maxCount)).FirstOrDefault(idx => GetCurrentCanClamState(idx, maxCount, true) < Claimed);

    public int GetCurrentNeedItemNum() => getRewardItemList().ElementAtOrDefault(GetUnLockNum())?.needNum ?? 0;
}
