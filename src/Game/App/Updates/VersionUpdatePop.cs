using QTK;

[StandIn]
public sealed class VersionUpdatePop() : MainPop(MainPopId.VERSION_UPDATE)
{
    public override void Open(MainPopCheckData request) { }
}
