using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The solved board's letters fly to the map, and the fan swings the next board in.</summary>
public sealed class FanTransitVideoState(StateMachine machine) : TransitVideoState(machine)
{
    /// <summary>The map's blade that is being played. Every welcome sets it.</summary>
    public static int UIFanIndex = -1;

    static FanTransitVideoState() => Frame.Resetting += static () => UIFanIndex = -1;

    public override void SwitchToNextPlane()
    {
        Dispatch(Level.FinishOneFanTile);
        base.SwitchToNextPlane();
        View.PlanesFanToNext(360f / BoardCount, TurnSeconds, false, null);
        Dispatch(Level.UIFanRotate, (int)TurnSeconds);
        this.After(TurnSeconds, OnAnimOver);
    }

    void OnAnimOver()
    {
        UIFanIndex = (UIFanIndex + 1) % BoardCount;
        Log.I($"====fShowFanTilePlanesFanToNext ShowOneFanTile:{UIFanIndex}");
        Dispatch(Level.ShowOneFanTile, UIFanIndex);
        NoteFinishTime();
        m_Machine.ChangeState(StateType.DrawingWords);
    }
}
