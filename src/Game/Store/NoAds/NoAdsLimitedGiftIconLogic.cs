using QTK;

/// <summary>The icon of the short offer of days without ads.</summary>
public sealed class NoAdsLimitedGiftIconLogic : OfferIconLogic
{
    protected override long? SecondsLeft => Player.userADDataModel.CanShowLimitedNoAdsIcon() ? RemoveADsGiftViewLogic.SecondsLeft : null;

    protected override void Open() => Show<RemoveADsGiftViewLogic>(null, ViewManager.ViewLayer.POP);
}
