/*
 * Passes MainPopId.EXCHANGE to its base and does nothing when opened.
 */
using QTK;

[StandIn]
public sealed class ExchangePop() : MainPop(MainPopId.EXCHANGE)
{
    public override void Open(MainPopCheckData request) { }
}
