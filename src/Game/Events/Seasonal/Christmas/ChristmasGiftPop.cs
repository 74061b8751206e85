/*
 * Offers the Christmas pack unasked, at most when it is new today, Christmas itself is open and
 * the model still has a first product to give.
 */
using QTK;

public sealed class ChristmasGiftPop() : MainPop(MainPopId.CHRISTMAS_GIFT)
{
    public override bool IsOffer => true;

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => IsNewToday && Player.christmasModel.CheckOpen() && Player.christmasModel.GetChristmasGiftProduct(0) is not null && WithStateBySign(request);

    public override void Open(MainPopCheckData request)
    {
        RecordSign();
        Show<ChristmasGiftViewLogic>(new ChristmasGiftViewData { state = request.state });
    }
}
