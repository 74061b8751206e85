/// <summary>
/// Carries an offer, its slot and the shop to one card.
/// </summary>
public sealed class NpcEmployNewShopItemData : QTK.TableCellData
{
    public NpcEmployNewShopViewLogic parentLogic;
    public INPCEmployShopVO npcShopVO;
    public int npcSlotID = 1;
}
