/// <summary>Keeps a dozen things of a kind for the next who asks.</summary>
public sealed class SingleObjectFactory<V> : TargetFactoryBase<SingleObjectFactory<V>, V>
{
    SingleObjectFactory() => capacity = 12;

    public override V GetTarget(Func<V> func)
    {
        if (list.Count == 0)
            return func();
        var first = list[0];
        list.RemoveAt(0);
        return first;
    }

    /// <param name="action">Takes away what there is no more room for.</param>
    public override void ReleaseTarget(V target, Action<V> action)
    {
        if (target is null)
            return;
        if (list.Count > capacity)
        {
            list.Remove(target);
            action?.Invoke(target);
        }
        else if (!list.Contains(target))
            list.Add(target);
    }
}
