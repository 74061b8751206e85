namespace QTK;

/// <summary>The pool of a class that only the pool creates.</summary>
public sealed class NonPublicObjectPool<T> : SingletonPool<T> where T : class, IPoolable
{
    NonPublicObjectPool() => mFactory = new NonPublicObjectFactory<T>();

    public static NonPublicObjectPool<T> Instance => SingletonProperty<NonPublicObjectPool<T>>.Instance;
    public void Dispose() => SingletonProperty<NonPublicObjectPool<T>>.Dispose();

    /// <summary>Fills the pool; its limit stays as it is.</summary>
    public void Init(int maxCount, int initCount) => Fill(maxCount, initCount);
}
