using QTK;

/// <summary>Who could take a slot: the owned first, and the quickest first among equals.</summary>
[PrefabPath("NpcEmployNewShopView")]
public sealed class NpcEmployNewShopViewLogic : StaffShopLogic
{
    public BaseTableView tableView;

    protected override void ShowOffers(NpcEmployNewShopViewData data)
    {
        var cards = data.npcShopVOList.OrderByDescending(static offer => (offer.isNpcUnlock(), StaffRows.Npc(offer.NpcID)?.buffTime))
            .Select(offer => new NpcEmployNewShopItemData
            {
                parentLogic = this,
                npcShopVO = offer,
                npcSlotID = data.npcSlotID,
                size = new(600, 184),
                type = typeof(NpcEmployNewShopItemLogic),
            });
        tableView.openViewLogic(this);
        tableView.addItemType(typeof(NpcEmployNewShopItemLogic));
        tableView.reloadData([.. cards], false);
    }
}
