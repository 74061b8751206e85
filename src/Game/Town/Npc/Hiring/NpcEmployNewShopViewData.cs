/// <summary>Who is on offer, and for which slot.</summary>
public class NpcEmployNewShopViewData
{
    public List<INPCEmployShopVO> npcShopVOList = [];
    public int npcSlotID = -1;
}
