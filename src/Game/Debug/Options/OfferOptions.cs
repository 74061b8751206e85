/*
 * Opens the offers' dialogs and icons from the debug menu. Where an offer needs data, OfferSamples
 * supplies or starts it, and Show then hides the console and opens the view. Three properties
 * choose the variant: OfferPack the pack, IsSecondIceGift the ice gift's step, and IsStarGiftSold
 * whether stars are sold or earned by a video. StartIceGift runs before the views and icons that
 * present the ice gift.
 */
using QTK;

/// <summary>Every offer at once, also those that no screen leads to. The server's own runs begin with "Start event".</summary>
[OptionCategory("礼包", "Offers")]
public sealed class OfferOptions : DeveloperOptions
{
    /// <summary>
    /// The values are ActivityTypeID numbers, since ShowPack casts them. Members without a number
    /// count on from the one before, so Diamonds is 1008, Mixture 1010 and StrategyGold 1021; a
    /// member put in between would shift those after it.
    /// </summary>
    public enum Pack { Gold = 1007, Diamonds, Props, Mixture, StrategyDiamonds = 1020, StrategyGold }

    [Option("礼包", "Pack")] public Pack OfferPack { get; set; } = Pack.Gold;
    [Option("破冰第二档", "The ice gift's second pack")] public bool IsSecondIceGift { get; set; }
    [Option("星星礼包付费", "Stars for sale, not for a video")] public bool IsStarGiftSold { get; set; }

    StarGiftType StarGift => IsStarGiftSold ? StarGiftType.StarGift_IAP : StarGiftType.StarGift_Video;

    [Option("礼包中心", "Gift centre, with every page")]
    public void ShowGiftCentre()
    {
        StartIceGift();
        Show<GiftIntegrationViewLogic>(OfferSamples.Centre());
    }

    [Option("单独礼包", "The pack in a dialog of its own")]
    public void ShowPack()
    {
        var pack = OfferSamples.StartPack((ActivityTypeID)OfferPack);
        // The started pack decides the dialog, not the chosen member: isLocalData leads to the
        // strategy view, anything else to the common one, and each takes its own type of data.
        if (pack.isLocalData)
            Show<CommonStrategyGiftViewLogic>(new CommonStrategyGiftViewData { dataModel = pack, state = OfferState.FromIcon });
        else
            Show<CommonGiftViewLogic>(new CommonGiftViewData { dataModel = pack, state = OfferState.FromIcon });
    }

    [Option("破冰礼包", "Ice gift in a dialog of its own")]
    public void ShowIceGift()
    {
        StartIceGift();
        Show<IceGiftViewLogic>(new IceGiftViewData { state = OfferState.FromIcon });
    }

    [Option("单独图标", "Icons of the ice gift and the strategy packs")]
    public void ShowPackIcons()
    {
        // Without MainIcons in the scene nothing is started, and the console stays open because it
        // is hidden only after this check.
        if (GameObject.FindComponent<MainIcons>() is not { } icons)
            return;
        DebugConsole.HidePanel();
        StartIceGift();
        // Place gives null for an icon that can't be shown, and the others still get their turn.
        // For the two strategy icons a null also skips the argument, so their pack isn't started
        // either.
        Place(icons, MainUIButtonType.IceGiftIconUIView_Right)?.init();
        (Place(icons, MainUIButtonType.CommonStrategyGiftIconGoldUIView_Right) as CommonGiftIconUIViewLogic)
            ?.SetData(OfferSamples.StartPack(ActivityTypeID.PREFERENTIAL_GIFT_GOLD));
        (Place(icons, MainUIButtonType.CommonStrategyGiftIconGemUIView_Right) as CommonGiftIconUIViewLogic)
            ?.SetData(OfferSamples.StartPack(ActivityTypeID.PREFERENTIAL_GIFT_GEM));
    }

    [Option("星星礼包", "Star gift")] public void ShowStarGift() => Show<StarGiftViewLogic>(new StarGiftViewData { giftType = StarGift });
    [Option("星星云", "Send the star cloud")] public void SendStarCloud() => GameObject.FindComponent<StarGiftMainUICloudLogic>()?.InitStarGiftCloud(StarGift);
    [Option("重置星星礼包时间", "End the star clouds' rest")] public void WakeStarClouds() => StarGiftMainUICloudLogic.TestAddTime();
    [Option("去广告", "No more ads")] public void ShowRemoveAds() => Show<RemoveADsViewLogic>(null);
    [Option("限时去广告", "Days without ads")] public void ShowNoAdsGift() => Show<RemoveADsGiftViewLogic>(OfferSamples.NoAds());
    [Option("家具礼包", "Furniture gift")] public void ShowFurnitureGift() => Show<FurnitureGiftViewLogic>(OfferSamples.Furniture());

    void StartIceGift() => OfferSamples.StartIceGift(IsSecondIceGift ? 2 : 1);

    /// <summary>
    /// ShowMainUIButton answers whether the icon came up, and only then is its logic asked for.
    /// </summary>
    static MainUIButtonLogic Place(MainIcons icons, MainUIButtonType type) => icons.ShowMainUIButton(type, true) ? icons.LogicOf(type) : null;

    /// <summary>
    /// The data is a plain object, so the compiler can't tell whether it fits the view; the caller
    /// has to pair the two correctly.
    /// </summary>
    static void Show<T>(object data) where T : BaseViewLogic
    {
        DebugConsole.HidePanel();
        ViewManager.Instance.ShowView<T>(data, ViewManager.ViewLayer.NORMAL, true);
    }
}
