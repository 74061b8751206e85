namespace QTK;

public static class Later
{
    /// <summary>Calls once, after some seconds of the game's time. An owner that is gone by then, or has cleared its schedule, is left alone.</summary>
    public static void After(this object owner, double seconds, Action act) => TimeManager.Instance.Schedule(owner, _ => act(), 0, 1, (float)seconds);
}
