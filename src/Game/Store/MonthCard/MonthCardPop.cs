using QTK;

[StandIn]
public sealed class MonthCardPop() : MainPop(MainPopId.MONTH_CARD)
{
    public override void Open(MainPopCheckData request) { }
}
