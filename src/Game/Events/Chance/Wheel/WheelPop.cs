using QTK;

public sealed class WheelPop() : MainPop(MainPopId.WHEEL)
{
    public override bool IsOver => Wheel.getLastWheelReward() is null && !Wheel.judgeWheelIsOpen();

    static WheelModel Wheel => Player.wheelModel;

    public override void Open(MainPopCheckData request)
    {
        Wheel.showWheelView();
        Wheel.SaveWheelViewAutoPopDayID();
    }

    /// <summary>A prize that still waits is offered even when the wheel has closed.</summary>
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => Wheel.getLastWheelReward() is not null || IsNewToday && Wheel.judgeWheelIsOpen() && !Wheel.TodayIsAutoPoped() && WithIntroduction(request);
}
