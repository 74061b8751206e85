/// <summary>Something to do during a town event.</summary>
[StandIn]
public sealed class CookieSenceSubEvent
{
    public ISceneSubEventVO SubEventVo;
    public int AreaId;
    public ITownMapPathPoint TownPoint;
    public ICookBookVO cookbookVo;
    /// <summary>The guest who waits for the dish.</summary>
    public CharacterBase character;

    public void Dispose() { }
}
