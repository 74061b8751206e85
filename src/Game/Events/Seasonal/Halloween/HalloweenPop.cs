using QTK;

/// <summary>It only comes when it is asked for: after some won levels, and after a reward.</summary>
public sealed class HalloweenPop() : MainPop(MainPopId.HALLOWEEN)
{
    public override bool IsOver => !Player.halloweenModel.CheckOpen();

    public override void Open(MainPopCheckData request)
    {
        RecordSign();
        Show<HalloweenViewLogic>(new HalloweenViewData { state = request.state, showType = request.other });
    }
}
