namespace QTK;

public interface IPool<T>
{
    T Allocate();
    /// <returns>Whether the pool has kept it.</returns>
    bool Recycle(T obj);
}
