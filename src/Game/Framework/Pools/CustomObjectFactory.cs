/*
 * Makes objects by calling the given function anew on each Create; SimpleObjectPool wraps its
 * factory method in it.
 */
namespace QTK;

public sealed class CustomObjectFactory<T>(Func<T> mFactoryMethod) : IObjectFactory<T>
{
    public T Create() => mFactoryMethod();
}
