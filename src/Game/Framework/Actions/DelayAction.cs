/*
 * Adds up frame times until the delay is reached, then ends and calls back.
 */
namespace QTK;

/// <summary>Waits some seconds.</summary>
public sealed class DelayAction : PooledAction<DelayAction>
{
    public float DelayTime;
    float mCurrentSeconds;

    public static DelayAction Allocate(float delayTime, Action onEndCallback = null)
    {
        var node = Take();
        (node.DelayTime, node.OnEndedCallback) = (delayTime, onEndCallback);
        return node;
    }

    public override void OnRecycled()
    {
        // The base call resets the elapsed time; a plain Reset keeps DelayTime, so a repeated
        // delay waits as long again.
        DelayTime = 0;
        base.OnRecycled();
    }

    protected override void OnReset() => mCurrentSeconds = 0;

    protected override void OnExecute(float dt)
    {
        // The first step's time counts too: a delay of 1 with steps of 0.4 ends on the third, at
        // 1.2.
        mCurrentSeconds += dt;
        Finished = mCurrentSeconds >= DelayTime;
    }
}
