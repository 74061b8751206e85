/*
 * Does nothing when the privacy pop-up is opened.
 */
using QTK;

[StandIn]
public sealed class PrivacyNoticePop() : MainPop(MainPopId.PRIVACY_NOTICE)
{
    public override void Open(MainPopCheckData request) { }
}
