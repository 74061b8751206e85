/*
 * Fills a card of the staff shop with one person and carries out its two buttons. updateView
 * builds a StaffOffer from the offer, the slot and the shop, and keeps it. The click handlers work
 * on that kept offer, so they do nothing before a card has been filled.
 */
using QTK;

/// <summary>One person's card in the staff shop.</summary>
[PrefabPath("NpcEmployNewShopItem")]
public sealed class NpcEmployNewShopItemLogic : BaseTableItem
{
    public GameObject contentNode;
    public Image imageHeadBg;
    public Image imageHead;
    public Image imageQuality;
    public Image occ_icon;
    public Text occ_lbOcc;
    public Text occ_lbName;
    public Text occ_lbTime;
    public GameObject btn_replace;
    public GameObject btn_shop;
    public Image imageCoin;
    public Text lbCoinNum;
    public GameObject newIcon;

    StaffOffer offer;
    BaseViewLogic shop;

    public override void updateView(int idx, TableCellData data)
    {
        // Checked before anything is touched: somebody without a row or a body changes nothing on
        // the card.
        if (data is not NpcEmployNewShopItemData card || StaffRows.Npc(card.npcShopVO.NpcID) is not { } npc || npc.Body() == null)
            return;
        shop = card.parentLogic;
        offer = new(card.npcShopVO, card.npcSlotID, shop);
        imageHeadBg.Sprite = Load<Sprite>(npc.PicPortrait + "_bg");
        imageHead.Sprite = Load<Sprite>(npc.PicPortrait);
        // Level 3 loads ui_cb_quality_a; a level outside 2 to 4 falls back to c.
        imageQuality.Sprite = Load<Sprite>("ui_cb_quality_" + npc.Level switch { 2 => "b", 3 => "a", 4 => "s", _ => "c" });
        this.ShowOccupation(npc.occupationType, occ_icon, occ_lbOcc);
        occ_lbName.Value = npc.ShownName();
        occ_lbTime.Value = StaffRows.TimeSaved(npc.buffTime);
        offer.ShowButtons(btn_replace, btn_shop, imageCoin, lbCoinNum);
        newIcon.SetSelfActive(offer.TakeNewMark());
        contentNode.Name = $"npcShopItemBase_{idx}";
        btn_replace.Name = $"npcShopItemBtnReplace_{idx}";
    }

    public void OnClickReplace()
    {
        Log.I("ClickReplace");
        offer?.Place();
    }

    public void OnClickBuy()
    {
        // When Buy returns true the click ends here. Otherwise the slot view and this shop are
        // closed before the store opens.
        if (offer is not { } wanted || wanted.Buy())
            return;
        NpcEmployNpcSlotViewLogic.Tell(NpcEmployNpcSlotViewLogic.NpcEmployViewState.State_Close);
        shop.CloseView(false);
        wanted.OpenStore();
        // Reports say by which way a shop was opened. The staff shop clears that when it closes, but it has closed already.
        Player.npcEmployModel.SetShopOpenWay("");
    }
}
