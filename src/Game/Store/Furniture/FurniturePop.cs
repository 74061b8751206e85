/*
 * Pops up the furniture gift on a new day while it is open, passing the request's state on to the
 * dialog.
 */
using QTK;

public sealed class FurniturePop() : MainPop(MainPopId.FURNITURE)
{
    public override bool IsOffer => true;

    public override bool IsOver => !Player.furnitureModel.JudgeFurnitureSysIsOpen();

    /// <summary>
    /// WithStateBySign comes last, so it is not called for a gift that is not due.
    /// </summary>
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => IsNewToday && Player.furnitureModel.JudgeFurnitureSysIsOpen() && WithStateBySign(request);

    public override void Open(MainPopCheckData request)
    {
        RecordSign();
        Show<FurnitureGiftViewLogic>(new FurnitureGiftViewData { state = request.state });
    }
}
