/// <summary>Owns the town's map.</summary>
public sealed class TownMapCtrl : QTK.Singleton<TownMapCtrl>
{
    TownMapCtrl() { }

    /// <summary>The map that the player is on; -1 before there is one.</summary>
    public int GetCurTownMapID() => ObjectManager.GetInstance().userDataModel.userDataVo?.curTownMapID ?? -1;

    /// <summary>Map and area in one number, as in <see cref="MapPartName"/>.</summary>
    public int GetMapNameByMapIDAreaID(int mapID, int areaID) => areaID + mapID * (areaID < 10 ? 10 : 100);

    public void Update(float dt) { }

    /// <summary>Keeps count of what is on at the main screen.</summary>
    public void AddOpenActivity(MainUIButtonType type, bool add) { }

    [StandIn] public MapPartName GOOpenTownMapAreaBySlotID(int slotID, bool isPlaySlotCmd) => MapPartName.None;
    [StandIn] public ITownMapArea GetTownMapAreaByAiAreaID(int aiAreaID) => null;
}
