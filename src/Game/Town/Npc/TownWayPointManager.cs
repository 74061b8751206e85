/// <summary>The ways that guests and staff walk.</summary>
[StandIn]
public sealed class TownWayPointManager : QTK.Singleton<TownWayPointManager>
{
    TownWayPointManager() { }

    public void Init() { }

    public ITownMapPathPoint GetPointByDiningroodIdAndPointType(int areaId, MapPointType pointType, List<int> ruleoutIds, int startId, bool isDefault) => null;
}
