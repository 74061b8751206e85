/// <summary>A story does something to a slot.</summary>
[StandIn]
public sealed class QZPlaySlotAnimationEvent
{
    public int slotID = -1;
    public int slotActionType = -1;
    public string parms = "";
}
