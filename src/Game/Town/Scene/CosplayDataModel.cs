using QTK;

/// <summary>What the town's places are dressed up with. There is no town yet.</summary>
public class CosplayDataModel : BaseModel
{
    [StandIn] public bool isSlotLock(int slotId) => true;
    [StandIn] public bool isCosplayLock(int slotId, int cosplayId) => true;
}
