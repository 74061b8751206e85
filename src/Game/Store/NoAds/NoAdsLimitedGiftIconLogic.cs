using QTK;

/// <summary>The icon of the short offer of days without ads.</summary>
public sealed class NoAdsLimitedGiftIconLogic : OfferIconLogic
{
    protected override long? SecondsLeft => Player.userADDataModel.CanShowLimitedNoAdsIcon() ? RemoveADsGiftViewLogic.SecondsLeft : null;

    public override void OnUpdateTime(int tag, object data)
    {
        if (MainPopManager.Instance.currentSceneType == CurrentSceneType.MAIN)
            base.OnUpdateTime(tag, data);
    }

    protected override void Open() => Show<RemoveADsGiftViewLogic>(null, ViewManager.ViewLayer.POP);
}
