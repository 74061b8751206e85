/*
 * Holds up its chain by asking a condition once per step until it is true.
 */
namespace QTK;

/// <summary>Waits for something to be true.</summary>
public sealed class UntilAction : PooledAction<UntilAction>
{
    Func<bool> condition;

    public static UntilAction Allocate(Func<bool> condition)
    {
        var node = Take();
        node.condition = condition;
        return node;
    }

    public override void OnRecycled()
    {
        condition = null;
        base.OnRecycled();
    }

    /// <summary>
    /// Asked on the first step already, so a condition that holds doesn't wait.
    /// </summary>
    protected override void OnExecute(float dt) => Finished = condition();
}
