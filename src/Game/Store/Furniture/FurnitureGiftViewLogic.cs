/*
 * Fills the gift dialog from the product that FurnitureModel has on sale, and lets the player
 * leave for a preview in the town. The model holds the end time, which the countdown reads and
 * EndGift clears.
 */
using QTK;

/// <summary>The furniture gift. Its looks can be tried on in the town.</summary>
[PrefabPath("FurnitureGiftView")]
public sealed class FurnitureGiftViewLogic : GiftDialogLogic
{
    const int GiftType = 6;

    public ListView scrollView;
    public Text SetName, countDownTimeText, BuyBtnText, discountText;
    public GameObject discountBg;

    static FurnitureModel furnitureModel => Player.furnitureModel;

    public override void OnEnter()
    {
        // Everything below reads productInfo, so nothing is filled in when Offer refuses.
        if (!Offer(furnitureModel.GetFurnitureProduct(), DataOrNew<FurnitureGiftViewData>().state, GiftType))
            return;
        scrollView.UpdateList(productInfo.getSpecialRewardList(), (BaseViewLogic)this);
        (SetName.Value, BuyBtnText.Value, discountText.Value) = (productInfo.Title, productInfo.PriceText, OfferText.Discount(productInfo));
        discountBg.SetActive(productInfo.discount >= 1);
        UpdateCountTimeShow();
    }

    public override void UpdateCountTimeShow() => countDownTimeText.Value = TimeUtils.GetTimeFormat(furnitureModel.GetCountDownTime());

    public void OnClickLookBtn()
    {
        // ToDictionary throws on a repeated key, so only the first look of each id is kept: (3, 7)
        // and (3, 9) give 3 with 7.
        var looks = productInfo.Costumes.DistinctBy(static look => look.id).ToDictionary(static look => look.id, static look => look.itemValue);
        if (looks.Count == 0)
            return;
        CloseViewAin();
        // The callback reopens this dialog if the gift is still open.
        TownSlotManager.Instance.PreviewCosplayByList(looks, true, furnitureModel.UpdateCoplayChooseViewExit, "Furniture_Title");
    }

    protected override void EndGift() => furnitureModel.ResetData();
}
