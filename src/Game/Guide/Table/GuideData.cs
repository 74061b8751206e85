/// <summary>A row of GuideList: when a guide starts. Its script is called like it.</summary>
public sealed class GuideData
{
    public int id;
    /// <summary>0 for both packages, 1 for the main one, 2 for the small one.</summary>
    public int VersionType = -1;
    public string FileName = "";
    /// <summary>A <see cref="GuideStartType"/>.</summary>
    public int EventType;
    /// <summary>Which gameplay type, slot, function or task type, according to the trigger.</summary>
    public int SubType;
    public int Step = 1;
    public int MiniLevel, MaxLevel;
    public int MiniStar, MaxStar;
    public int SotryID;
    /// <summary>Of several that start together the highest plays first.</summary>
    public int Priority;
    public string WindowPopName = "";

    public bool StartsOn(GuideStartType type) => EventType == (int)type;
    public bool StartsOn(GuideStartType type, int subType) => StartsOn(type) && SubType == subType;
    public bool FitsLevel() => GuideManager.Level is var level && MiniLevel <= level && level <= MaxLevel;
    public bool FitsStars() => Player.itemDataModel.GetItemNum((int)EItemID.Star) is var stars && MiniStar <= stars && stars <= MaxStar;
}
