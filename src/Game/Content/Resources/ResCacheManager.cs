using QTK;

/// <summary>Pieces of the board that wait to be used again, by their class. New ones come from the template called like it.</summary>
public sealed class ResCacheManager : Singleton<ResCacheManager>
{
    readonly Dictionary<Type, Stack<ResBase>> ResPool = [];
    readonly ResLoader m_ResLoader = new();
    readonly GameObject _ChacheObj = new("_ResChacheObj");

    ResCacheManager()
    {
        _ChacheObj.SetActive(false);
        EngineObject.KeepAcrossScenes(_ChacheObj);
    }

    /// <summary>One that waited is still inactive: whoever takes it places and shows it.</summary>
    public T GetRes<T>() where T : ResBase, new()
    {
        if (PoolOf(typeof(T)).TryPop(out var waiting))
            return (T)waiting;
        if (m_ResLoader.LoadSync<GameObject>(typeof(T).Name) is not { } template)
            return null;
        var piece = EngineObject.Instantiate(template).GetOrAdd<T>();
        piece.resLoader = m_ResLoader;
        piece.initView();
        return piece;
    }

    public void RecoveryRes(ResBase res)
    {
        res.Transform.SetParent(_ChacheObj.Transform, false);
        res.GameObject.SetActive(false);
        var pool = PoolOf(res.GetType());
        if (!pool.Contains(res))
            pool.Push(res);
    }

    public void UnLoadAllRes() { }

    Stack<ResBase> PoolOf(Type type)
    {
        if (!ResPool.TryGetValue(type, out var pool))
            ResPool[type] = pool = new();
        return pool;
    }
}
