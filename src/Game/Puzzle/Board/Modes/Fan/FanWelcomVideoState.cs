/*
 * Places the boards of a fan level for its welcome scene and keeps the fan map in step through
 * events. Each board takes an equal share of the circle; UIFanIndex of FanTransitVideoState
 * carries the current blade over to that state.
 */
using Level = CustomEvent.EventTypeVal;

/// <summary>The fan swings each of its boards through the window, and its map turns along.</summary>
public sealed class FanWelcomVideoState(StateMachine machine) : MultipleLevelWelcomVideoState(machine)
{
    public override void SetFirstPlane()
    {
        View.PlanesFanToNext(360f / BoardCount, 0, true, null);
        Dispatch(Level.ShowFanMap, BoardCount);
        Dispatch(Level.ShowFanTile, m_gamePlayConfig.IndexList[0]);
    }

    public override void SetTargetLevel(int targetIndex)
    {
        int blade = FanTransitVideoState.UIFanIndex = m_gamePlayConfig.IndexList[targetIndex];
        Log.I($"====now index:{View.nowPlane?.GameObject.Name}===delta:{Math.Abs(BoardCount - blade)}===count:{blade} nowindex:{targetIndex}");
        Dispatch(Level.ShowFanMap, BoardCount);
        // With four boards a share is 90 degrees, so blade 1 needs three of them, 270 degrees, in
        // no time.
        View.PlanesFanToNext(360f / BoardCount * Math.Abs(BoardCount - blade), 0, true, null);
        Dispatch(Level.SetTargetFan, blade);
        MakeCurrent(targetIndex);
        Dispatch(Level.ShowLevelText);
    }

    public override void DoLevelAnim(float dt)
    {
        Step(TurnSeconds);
        View.PlanesFanToNext(360f / BoardCount, TurnSeconds, true, null);
        // The cast drops any fraction of a second.
        Dispatch(Level.UIFanRotate, (int)TurnSeconds);
        if (m_gameIndex == m_targetIndex)
            Dispatch(Level.ShowOneFanTile, FanTransitVideoState.UIFanIndex = m_targetIndex);
    }
}
