/// <summary>Keeps objects of the scene for the next who asks.</summary>
public sealed class GameObjectFactory<V> : TargetFactoryBase<GameObjectFactory<V>, V> where V : EngineObject
{
    GameObjectFactory() { }

    public override V GetTarget<P>(P parm, Func<P, V> func)
    {
        // A scene may have gone and taken some along.
        list.RemoveAll(static known => !known.Exists());
        if (list.Count == 0)
            return func(parm);
        var first = list[0];
        list.RemoveAt(0);
        return first;
    }

    public override void ReleaseTarget(V target)
    {
        if (target.Exists() && !list.Contains(target))
            list.Add(target);
    }
}
