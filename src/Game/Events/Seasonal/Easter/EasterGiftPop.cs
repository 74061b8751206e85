/*
 * Offers Easter's pack unasked when it is new today, on sale and passed by WithStateBySign; Open
 * records the sign first.
 */
using QTK;

public sealed class EasterGiftPop() : MainPop(MainPopId.EASTER_GIFT)
{
    public override bool IsOffer => true;

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => IsNewToday && Player.commonEasterConversionModel.CheckGiftOpen() && WithStateBySign(request);

    public override void Open(MainPopCheckData request)
    {
        RecordSign();
        Show<EasterGiftViewLogic>();
    }
}
