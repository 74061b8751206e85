using System.Collections;

/// <summary>Lends empty lists and maps. They are emptied when they come back; a few wait for the next who asks.</summary>
public sealed class CollectionFactory<V> : TargetFactoryBase<CollectionFactory<V>, V> where V : class, IEnumerable, new()
{
    CollectionFactory() => capacity = 6;

    public override V GetTarget()
    {
        if (list.Count == 0)
            return new V();
        var last = list[^1];
        list.RemoveAt(list.Count - 1);
        return last;
    }

    public override void ReleaseTarget(V target)
    {
        (target as IList)?.Clear();
        (target as IDictionary)?.Clear();
        if (target is not null && list.Count < capacity && !list.Contains(target))
            list.Add(target);
    }
}
