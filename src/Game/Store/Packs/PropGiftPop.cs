/*
 * Pops up the prop pack when it is new today and its activity is open. Opening records the sign
 * first, then shows the dialog with the state from the request.
 */
using QTK;

public sealed class PropGiftPop() : MainPop(MainPopId.COMMON_PROP_GIFT)
{
    public override bool IsOffer => true;

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => IsNewToday && Player.commonPropGiftModel.JudgeCommonGiftSysOpen(ActivityStatus.DEFAULE_PARAM) && WithStateBySign(request);

    public override void Open(MainPopCheckData request)
    {
        RecordSign();
        Show<CommonGiftViewLogic>(new CommonGiftViewData { dataModel = Player.commonPropGiftModel, state = request.state });
    }
}
