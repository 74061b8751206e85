/*
 * Shows one person on offer with portrait, name, occupation and buttons. Init builds the
 * StaffOffer that both click handlers use, so it has to run before they can do anything. When Buy
 * returns false, the click goes on to the store.
 */
using QTK;

/// <summary>One portrait in the staff shop's gallery.</summary>
public sealed class NpcEmployNpcSlotShowItemLogic : BaseViewLogic
{
    public GameObject npcShopItemBase;
    public Text npcName;
    public Image mainImg;
    public Image occImg;
    public Text occ;
    public GameObject btn_replace;
    public GameObject btn_shop;
    public Image coinImg;
    public Text lbReplace_1;
    public GameObject newIcon;

    StaffOffer offer;

    public void Init(INPCEmployShopVO vo, BaseViewLogic parentLogic, int npcSlotID, int index)
    {
        // Leaves before the first change if the offer, its row or its body is missing; offer then
        // stays null, which the click handlers allow for.
        if (vo == null || StaffRows.Npc(vo.NpcID) is not { } npc || npc.Body() is not { } body)
            return;
        offer = new(vo, npcSlotID, parentLogic);
        npcShopItemBase.Name = $"npcShopItemBase_{index}";
        btn_replace.Name = $"npcShopItemBtnReplace_{index}";
        npcName.Value = npc.ShownName();
        mainImg.Sprite = Load<Sprite>(body.potraitName);
        this.ShowOccupation(npc.occupationType, occImg, occ);
        offer.ShowButtons(btn_replace, btn_shop, coinImg, lbReplace_1);
        newIcon.SetSelfActive(offer.TakeNewMark());
    }

    public void ClickReplace()
    {
        Log.I("ClickReplace");
        offer?.Place();
    }

    public void ClickBuy()
    {
        if (offer != null && !offer.Buy())
            offer.OpenStore();
    }
}
