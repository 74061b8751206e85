/// <summary>What the bubble of a town event shows.</summary>
public sealed class SceneEventBubbleData
{
    /// <summary>0 the event itself, 1 something to do during it.</summary>
    public int SceneEventType;
    public int AreaId;
    public ITownMapPathPoint TownPoint;
    public CookieSenceSubEvent SubEvent;
}
