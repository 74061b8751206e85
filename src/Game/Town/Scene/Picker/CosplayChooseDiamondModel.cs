using QTK;

/// <summary>A pack of diamonds that the picker offers for a while to players who have few, so many times a day.</summary>
public class CosplayChooseDiamondModel : BaseModel
{
    public const string cacheDataKey = "CosplayChooseDiamondModelKey";

    public CosplayChooseDiamondModelDataVO userCosplayDiamondModelData = new();
    public int openLimitLevel;
    /// <summary>It is for those who have fewer diamonds than this.</summary>
    public int diamondLimitValue;
    /// <summary>1: the picker's videos stay on offer beside it.</summary>
    public int adRewardIsShow;
    public int everyDayOpenCount;

    ShopVO curDiamondPro;

    static long Now => TimeManager.Instance.GetTimeStamp(true);
    static int Today => TimeManager.GetTodayDayID().ToInt();
    int StartedToday => userCosplayDiamondModelData.todayInterstitialCount is [var day, var count] && day == Today ? count : 0;

    /// <param name="step">show, open, buy or close.</param>
    public static void Report(string step)
        => AnalyticInit.OnEvent("g_cosplayDiamondGift", Json.Write(new Dictionary<string, int> { ["g_cosplayDiamondGift_" + step] = 1 }));

    public override void InitModel()
    {
        Restore(cacheDataKey, json => userCosplayDiamondModelData = Json.Read<CosplayChooseDiamondModelDataVO>(json) ?? new());
        if (IdList.Read(StaticDataManager.instance.getConfigConstant("CosplayDiamondGift", "10|240|1|1"), '|') is [var level, var few, var ads, var daily])
            (openLimitLevel, diamondLimitValue, adRewardIsShow, everyDayOpenCount) = (level, few, ads, daily);
    }

    public bool CosplayDiamondGiftIsOpen() => GetCurDinmondProduct() is not null && StartedToday < everyDayOpenCount
        && Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).stage >= openLimitLevel
        && Player.itemDataModel.GetItemNum((int)EItemID.Money) < diamondLimitValue;

    public ShopVO GetCurDinmondProduct()
        => curDiamondPro ??= Player.shopDataModel.GetShopListByProductType(ProductType.COSPLAYCHOSE_GIFT).FirstOrDefault();

    /// <summary>Another kind of player gets another pack.</summary>
    public void ResetDinmondProduct() => curDiamondPro = null;

    public void OpenNewDiamondActivity()
    {
        if (GetCurDinmondProduct() is not { } product)
            return;
        var gift = userCosplayDiamondModelData;
        (gift.todayInterstitialCount, gift.startTime, gift.endTime) = ([Today, StartedToday + 1], Now, Now + product.timer);
        SaveUserData();
    }

    public void ClearOldActivityData()
    {
        userCosplayDiamondModelData.startTime = userCosplayDiamondModelData.endTime = 0;
        SaveUserData();
    }

    /// <summary>Its end is told once; after that there is none.</summary>
    public virtual ActivityStatus GetStatus()
    {
        var gift = userCosplayDiamondModelData;
        if (!StaticDataManager.instance.IsLoadFinish(false) || gift is { startTime: 0, endTime: 0 } || Now < gift.startTime)
            return ActivityStatus.NONE;
        if (Now < gift.endTime)
            return ActivityStatus.PLAYING;
        ClearOldActivityData();
        return ActivityStatus.END;
    }

    public long GetCountDownTime(ActivityStatus status)
        => (status == ActivityStatus.DEFAULE_PARAM ? GetStatus() : status) == ActivityStatus.PLAYING ? userCosplayDiamondModelData.endTime - Now : 0;

    public void SaveUserData() => SaveItem(cacheDataKey, SerializeHelper.ToJson(userCosplayDiamondModelData));
}
