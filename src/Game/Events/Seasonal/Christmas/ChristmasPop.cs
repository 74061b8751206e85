/*
 * Offers the Christmas screen as a pop-up when it is new today, the event is open and HasMore
 * still finds something to show or win.
 */
using QTK;

public sealed class ChristmasPop() : MainPop(MainPopId.CHRISTMAS)
{
    public override bool IsOver => !Player.christmasModel.CheckOpen();

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => IsNewToday && Player.christmasModel.CheckOpen() && Player.christmasModel.HasMore && WithIntroduction(request);

    public override void Open(MainPopCheckData request) => ChristmasPreheatViewLogic.Open(new() { state = request.state });
}
