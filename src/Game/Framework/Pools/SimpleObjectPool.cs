namespace QTK;

/// <summary>A pool of its own for whoever needs one: lists keep their cells in it. Give each thing back once.</summary>
public sealed class SimpleObjectPool<T> : Pool<T>
{
    readonly Action<T> mResetMethod;

    public SimpleObjectPool(Func<T> factoryMethod, Action<T> resetMethod = null, int initCount = 0)
    {
        mFactory = new CustomObjectFactory<T>(factoryMethod);
        mResetMethod = resetMethod;
        for (int i = 0; i < initCount; i++)
            mCacheStack.Push(mFactory.Create());
    }

    public override bool Recycle(T obj)
    {
        mResetMethod?.Invoke(obj);
        mCacheStack.Push(obj);
        return true;
    }
}
