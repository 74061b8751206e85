/*
 * Passes MainPopId.TASK to its base and does nothing when opened.
 */
using QTK;

[StandIn]
public sealed class TaskPop() : MainPop(MainPopId.TASK)
{
    public override void Open(MainPopCheckData request) { }
}
