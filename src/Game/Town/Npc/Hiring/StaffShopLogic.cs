/*
 * Handles the opening, closing and back button of the staff shop, leaving the offers themselves to
 * the subclass's ShowOffers. The shop's open way is set on entering and emptied on leaving.
 */
using QTK;

/// <summary>What the two forms of the staff shop share.</summary>
public abstract class StaffShopLogic : DialogLogic
{
    public Text lbTitle;
    public GameObject noHasText;

    protected abstract void ShowOffers(NpcEmployNewShopViewData data);

    public override void OnEnter()
    {
        var data = DataOrNew<NpcEmployNewShopViewData>();
        // A missing list becomes an empty one here, so the count below and ShowOffers can rely on
        // it.
        data.npcShopVOList ??= [];
        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY);
        noHasText.SetSelfActive(data.npcShopVOList.Count == 0);
        ShowOffers(data);
        Player.npcEmployModel.SetShopOpenWay("npcEmployShopPop_Click");
        StaffReports.ShopOpened();
    }

    public override void SetLocalization(int tag, object data) => LocalizedLang.SetUITextLocalization(lbTitle, "NPC_EMPLOY_TITLE");

    public override void OnExit()
    {
        base.OnExit();
        Player.npcEmployModel.SetShopOpenWay("");
        NPCEmployModel.RefreshRedPoint();
    }

    /// <summary>
    /// The staff screen is told to show itself again through the closing callback.
    /// </summary>
    public void OnClickClose() => CloseViewAin(static () => NpcEmployNpcSlotViewLogic.Tell(NpcEmployNpcSlotViewLogic.NpcEmployViewState.State_Show), false);

    public override bool OnBackPressed()
    {
        // During an animation the press closes nothing, but the result is the same.
        if (isBackPressed && !isPlayAnimation)
            OnClickClose();
        return isBackPressed;
    }
}
