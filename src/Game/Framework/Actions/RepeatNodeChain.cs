/*
 * A chain whose appended steps go into one sequence, which the repeat node wraps and so runs as a
 * whole each round.
 */
namespace QTK;

public sealed class RepeatNodeChain : ActionChain
{
    readonly SequenceNode mSequenceNode = new();
    readonly RepeatNode mRepeatNode;

    public RepeatNodeChain(int repeatCount) => mRepeatNode = new RepeatNode(mSequenceNode, repeatCount);

    protected override NodeAction mNode => mRepeatNode;

    public override ActionChain Append(IAction node)
    {
        mSequenceNode.Append(node);
        return this;
    }
}
