/*
 * Registers a pop-up under the SIGN id; its Open has an empty body.
 */
using QTK;

[StandIn]
public sealed class SignInPop() : MainPop(MainPopId.SIGN)
{
    public override void Open(MainPopCheckData request) { }
}
