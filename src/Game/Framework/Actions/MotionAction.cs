/*
 * Creates its tween on the first step and polls it until it is no longer active.
 */
namespace QTK;

/// <summary>Starts a movement and waits for its end.</summary>
public sealed class MotionAction : PooledAction<MotionAction>
{
    Func<Tween> tweenFactory;
    Tween tween;

    public static MotionAction Allocate(Func<Tween> tweenFactory)
    {
        var node = Take();
        node.tweenFactory = tweenFactory;
        return node;
    }

    public override void OnRecycled()
    {
        (tweenFactory, tween) = (null, null);
        base.OnRecycled();
    }

    /// <summary>
    /// Runs again after a Reset, so each repetition gets a new tween.
    /// </summary>
    protected override void OnBegin() => tween = tweenFactory();
    /// <summary>
    /// A null tween counts as ended.
    /// </summary>
    protected override void OnExecute(float dt) => Finished = tween is not { IsActive: true };
}
