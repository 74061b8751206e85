/// <summary>Runs the restaurant's guests and staff.</summary>
[StandIn]
public sealed class NpcManager : QTK.Singleton<NpcManager>
{
    public bool m_IsShowNpc = true;
    /// <summary>No guest's bubble has been pointed at yet.</summary>
    public bool IsShowArrow = true;

    NpcManager() { }

    [StandIn] public void AddAllFood() { }

    public void Init() { }
    public void InitNpc() { }
    public bool IsCurrentMapArea(int restaurantId) => TownMapCtrl.Instance.GetMapIDByAiAreaID(restaurantId) == TownMapCtrl.Instance.GetCurTownMapID();

    public void RemoveEventListener() { }
    public bool IsOpenNpcAI() => false;
}
