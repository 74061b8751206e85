/*
 * Offers the takeaway unasked when it is new today, open and HasMore holds. WithIntroduction is
 * asked last, so it touches the request only when all else agrees.
 */
using QTK;

public sealed class TakeawayPop() : MainPop(MainPopId.TAKEAWAY)
{
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => IsNewToday && Player.takeawayModel.CheckOpen() && Player.takeawayModel.HasMore && WithIntroduction(request);

    public override void Open(MainPopCheckData request) => Show<TakeawayViewLogic>(new TakeawayViewData { state = request.state });
}
