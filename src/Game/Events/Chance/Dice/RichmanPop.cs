/*
 * Brings the board up from the main screen's pops, at most on a new day and while the icon is
 * wanted. After the run it is over only once no dice are left to swap or the event has closed.
 */
using QTK;

public sealed class RichmanPop() : MainPop(MainPopId.RICHMAN)
{
    public override bool IsOver => !Player.richmanModel.CheckOpen() || !Player.richmanModel.IsPlaying() && Player.richmanModel.GetOwnGeneralItemCount() == 0;

    public override void Open(MainPopCheckData request) => Show<RichmanViewLogic>(new RichmanViewData { state = request.state });

    public override bool IsDue(MainPopCheckData request, MainPopType reason) => IsNewToday && Player.richmanModel.HasIcon
        && WithIntroduction(request);
}
