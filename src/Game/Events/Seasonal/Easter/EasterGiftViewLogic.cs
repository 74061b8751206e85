/*
 * Sells Easter's pack: OnEnter takes the product from the model and fills in rewards, picture,
 * discount and price. Each countdown update also checks whether the offer has ended, and then
 * closes the dialog, as a successful purchase does.
 */
using QTK;

/// <summary>Easter's pack. Its look can be tried on in the town.</summary>
[PrefabPath("EasterGiftView")]
public sealed class EasterGiftViewLogic : OfferDialogLogic
{
    public Text TextDiscount, BuyText, countDownTimeText;
    public Image cosplayRewardImage;
    public Transform rewardContent;

    static CommonEasterConversionModel Model => Player.commonEasterConversionModel;
    /// <summary>
    /// Null when the pack holds no costume; the picture is then left as it is and the preview does
    /// nothing.
    /// </summary>
    ItemRewardVO cosplayReward => productInfo.Costumes.FirstOrDefault();

    public override void OnEnter()
    {
        // Must come first: what follows reads productInfo.
        if (!Offer(Model.GetGiftProduct()))
            return;
        foreach (var item in productInfo.getRewardList())
            Views.Create("AwardItem", rewardContent).GetComponent<AwardItemLogic>().InitView(item, this);
        if (cosplayReward is { } look)
            cosplayRewardImage.Sprite = Load<Sprite>(StoryDataManager.Instance.GetBigCosplayNameByCosplayId(look.id, look.itemValue));
        (TextDiscount.Value, BuyText.Value) = (OfferText.Discount(productInfo), productInfo.PriceText);
        UpdateCountTimeShow();
    }

    public override void UpdateCountTimeShow()
    {
        countDownTimeText.Value = Model.GetCountDownShow();
        if (!isPlayAnimation && !Model.CheckGiftOpen())
            CloseViewAin();
    }

    public void OnClickPreviewBtn()
    {
        if (cosplayReward is not { } look)
            return;
        // Hidden rather than closed, because the preview names this dialog as its origin and
        // brings it back at the end.
        SetViewVisible(false);
        ViewManager.Instance.ShowView<CosplayChoseViewLogic>(new CosplayChoose_GardenActivity
        {
            viewLogicFrom = this, unlock = false, isFocus = true, slotId = look.id, previewCosplayId = look.itemValue,
            enterCallBack = () => TownSlotManager.Instance.CreateSlotPreviewCmdAndPlay(look.id, look.itemValue, null, false),
            closeCallBack = _ =>
            {
                // The dialog may be gone by the time the preview closes.
                if (this.Exists())
                    SetViewVisible(true);
            },
        }, ViewManager.ViewLayer.NORMAL, false);
    }

    protected override void OnOwnPurchase(bool isSuccess)
    {
        if (isSuccess)
            CloseViewAin();
    }
}
