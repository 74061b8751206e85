/*
 * Registers a pop-up under the New Year's id whose Open does nothing.
 */
using QTK;

[StandIn]
public sealed class NewYearPop() : MainPop(MainPopId.NEW_YEARS_DAY)
{
    public override void Open(MainPopCheckData request) { }
}
