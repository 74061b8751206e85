using QTK;

[StandIn]
public sealed class PiggyBankPop() : MainPop(MainPopId.PIG_BANK)
{
    public override void Open(MainPopCheckData request) { }
}
