/// <summary>The gift centre's icon, with the time of the pack that ends first.</summary>
public sealed class GiftIntegrationIconUIViewLogic : OfferIconLogic
{
    protected override long? SecondsLeft => Player.giftIntegrationModel.CheckGiftIntegrationOpen() is (true, var seconds) ? seconds : null;

    protected override void Open() => Show<GiftIntegrationViewLogic>(new GiftIntegrationViewData { state = OfferState.FromIcon });
}
