/*
 * Invokes its delegates in order, all within one step, and then finishes.
 */
namespace QTK;

/// <summary>Calls, and is done.</summary>
public sealed class EventAction : PooledAction<EventAction>
{
    Action[] onExecuteEvents = [];

    public static EventAction Allocate(params Action[] onExecuteEvents)
    {
        var node = Take();
        node.onExecuteEvents = onExecuteEvents;
        return node;
    }

    public override void OnRecycled()
    {
        // Lets go of the delegates, so that a pooled node doesn't keep their targets alive.
        onExecuteEvents = [];
        base.OnRecycled();
    }

    protected override void OnExecute(float dt)
    {
        // Null entries are skipped.
        foreach (var call in onExecuteEvents)
            call?.Invoke();
        Finished = true;
    }
}
