/// <summary>The lucky wheel.</summary>
[StandIn]
public class WheelModel : ActivityBaseDataModel
{
    /// <summary>Where the level's wheel stops, for testers; -1 leaves it to chance.</summary>
    public static int DebugWheelIndex = -1;

    /// <summary>A level may offer the wheel.</summary>
    public static bool CanCheckWheel;
    /// <summary>By the game's clock.</summary>
    public static long LastShowGameWheelBtnTime;

    public GameWheelCondition wheelCondition = new();
    public WheelSaveData wheelSaveData = new();
    /// <summary>The rocket's cells can be closed without picking one.</summary>
    public bool ShowFingerClose = true;
    /// <summary>Wrong words since the last one of the board.</summary>
    public int ErrorTime;

    static WheelModel() => Frame.Resetting += static () => (DebugWheelIndex, CanCheckWheel, LastShowGameWheelBtnTime) = (-1, false, 0);

    public void ParseGameWheelCondition() { }
    public bool CheckWheelBasicCondition(int level) => false;
    public int GetGameIdleTime() => wheelCondition.IdleTime;
    public int GetContinueErrorTime() => wheelCondition.ContinueErrorTime;

    /// <summary>Another level begins with new counts.</summary>
    public void GameWheelPassLevel() { }

    public bool judgeWheelIsOpen() => false;
}
