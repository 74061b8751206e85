/*
 * Passes the weekend race's id, MainPopId.WeekendGoLevel, to the base pop-up.
 */
using QTK;

[StandIn]
public sealed class WeekendGoLevelPop() : MainPop(MainPopId.WeekendGoLevel)
{
    public override void Open(MainPopCheckData request) { }
}
