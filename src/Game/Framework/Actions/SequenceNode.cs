/*
 * Runs its nodes in the order they were appended, moving on when the front one finishes. mNodes
 * keeps them all for reset and disposal, while mExcutingNodes holds those still to be done.
 */
namespace QTK;

/// <summary>One node after another, one a frame at most.</summary>
public class SequenceNode : NodeAction
{
    readonly List<IAction> mNodes = [];
    readonly Queue<IAction> mExcutingNodes = new();

    public SequenceNode(params IAction[] nodes)
    {
        foreach (var node in nodes)
            Append(node);
    }

    public SequenceNode Append(IAction appendedNode)
    {
        mNodes.Add(appendedNode);
        mExcutingNodes.Enqueue(appendedNode);
        return this;
    }

    protected override void OnReset()
    {
        mExcutingNodes.Clear();
        foreach (var node in mNodes)
        {
            node.Reset();
            mExcutingNodes.Enqueue(node);
        }
    }

    protected override void OnExecute(float dt)
    {
        // Peeked first, so that an unfinished node stays in front. Only one node runs per step:
        // three instant ones take three steps.
        if (mExcutingNodes.TryPeek(out var node) && node.Execute(dt))
            mExcutingNodes.Dequeue();
        // An empty sequence finishes on its first step.
        Finished = mExcutingNodes.Count == 0;
    }

    protected override void OnDispose()
    {
        foreach (var node in mNodes)
            (node as IDisposable)?.Dispose();
        mNodes.Clear();
        mExcutingNodes.Clear();
    }
}
