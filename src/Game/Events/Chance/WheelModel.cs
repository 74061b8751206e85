/// <summary>The lucky wheel.</summary>
[StandIn]
public class WheelModel : ActivityBaseDataModel
{
    /// <summary>Where the level's wheel stops, for testers; -1 leaves it to chance.</summary>
    public static int DebugWheelIndex = -1;

    static WheelModel() => Frame.Resetting += static () => DebugWheelIndex = -1;

    /// <summary>Wrong words since the last one of the board.</summary>
    public int ErrorTime;

    /// <summary>Another level begins with new counts.</summary>
    public void GameWheelPassLevel() { }

    public bool judgeWheelIsOpen() => false;

    [StandIn] public object wheelSaveData = new();
}
