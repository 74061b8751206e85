namespace QTK;

/// <summary>Makes objects whose constructor is closed to everyone else.</summary>
public sealed class NonPublicObjectFactory<T> : IObjectFactory<T> where T : class
{
    public T Create() => (T)Activator.CreateInstance(typeof(T), true);
}
