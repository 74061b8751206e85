/*
 * Opens the rabbit's meadow unasked, when it is new today and the open event still has something
 * to do. The request's state travels on to the view.
 */
using QTK;

public sealed class EasterPop() : MainPop(MainPopId.EASTER)
{
    public override bool IsOver => !Player.commonEasterConversionModel.CheckOpen();

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => IsNewToday && Player.commonEasterConversionModel is var easter && easter.CheckOpen() && easter.HasMore && WithIntroduction(request);

    public override void Open(MainPopCheckData request) => Show<EasterViewLogic>(new EasterViewData { state = request.state });
}
