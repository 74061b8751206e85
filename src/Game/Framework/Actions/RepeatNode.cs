/*
 * Runs its node to the end, resets it and starts over until the count is reached.
 */
namespace QTK;

/// <summary>One node several times.</summary>
public class RepeatNode(IAction node, int repeatCount = 1) : NodeAction
{
    public int RepeatCount = repeatCount;
    int mCurRepeatCount;

    protected override void OnReset()
    {
        node.Reset();
        mCurRepeatCount = 0;
    }

    protected override void OnExecute(float dt)
    {
        if (!node.Execute(dt))
            return;
        // Compared after a round, so a count of 0 still runs the node once.
        Finished = ++mCurRepeatCount >= RepeatCount;
        if (!Finished)
            node.Reset();
    }

    protected override void OnDispose() => (node as IDisposable)?.Dispose();
}
