namespace Engine;

/// <summary>A class on the other side of the <see cref="Bridge"/>.</summary>
public readonly struct BridgeClass(string name)
{
    public void CallStatic(string method, params object[] arguments) => Bridge.Host?.Invoke(name, method, arguments);

    public T CallStatic<T>(string method, params object[] arguments) => Bridge.Host?.Invoke(name, method, arguments) is T result ? result : default;
}
