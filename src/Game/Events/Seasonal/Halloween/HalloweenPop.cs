using QTK;

/// <summary>It introduces the event once; later it only comes when it is asked for, after some won levels and after a reward.</summary>
public sealed class HalloweenPop() : MainPop(MainPopId.HALLOWEEN)
{
    public override bool IsOver => !Player.halloweenModel.CheckOpen();

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => Player.halloweenModel is { CanPlay: true } halloween && halloween.GetData().firstMark == 0 && WithIntroduction(request);

    public override void Open(MainPopCheckData request)
    {
        RecordSign();
        Show<HalloweenViewLogic>(new HalloweenViewData { state = request.state, showType = request.other });
    }
}
