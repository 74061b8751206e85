/*
 * Passes itself to a callback on its first step, then stays unfinished until Finish or Break is
 * called on it.
 */
namespace QTK;

/// <summary>Hands itself to someone who will call <see cref="NodeAction.Finish"/>.</summary>
public sealed class OnlyBeginAction : PooledAction<OnlyBeginAction>
{
    Action<OnlyBeginAction> beginAction;

    public static OnlyBeginAction Allocate(Action<OnlyBeginAction> beginAction)
    {
        var node = Take();
        node.beginAction = beginAction;
        return node;
    }

    public override void OnRecycled()
    {
        beginAction = null;
        base.OnRecycled();
    }

    /// <summary>
    /// Finishing inside the callback is allowed and ends the node in the same step.
    /// </summary>
    protected override void OnBegin() => beginAction?.Invoke(this);
}
