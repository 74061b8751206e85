namespace QTK;

/// <summary>Keeps what is not needed at the moment. What came back last goes out first.</summary>
public abstract class Pool<T> : IPool<T>, ICountObserveAble
{
    protected IObjectFactory<T> mFactory;
    protected readonly Stack<T> mCacheStack = new();
    /// <summary>How many may wait; 0 or less is no limit.</summary>
    protected int mMaxCount = 12;

    public virtual int CurCount => mCacheStack.Count;
    public virtual T Allocate() => mCacheStack.Count > 0 ? mCacheStack.Pop() : mFactory.Create();
    public abstract bool Recycle(T obj);
}
