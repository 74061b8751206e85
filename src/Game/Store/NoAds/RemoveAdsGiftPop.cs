/*
 * Pops up RemoveADsGiftViewLogic when the ad data allows the limited offer; neither the request
 * nor the reason changes the answer.
 */
using QTK;

public sealed class RemoveAdsGiftPop() : MainPop(MainPopId.REMOVE_ADS_LimitedGift)
{
    public override bool IsOffer => true;
    public override bool IsDue(MainPopCheckData request, MainPopType reason) => Player.userADDataModel.CanPopLimitedNoAdsView(false);
    public override void Open(MainPopCheckData request) => Show<RemoveADsGiftViewLogic>(null, ViewManager.ViewLayer.POP);
}
