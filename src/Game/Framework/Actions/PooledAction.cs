namespace QTK;

/// <summary>An action that goes back to its pool when it is disposed of.</summary>
public abstract class PooledAction<T> : NodeAction, IPoolable where T : PooledAction<T>, new()
{
    public bool IsRecycled { get; set; }

    public virtual void OnRecycled() => Reset();

    protected static T Take() => SafeObjectPool<T>.Instance.Allocate();

    protected override void OnDispose() => SafeObjectPool<T>.Instance.Recycle((T)this);
}
