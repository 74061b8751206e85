/*
 * Tells how many objects are waiting at the moment; Pool answers with the size of its stack.
 */
namespace QTK;

public interface ICountObserveAble
{
    int CurCount { get; }
}
