/// <summary>A story shows what its task has built.</summary>
[StandIn]
public sealed class QZPlayBuildActionEvent
{
    public int slotID = -1;
}
