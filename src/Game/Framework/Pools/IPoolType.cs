/*
 * Declares the call that sends an object back to its cache without the caller naming a pool.
 */
namespace QTK;

public interface IPoolType
{
    void Recycle2Cache();
}
