namespace Engine;

/// <summary>
/// Something that others react to: a click, a changed value. Code adds listeners; templates bind public methods by name,
/// with one fixed argument if wanted. Bindings go over to copies, listeners do not.
/// </summary>
[State]
public class Signal
{
    [State] List<Binding> bindings = [];
    readonly List<Delegate> listeners = [];

    public int Count => bindings.Count + listeners.Count;

    public void Add(Action listener) => listeners.Add(listener);
    public void Remove(Action listener) => listeners.Remove(listener);
    public void Bind(Component target, string method, object argument = null) => bindings.Add(new(target, method, argument));
    /// <summary>Drops the listeners that code has added.</summary>
    public void RemoveAllListeners() => listeners.Clear();

    public void Invoke() => Raise(null);

    protected void Attach(Delegate listener) => listeners.Add(listener);
    protected void Detach(Delegate listener) => listeners.Remove(listener);

    /// <summary>Calls everyone who was there at the beginning. A fault in one is reported, the others still hear of it.</summary>
    protected void Raise(object value)
    {
        if (Count == 0)
            return;
        var now = Borrowed<object>.Take();
        now.AddRange(bindings);
        now.AddRange(listeners);
        for (int i = 0; i < now.Count; i++)
        {
            try
            {
                if (now[i] is Binding binding)
                    binding.Call(value);
                else
                    CallListener((Delegate)now[i], value);
            }
            catch (Exception fault)
            {
                Logger.Exception(fault);
            }
        }
        Borrowed<object>.Return(now);
    }

    protected virtual void CallListener(Delegate listener, object value) => ((Action)listener)();

    [State]
    sealed class Binding
    {
        public Component Target;
        public string Method;
        public object Argument;

        Binding() { }

        internal Binding(Component target, string method, object argument) => (Target, Method, Argument) = (target, method, argument);

        internal void Call(object value)
        {
            if (!Target.Exists())
                return;
            if (Members.Of(Target.GetType()).Method(Method) is { } method)
                method.Call(Target, Argument ?? value);
            else
                Logger.Error($"[Signal] {Target.GetType().Name} has no method {Method}");
        }
    }
}

/// <summary>A signal that brings a value along.</summary>
[State]
public sealed class Signal<T> : Signal
{
    public void Add(Action<T> listener) => Attach(listener);
    public void Remove(Action<T> listener) => Detach(listener);
    public void Invoke(T value) => Raise(value);

    protected override void CallListener(Delegate listener, object value)
    {
        if (listener is Action<T> full)
            full((T)value);
        else
            base.CallListener(listener, value);
    }
}
