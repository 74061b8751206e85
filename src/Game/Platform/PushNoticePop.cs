/*
 * Does nothing when the notice pop-up is opened.
 */
using QTK;

[StandIn]
public sealed class PushNoticePop() : MainPop(MainPopId.PUSH_NOTICE)
{
    public override void Open(MainPopCheckData request) { }
}
