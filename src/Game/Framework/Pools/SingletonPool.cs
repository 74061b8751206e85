/*
 * Lends objects out and takes them back, with IsRecycled marking those that wait in the stack.
 * Allocate clears the mark; Recycle sets it and refuses an object that still bears it, so one
 * object can't be stacked twice. Fill stocks the pool ahead of use by passing new objects through
 * Recycle, and so obeys the same limit. Derived classes set mFactory in their constructors, before
 * the first Allocate or Fill needs it.
 */
namespace QTK;

/// <summary>What the pools that exist once for a class have in common.</summary>
public abstract class SingletonPool<T> : Pool<T>, ISingleton where T : class, IPoolable
{
    public int MaxCacheCount
    {
        get => mMaxCount;
        set
        {
            mMaxCount = value;
            // Lowering the limit drops the surplus at once, without a call to the dropped objects.
            // With 0 or less there is no limit and nothing is dropped.
            while (value > 0 && mCacheStack.Count > value)
                mCacheStack.Pop();
        }
    }

    public virtual void OnSingletonInit() { }

    public override T Allocate()
    {
        var obj = base.Allocate();
        obj.IsRecycled = false;
        return obj;
    }

    public override bool Recycle(T t)
    {
        if (t is null || t.IsRecycled)
            return false;
        bool isFull = mMaxCount > 0 && mCacheStack.Count >= mMaxCount;
        // Set before OnRecycled runs, so the object can read there whether it is being kept. One
        // that finds the pool full gets the call too, but stays unmarked.
        t.IsRecycled = !isFull;
        t.OnRecycled();
        if (!isFull)
            mCacheStack.Push(t);
        return !isFull;
    }

    protected void Fill(int maxCount, int initCount)
    {
        if (maxCount > 0)
            initCount = Math.Min(maxCount, initCount);
        // Objects already waiting count: with 3 in the stack, Fill(5, 8) makes 2 more. A refusal
        // by Recycle ends the loop, which could otherwise go on without end at a full pool.
        while (CurCount < initCount && Recycle(mFactory.Create())) { }
    }
}
