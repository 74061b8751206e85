/*
 * Brings the ice gift up among the main pops. IsDue asks the model whether a pack is open or due.
 * Open then tries to start one, reports an error code if none is open, and closes one whose time
 * is up before the base class takes over.
 */
using QTK;

public sealed class IceGiftPop() : GiftCentrePop(MainPopId.ICE_GIFT, ActivityTypeID.ICE)
{
    const int NoProduct = 1;

    static SpecialGiftModel Ice => Player.specialGiftModel;

    public override bool IsOver => Ice.GetIceGiftOpenState() && base.IsOver;

    protected override bool IsOnOffer => Ice.GetIceGiftOpenState() && Ice.SecondsLeft > 0;

    /// <summary>
    /// A pack that is already open also needs IsNewToday; one still to be opened does not.
    /// </summary>
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => Ice.GetIceCanOpen() && (!Ice.GetIceGiftOpenState() || IsNewToday) && WithStateBySign(request);

    public override void Open(MainPopCheckData request)
    {
        Ice.OpenIceActivity();
        if (!Ice.GetIceGiftOpenState())
            AnalyticInit.ErrorCodeDataAnalytic(NoProduct);
        else if (Ice.SecondsLeft <= 0)
            Ice.CloseIceActivity(false);
        base.Open(request);
    }
}
