/*
 * Decides when the dining car screen comes up unasked, and opens it with a show type raised to at
 * least 0, so -1 becomes NONE.
 */
using QTK;

public sealed class DiningCarPop() : MainPop(MainPopId.DINING_CAR)
{
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => IsNewToday && Player.diningCarModel.CheckOpen() && Player.diningCarModel.HasMore && WithIntroduction(request);

    public override void Open(MainPopCheckData request)
        => Show<DiningCarViewLogic>(new DiningCarViewData { state = request.state, showType = Math.Max(0, request.other) });
}
