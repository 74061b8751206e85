/*
 * Takes the OFFLINEINCOME pop-up id and shows no view when opened.
 */
using QTK;

[StandIn]
public sealed class OfflineIncomePop() : MainPop(MainPopId.OFFLINEINCOME)
{
    public override void Open(MainPopCheckData request) { }
}
