using QTK;

/// <summary>The staff shop as a gallery of portraits, in the order of its offers.</summary>
[PrefabPath("NpcEmployNpcSlotShopView")]
public sealed class NpcEmployNpcSlotShopViewLogic : StaffShopLogic
{
    public Transform Content;
    public GameObject itemModel;

    protected override void ShowOffers(NpcEmployNewShopViewData data)
    {
        foreach (var (index, offer) in data.npcShopVOList.Index())
            this.OpenPanel<NpcEmployNpcSlotShowItemLogic>(itemModel, Content, null).Init(offer, this, data.npcSlotID, index);
    }
}
