/// <summary>The offer to end a countdown at once.</summary>
[StandIn]
public sealed class QuickBuildViewData
{
    public int slotID;
    /// <summary>Called when the player closes it.</summary>
    public Action action;
    /// <summary>Called when the countdown has been ended.</summary>
    public Action callback;
}
