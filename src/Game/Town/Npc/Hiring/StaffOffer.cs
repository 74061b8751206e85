using QTK;
using static NpcEmployNpcSlotViewLogic.NpcEmployViewState;

/// <summary>Somebody on offer for a slot, as both forms of the shop buy and place them. All is saved before anything is shown.</summary>
public sealed class StaffOffer(INPCEmployShopVO offer, int npcSlotID, BaseViewLogic shop)
{
    public const string ShortOfMoney = "npcEmployShopPop_Auto";

    public INpcItem Npc => StaffRows.Npc(offer.NpcID);

    /// <summary>Shows the button for the owned or the one with the price.</summary>
    public void ShowButtons(GameObject choose, GameObject buy, Image currency, Text price)
    {
        choose.SetSelfActive(offer.isNpcUnlock());
        buy.SetSelfActive(!offer.isNpcUnlock());
        if (Player.itemDataModel.GetIItemVOById(offer.ConsumeType) is { } item)
            currency.Sprite = shop.Load<Sprite>(item.icon);
        price.Value = $"{offer.ConsumeNum}";
    }

    /// <summary>Whether the person is new in the shop, which is true only once.</summary>
    public bool TakeNewMark()
    {
        bool isNew = Player.npcEmployModel.HasRedPoint_Activity_newNpcOfNpc(Npc.occupationType, offer.NpcID);
        Player.npcEmployModel.RemoveRedPointNpc_Activity(Npc.occupationType, offer.NpcID);
        return isNew;
    }

    /// <returns>False when the player has too little.</returns>
    public bool Buy()
    {
        if (!Player.itemDataModel.Spend(offer.ConsumeType, offer.ConsumeNum, InfoReportSource.UINpcEmploy))
            return false;
        Player.npcModel.UnlockNpc(offer.NpcID);
        Place();
        StaffReports.Bought(offer);
        return true;
    }

    /// <summary>On the page of what the player is short of.</summary>
    public void OpenStore()
    {
        var way = (EItemID)offer.ConsumeType switch
        {
            EItemID.Coin => EnterShopViewWay.CoinNotEnough,
            EItemID.Money => EnterShopViewWay.MoneyNotEnough,
            _ => EnterShopViewWay.Initiative_Enter,
        };
        Player.npcEmployModel.SetShopOpenWay(ShortOfMoney);
        ViewManager.Instance.ShowView<ShopViewLogic>(new ShopViewData { enterWay = way }, ViewManager.ViewLayer.NORMAL, false);
    }

    public void Place()
    {
        var slot = StaticDataManager.instance.NPCEmploySlotList.GetItem(npcSlotID);
        int before = Player.npcEmployModel.GetOneNpcSlotStateVO(npcSlotID).npcID;
        Player.npcEmployModel.SetNpcSlotUnlock(npcSlotID, true, offer.NpcID);
        StaffReports.Placed(slot, offer.NpcID, before <= 0);
        if (TownMapCtrl.Instance.GetCurTownMapID() == slot.MapID)
            ChangeNpc(slot, before);
        else
            Player.townModel.OpenTownMapByTownID(slot.MapID, () => ChangeNpc(slot, before), SwitchMapSource.NPCEmploy);
    }

    /// <summary>After a replacement the staff screen comes back; a new hire is shown in the town.</summary>
    void ChangeNpc(INPCEmploySlotVO slot, int before)
    {
        bool isReplaced = before > 0;
        if (!isReplaced)
            NpcEmployNpcSlotViewLogic.Tell(State_Close);
        if (shop.Exists())
            shop.CloseViewAin(Swap, false);
        else
            Swap();
        if (!isReplaced)
            NPCEmployModel.RefreshRedPoint();

        void Swap()
        {
            if (isReplaced)
                NpcManager.Instance.RemoveServiceNpc((RestaurantID)slot.RangeID, before);
            NpcManager.Instance.AddServiceNpc((RestaurantID)slot.RangeID, offer.NpcID, true);
            NpcManager.Instance.FocusToNpc(offer.NpcID, 0.01f, -1, Ease.OutCirc);
            if (!isReplaced)
            {
                TimeToLook.Begin();
                return;
            }
            NpcEmployNpcSlotViewLogic.Tell(State_Show);
            EventManager.Instance.DispatchEvent(UserEventType.NPC_EMPLOY_INFO_Update, npcSlotID);
        }
    }
}
