/// <summary>
/// Holds a state number and a reward flag, without any behaviour.
/// </summary>
[StandIn]
public sealed class ChristmasPreheatViewData
{
    public int state;
    public bool isReward;
}
