using QTK;

/// <summary>Lends things out and takes them back. Each kind of factory has its own way of both; the others give null.</summary>
public abstract class TargetFactoryBase<T, V> : Singleton<T> where T : TargetFactoryBase<T, V>
{
    protected readonly List<V> list = [];
    protected int capacity;

    public virtual V GetTarget() => default;
    public virtual V GetTarget<P>(P parm) => default;
    public virtual V GetTarget(Func<V> func) => default;
    public virtual V GetTarget<P>(P parm, Func<P, V> func) => default;
    public virtual void ReleaseTarget(V target) { }
    public virtual void ReleaseTarget(V target, Action<V> action) { }
}
