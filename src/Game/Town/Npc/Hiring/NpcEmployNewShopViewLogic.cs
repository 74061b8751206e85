using QTK;

/// <summary>Who could take a slot: the owned first, and the quickest first among equals.</summary>
[PrefabPath("NpcEmployNewShopView")]
public sealed class NpcEmployNewShopViewLogic : StaffShopLogic
{
    const float CardHeight = 184, AroundCards = 150;

    public BaseTableView tableView;

    protected override void ShowOffers(NpcEmployNewShopViewData data)
    {
        var cards = data.npcShopVOList.OrderByDescending(static offer => (offer.isNpcUnlock(), StaffRows.Npc(offer.NpcID)?.buffTime))
            .Select(offer => new NpcEmployNewShopItemData
            {
                parentLogic = this,
                npcShopVO = offer,
                npcSlotID = data.npcSlotID,
                size = new(600, CardHeight),
                type = typeof(NpcEmployNewShopItemLogic),
            });
        // The panel is no higher than its cards; the words for an empty shop take the room of two.
        var panel = (RectTransform)ContentBg;
        panel.SizeDelta = new(panel.Width, Math.Min(panel.Height, AroundCards + CardHeight * (data.npcShopVOList.Count is > 0 and var count ? count : 2)));
        tableView.openViewLogic(this);
        tableView.addItemType(typeof(NpcEmployNewShopItemLogic));
        tableView.reloadData([.. cards], false);
    }
}
