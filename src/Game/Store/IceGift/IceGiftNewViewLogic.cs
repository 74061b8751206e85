/*
 * Shows the current ice pack as a page of the gift centre. OnEnter hands the product to Offer,
 * which calls InitView and UpdateCountTimeShow and repeats the latter on timer events; with no
 * product it stops before either. When the centre announces a sale of this page type, EndGift
 * closes the pack as bought, which also ends the series.
 */
using QTK;

/// <summary>The ice gift's page of the gift centre: an ice-cream parlour, finer for the second pack.</summary>
[PrefabPath("IceGiftNewView")]
public sealed class IceGiftNewViewLogic : GiftPageLogic
{
    public Image imageWall, imageTitleBg, imageDesk1, imageDesk2, imageFlower, imageOnceOnly, imageChair, imageGoods;
    public OfferGoods Goods;

    static SpecialGiftModel Ice => Player.specialGiftModel;

    protected override ActivityTypeID Pack => ActivityTypeID.ICE;

    public override void OnEnter() => Offer(Ice.iceGiftShopVO);

    public override void UpdateCountTimeShow()
    {
        // At 0 the countdown still shows; below that the pack closes unbought. Later ticks change
        // nothing, since closing a closed pack returns at once.
        if (Ice.SecondsLeft < 0)
            Ice.CloseIceActivity(false);
        else
            lbCountDownTime.Value = TimeManager.Instance.GetSecondString(Ice.SecondsLeft, true);
    }

    public override void OnClickBuy()
    {
        if (productInfo is null)
            return;
        GiftReports.Click(IceGiftViewLogic.GiftType);
        productInfo.formType = (int)ProductBuyType.ICE_GIFT;
        base.OnClickBuy();
    }

    protected override void InitView()
    {
        Goods.Show(productInfo);
        imageGoods.ShowSprite(this, IceGiftViewLogic.PictureOfPack);
        // Other grades keep the template's pictures. For quality 2, "wall" becomes
        // ui_txt_newgift_ice_wall2, and both desks share one picture.
        if (Ice.GetIceQuality() != 2)
            return;
        (Image, string)[] finer =
        [
            (imageTitleBg, "titleBg"), (imageWall, "wall"), (imageDesk1, "desk"), (imageDesk2, "desk"), (imageFlower, "flower"),
            (imageOnceOnly, "dicountBg"), (imageChair, "chair"),
        ];
        foreach (var (image, part) in finer)
            image.ShowSprite(this, $"ui_txt_newgift_ice_{part}2");
    }

    protected override void EndGift() => Ice.CloseIceActivity(true);
}
