namespace QTK;

/// <summary>Tells a timeline's listener that a named moment has come.</summary>
public sealed class KeyEventAction(string eventName, TimelineNode timelineNode) : NodeAction
{
    protected override void OnExecute(float dt)
    {
        timelineNode.OnKeyEventsReceivedCallback?.Invoke(eventName);
        Finished = true;
    }
}
