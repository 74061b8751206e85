/// <summary>The furniture gift's icon.</summary>
public sealed class FurnitureGiftIconUIViewLogic : OfferIconLogic
{
    /// <summary>
    /// Null below 1 second. Asking also resets the gift once its product is gone or no end is set.
    /// </summary>
    protected override long? SecondsLeft => Player.furnitureModel.GetCountDownTime() is >= 1 and var seconds ? seconds : null;

    protected override void Open() => Show<FurnitureGiftViewLogic>(new FurnitureGiftViewData { state = OfferState.FromIcon });
}
