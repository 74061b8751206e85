/// <summary>A place of the town that can be built and dressed. Its id is its map's times 1000 and a number.</summary>
public sealed class ITownSlotItem : IStoryBaseData
{
    /// <summary>Also the name of the slot's anchor in the map.</summary>
    public string name = "";
    /// <summary>The templates of its looks are named by this and the costume's id.</summary>
    public string themePre = "";
    public ITownSlotType slotType;
    public string buildEffect = "";
    public string overEffect = "";
    public string linkAction = "";
    public int specialLogic;
    public int clickEffect;
    public int aiAreaID;
    public int cosplayTag;
    /// <summary>What <see cref="linkAction"/> says, once the slot has been on the map.</summary>
    public Dictionary<string[], Dictionary<int, string[]>> linkDic;
}
