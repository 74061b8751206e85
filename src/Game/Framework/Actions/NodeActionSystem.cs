namespace QTK;

public static class NodeActionSystem
{
    /// <summary>Makes waiting and calling nodes ready beforehand.</summary>
    public static void InitNodeSystem()
    {
        SafeObjectPool<DelayAction>.Instance.Init(50, 50);
        SafeObjectPool<EventAction>.Instance.Init(50, 50);
    }
}
