/*
 * Lets callers build a chain by Append and run it with Begin on its Executer, which must be set by
 * then. The subclass supplies one inner node, and the chain passes execution, reset and disposal
 * on to it.
 */
namespace QTK;

/// <summary>Nodes strung together on a component, to be started with <see cref="Begin"/>.</summary>
public abstract class ActionChain : NodeAction
{
    Func<bool> mDisposeCondition;

    public Component Executer { get; set; }
    protected abstract NodeAction mNode { get; }

    public abstract ActionChain Append(IAction node);

    public ActionChain Begin()
    {
        Executer.ExecuteNode(this);
        return this;
    }

    public ActionChain DisposeWhen(Func<bool> condition)
    {
        // A second condition replaces the first, whereas finish and dispose callbacks add up.
        mDisposeCondition = condition;
        return this;
    }

    public ActionChain OnFinished(Action callback)
    {
        OnEndedCallback += callback;
        return this;
    }

    public ActionChain OnDisposed(Action callback)
    {
        OnDisposedCallback += callback;
        return this;
    }

    protected override void OnReset() => mNode.Reset();
    protected override void OnDispose() => mNode.Dispose();

    protected override void OnExecute(float dt)
    {
        // Asked before each step. Disposal drops the end callbacks, so OnFinished stays silent,
        // and Execute then returns true, which stops the routine.
        if (mDisposeCondition?.Invoke() is true)
            Dispose();
        else
            Finished = mNode.Execute(dt);
    }
}
