/*
 * Builds action chains in fluent style. Sequence or Repeat creates a chain bound to a component,
 * and the other methods append a pooled node and return the chain. Nothing runs until Begin.
 */
namespace QTK;

/// <summary><c>this.Sequence().Delay(1).Event(Open).Begin()</c></summary>
public static class IActionChainExtention
{
    public static ActionChain Sequence<T>(this T selfbehaviour) where T : Component => new SequenceNodeChain { Executer = selfbehaviour };
    /// <summary>
    /// The whole chain is repeated, not its last step: Repeat(3).Delay(1).Event(f) calls f three
    /// times.
    /// </summary>
    public static ActionChain Repeat<T>(this T selfbehaviour, int count = 1) where T : Component
        => new RepeatNodeChain(count) { Executer = selfbehaviour };

    public static ActionChain Delay(this ActionChain senfChain, float seconds) => senfChain.Append(DelayAction.Allocate(seconds));
    public static ActionChain Wait(this ActionChain senfChain, float seconds) => senfChain.Delay(seconds);
    public static ActionChain Event(this ActionChain selfChain, params Action[] onEvents)
        => selfChain.Append(EventAction.Allocate(onEvents));
    public static ActionChain Until(this ActionChain selfChain, Func<bool> condition) => selfChain.Append(UntilAction.Allocate(condition));
    /// <summary>
    /// The chain stands still until the receiver finishes the node it was handed.
    /// </summary>
    public static ActionChain OnlyBegin(this ActionChain selfChain, Action<OnlyBeginAction> onBegin)
        => selfChain.Append(OnlyBeginAction.Allocate(onBegin));
    /// <summary>
    /// Takes a factory, so that the tween is made when its turn comes and not while the chain is
    /// built.
    /// </summary>
    public static ActionChain Motion(this ActionChain selfChain, Func<Tween> tweenFactory)
        => selfChain.Append(MotionAction.Allocate(tweenFactory));
}
