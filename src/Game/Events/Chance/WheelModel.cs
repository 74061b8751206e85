/// <summary>The lucky wheel.</summary>
[StandIn]
public class WheelModel : ActivityBaseDataModel
{
    /// <summary>Wrong words since the last one of the board.</summary>
    public int ErrorTime;

    /// <summary>Another level begins with new counts.</summary>
    public void GameWheelPassLevel() { }

    public bool judgeWheelIsOpen() => false;
}
