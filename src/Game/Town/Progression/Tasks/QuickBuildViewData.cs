/// <summary>The offer to end a countdown at once.</summary>
public sealed class QuickBuildViewData
{
    /// <summary>The slot that counts down; without one it is the task itself.</summary>
    public int slotID = -1;
    public TownTaskVO taskVo;
    public string title = "Building";
    public string describe = "A few coins will complete this task instantly!";
    /// <summary>Called when the countdown has been ended.</summary>
    public Action callback;
    /// <summary>Called when it closes in any other way.</summary>
    public Action action;
}
