/// <summary>
/// Carries one restaurant's slots and the staff screen's shared references to the timeline panel.
/// </summary>
public sealed class NpcEmployNpcSlotTableLogicData
{
    public List<INPCEmploySlotVO> npcSlotVOList = [];
    public List<Transform> hideNodeList = [];
    public int newNpcSlotID = -1;
    public NpcEmployNpcSlotViewLogic slotViewLogic;
}
