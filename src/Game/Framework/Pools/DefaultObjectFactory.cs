/*
 * Makes objects with their public parameterless constructor, which the new() constraint demands;
 * SafeObjectPool creates through it.
 */
namespace QTK;

public sealed class DefaultObjectFactory<T> : IObjectFactory<T> where T : new()
{
    public T Create() => new();
}
