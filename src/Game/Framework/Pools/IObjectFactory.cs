/*
 * Makes the objects that a Pool hands out when its stack is empty.
 */
namespace QTK;

public interface IObjectFactory<T>
{
    T Create();
}
