/*
 * Gives actions their life cycle. A runner calls Execute frame by frame until it returns true; the
 * first call begins the node, and subclasses set Finished in OnExecute to end it. Reset makes it
 * ready for another run, while Dispose drops the callbacks and releases what the subclass holds.
 */
namespace QTK;

/// <summary>An action with a beginning and an end that others can hear of.</summary>
public abstract class NodeAction : IAction, IDisposable
{
    public Action OnBeganCallback;
    public Action OnEndedCallback;
    public Action OnDisposedCallback;

    bool mOnBeginCalled;
    bool mEnded;
    bool mDisposed;

    public virtual bool Disposed => mDisposed;
    public virtual bool Finished { get; protected set; }

    public virtual bool Execute(float dt)
    {
        if (Finished)
            return true;
        if (!mOnBeginCalled)
        {
            mOnBeginCalled = true;
            OnBegin();
            OnBeganCallback?.Invoke();
        }
        // OnBegin or its callback may already have finished the node, in which case there is
        // nothing left to execute.
        if (!Finished)
            OnExecute(dt);
        // A node disposed of during its step reports true, so that its runner stops.
        if (!Finished)
            return mDisposed;
        Finish();
        return true;
    }

    /// <summary>Ends it, once.</summary>
    public virtual void Finish()
    {
        if (mEnded)
            return;
        // Set before the callback, so that a callback calling Finish again has no effect.
        mEnded = Finished = true;
        OnEndedCallback?.Invoke();
        OnEnd();
    }

    /// <summary>Ends it without telling anyone.</summary>
    public void Break() => mEnded = Finished = true;

    public virtual void Reset()
    {
        // Callbacks are kept, so a repeated node announces each round.
        Finished = mEnded = mOnBeginCalled = mDisposed = false;
        OnReset();
    }

    public virtual void Dispose()
    {
        if (mDisposed)
            return;
        mDisposed = true;
        (OnBeganCallback, OnEndedCallback) = (null, null);
        OnDisposedCallback?.Invoke();
        OnDisposedCallback = null;
        // Comes last, because a pooled action goes back to its pool here and must not carry its
        // callbacks along.
        OnDispose();
        GC.SuppressFinalize(this);
    }

    protected virtual void OnReset() { }
    protected virtual void OnBegin() { }
    protected virtual void OnExecute(float dt) { }
    protected virtual void OnEnd() { }
    protected virtual void OnDispose() { }
}
