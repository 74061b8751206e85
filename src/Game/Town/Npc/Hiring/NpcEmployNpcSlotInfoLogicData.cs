public sealed class NpcEmployNpcSlotInfoLogicData
{
    public INPCEmploySlotVO ncpSlotVO = new();
    /// <summary>1 for a card on the right of the line.</summary>
    public int npcSlotDirect;
    public List<Transform> hideNodeList = [];
    public int newNpcSlotID = -1;
    public NpcEmployNpcSlotViewLogic slotViewLogic;
    public NpcEmployNpcSlotTableLogic tableLogic;
}
