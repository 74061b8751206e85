/*
 * A chain over one plain sequence, which receives the steps and which ActionChain runs.
 */
namespace QTK;

public sealed class SequenceNodeChain : ActionChain
{
    readonly SequenceNode mSequenceNode = new();

    protected override NodeAction mNode => mSequenceNode;

    public override ActionChain Append(IAction node)
    {
        mSequenceNode.Append(node);
        return this;
    }
}
