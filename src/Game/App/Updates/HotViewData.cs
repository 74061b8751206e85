public sealed class HotViewData(Action callback, bool hotUpdateDone, bool receiveReward, MainUIButtonLogic logic)
{
    /// <summary>Called when the dialog closes.</summary>
    public Action Action = callback;
    public bool hotUpdateDone = hotUpdateDone;
    /// <summary>The dialog pays the update's present.</summary>
    public bool receiveReward = receiveReward;
    /// <summary>The icon that has opened it, if one has.</summary>
    public MainUIButtonLogic logic = logic;
}
