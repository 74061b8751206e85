/*
 * Brings offers into their open state on the device, then hands the views the data they need.
 * StartPack is the core: it returns a pack that is open, and starts a local run only where there
 * is none. Centre gathers the ice series and the packs into one view, while the other samples open
 * a single offer. The changes are made to the player's own models and partly saved.
 */
using QTK;

/// <summary>Puts offers on sale, whatever the level and the date, for the developer menu and for pictures of their views.</summary>
public static class OfferSamples
{
    /// <summary>The products of the server's packs, which follow each other like their ids.</summary>
    const int FirstServerProduct = 61;

    static long Now => TimeManager.Instance.GetTimeStamp(true);

    /// <summary>Begins the series anew with its first or second pack.</summary>
    public static void StartIceGift(int order)
    {
        // The index counts from 0 and the order from 1: StartIceGift(2) stores 1. OpenNext then
        // opens the pack by that index, so the new record must be in place before it.
        Player.specialGiftModel.iceSpecialGiftVO = new() { giftIndex = order - 1 };
        Player.specialGiftModel.OpenNext();
    }

    /// <summary>A run that the server knows nothing of, unless the pack is open already.</summary>
    public static CommonActivityGiftBaseModel StartPack(ActivityTypeID type)
    {
        // A type without a pack of its own falls back to the common prop pack.
        var pack = GiftIntegrationModel.PackOf(type) ?? Player.commonPropGiftModel;
        // An open pack is returned as it is, so calling this twice does not restart its run.
        if (pack.JudgeCommonGiftSysOpen(ActivityStatus.DEFAULE_PARAM))
            return pack;
        // Clears the remains of an earlier run before a new one is set up.
        pack.StopActivity("", false);
        // Packs that can fill themselves from local data are finished here; the rest need the
        // made-up activity below.
        if (pack.InitStrategyGiftLocalData())
            return pack;
        // Relies on the types having consecutive values in the order of the products:
        // COMMON_GOLD_GIFT gives 61, the type after it 62.
        int product = FirstServerProduct + (type - ActivityTypeID.COMMON_GOLD_GIFT);
        // The minus sign marks the run as a local one, and makes its id differ from pack to pack.
        pack.activityDataVo = new() { activitySoleId = $"-{product}", beginTime = Now, countdown = 1, parameters = new() { ["id"] = product } };
        // Chooses the product from the activity data just set, so it has to follow that line and
        // precede the save.
        pack.SetCurCommonActivityProduct(true);
        pack.SaveUserPBData();
        return pack;
    }

    [ViewSample("GiftIntegrationView"), ViewSample("GiftIntegrationCommonGoldView"), ViewSample("GiftIntegrationCommonGemView")]
    [ViewSample("GiftIntegrationCommonMixtureView"), ViewSample("GiftIntegrationStrategyGoldView"), ViewSample("GiftIntegrationStrategyGemView")]
    [ViewSample("IceGiftNewView"), ViewSample("IceGiftView")]
    public static GiftIntegrationViewData Centre()
    {
        // Leaves a running ice series alone and starts it with its first pack otherwise.
        if (!Player.specialGiftModel.GetIceGiftOpenState())
            StartIceGift(1);
        Player.giftIntegrationModel.AddActivityTypeId(ActivityTypeID.ICE);
        // Registers the type of the pack that StartPack returns, after it has been opened. Types
        // without a pack are left out, so the fallback in StartPack is not used here.
        foreach (var type in Enum.GetValues<ActivityTypeID>().Where(static type => GiftIntegrationModel.PackOf(type) is not null))
            Player.giftIntegrationModel.AddActivityTypeId(StartPack(type).Type);
        return new() { state = OfferState.FromIcon };
    }

    [ViewSample("CommonGiftView")]
    public static object Props() => new CommonGiftViewData { dataModel = StartPack(ActivityTypeID.COMMON_PROP_GIFT) };

    [ViewSample("CommonStrategyGiftView")]
    public static object Strategy() => new CommonStrategyGiftViewData { dataModel = StartPack(ActivityTypeID.PREFERENTIAL_GIFT_GOLD) };

    [ViewSample("StarGiftView")]
    public static object Stars() => new StarGiftViewData();

    [ViewSample("StarGiftCloud")]
    public static object Cloud() => new StarGiftCloudData();

    [ViewSample("RemoveADsView"), ViewSample("RemoveADsGiftView")]
    public static object NoAds()
    {
        // Puts the end of the limited offer one day ahead, then saves it.
        Player.userADDataModel.userADDataVO.noAdsLimitedGiftCloseTime = Now + TimeSpan.SecondsPerDay;
        Player.userADDataModel.SaveUserData();
        return null;
    }

    [ViewSample("FurnitureGiftView")]
    public static object Furniture()
    {
        // The end must lie ahead for the offer to be running; four days are given.
        Player.furnitureModel.SetEnd(Now + 4 * TimeSpan.SecondsPerDay);
        return new FurnitureGiftViewData { state = OfferState.FromIcon };
    }

    [ViewSample("StarGiftMainUICloud", Seconds = 5)]
    public static object Sky()
    {
        // The cloud component is looked up after a short wait, since it must exist in the scene by
        // then. A fresh StarGiftCloudData supplies the gift type.
        Tween.After(0.05, static () => GameObject.FindComponent<StarGiftMainUICloudLogic>().InitStarGiftCloud(new StarGiftCloudData().giftType));
        return null;
    }
}
