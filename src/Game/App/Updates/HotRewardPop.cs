using QTK;

[StandIn]
public sealed class HotRewardPop() : MainPop(MainPopId.HOT_REWARD)
{
    public override void Open(MainPopCheckData request) { }
}
