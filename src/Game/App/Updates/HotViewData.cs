[StandIn]
public sealed class HotViewData(Action callback, bool hotUpdateDone, bool receiveReward, MainUIButtonLogic logic)
{
    public Action Action = callback;
    public bool hotUpdateDone = hotUpdateDone;
    public bool receiveReward = receiveReward;
    public MainUIButtonLogic logic = logic;
}
