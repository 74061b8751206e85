/// <summary>A timed event in a part of the town.</summary>
public sealed class ISceneEventVO
{
    public int id = 1;
    [TextKey] public string eventsName = "SceneEvents";
    public int rangeID = 101;
    [RowOf("Task")] public int taskID = 20;
    public int prosperityLevel = 2;
    public int duration = 3600;
    [Items('|', ',')] public string rewards = "1004,20|1011,200";
    public int starNums = 1;
    public string subEventType = "1;2";
    public int subEventNums;
    public string proportion = "1;1;1";
}
