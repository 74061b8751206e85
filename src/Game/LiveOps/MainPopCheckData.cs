namespace QTK;

/// <summary>A wish to pop up.</summary>
[StandIn]
public sealed class MainPopCheckData
{
    public MainPopId popId;
    public bool isForcePop;
}
