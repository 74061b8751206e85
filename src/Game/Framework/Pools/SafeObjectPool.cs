/*
 * Keeps one pool for each T, reached through Instance, and makes missing objects with T's public
 * constructor, while lending and taking back are inherited from SingletonPool.
 */
namespace QTK;

/// <summary>The pool of a class that anyone may create.</summary>
public sealed class SafeObjectPool<T> : SingletonPool<T> where T : class, IPoolable, new()
{
    SafeObjectPool() => mFactory = new DefaultObjectFactory<T>();

    public static SafeObjectPool<T> Instance => SingletonProperty<SafeObjectPool<T>>.Instance;
    public void Dispose() => SingletonProperty<SafeObjectPool<T>>.Dispose();

    public void Init(int maxCount, int initCount)
    {
        // The limit has to be set before filling, because Recycle checks it: with the default of
        // 12 still in place, Init(50, 20) would stop at 12 objects.
        MaxCacheCount = maxCount;
        Fill(maxCount, initCount);
    }
}
