/*
 * Runs the ice gift's own dialog. OnEnter lets the model open the next pack if it may, then passes
 * the product to Offer; only if that succeeds are the grade's pictures, the reward cells and the
 * countdown filled in. Data.state tells where the dialog was opened from: from the icon, it
 * neither saves the pop sign nor sets off the next automatic pop on closing. EndGift closes the
 * pack as bought, which ends the series.
 */
using QTK;

/// <summary>The ice gift in a dialog of its own, outside the gift centre.</summary>
[PrefabPath("IceGiftView")]
public sealed class IceGiftViewLogic : GiftDialogLogic
{
    public const int GiftType = 0;
    const float PropSize = 0.6f;

    public GameObject TitleText, HightTitleText;
    public Image SceneImage, TitleImage, CloseImage, ImgDiscount, IconImage;
    public Text TextDiscount, BuyText, countDownTimeText;
    public Transform rewardContentGold, rewardContentItem;
    public Animation anim;

    [NotCopied] public IceGiftViewData Data;

    /// <summary>
    /// A low pack with lightning gives Ice_GiftBag_low_lightning. The gift centre's ice page uses
    /// the same name.
    /// </summary>
    public static string PictureOfPack => (IsLowGrade ? "Ice_GiftBag_low" : "Ice_GiftBag_hight") + (Ice.HaveLightning() ? "_lightning" : "");

    static SpecialGiftModel Ice => Player.specialGiftModel;
    /// <summary>
    /// Also true without a product, as the quality then falls back to 1.
    /// </summary>
    static bool IsLowGrade => Ice.GetIceQuality() == 1;

    public override void OnEnter()
    {
        Data = DataOrNew<IceGiftViewData>();
        // Has to run before iceGiftShopVO is read below, because opening a pack replaces that
        // product.
        Ice.OpenIceActivity();
        AudioManager.Instance.PlayEffect("sound_main_libao");
        if (Data.state != OfferState.FromIcon)
            Player.mainPopModel.SavePopSign((int)MainPopId.ICE_GIFT);
        if (!Offer(Ice.iceGiftShopVO, Data.state, GiftType))
            return;
        ShowGrade();
        (TextDiscount.Value, BuyText.Value) = (OfferText.Discount(productInfo), productInfo.PriceText);
        foreach (var item in productInfo.getRewardList())
            AddReward(item);
        UpdateCountTimeShow();
    }

    public override void UpdateCountTimeShow()
    {
        // 0 seconds still shows as time left. Below 0 the pack closes unbought, and the dialog
        // goes through the same close path as the button.
        if (Ice.SecondsLeft >= 0)
        {
            countDownTimeText.Value = TimeManager.Instance.GetSecondString(Ice.SecondsLeft, true);
            return;
        }
        Ice.CloseIceActivity(false);
        OnClickCloseBtn();
    }

    public override void OnClickBuyBtn()
    {
        // The form type must be on the product before the base class starts the purchase.
        productInfo.formType = (int)ProductBuyType.ICE_GIFT;
        base.OnClickBuyBtn();
    }

    public override void OnClickCloseBtn()
    {
        // After a purchase the list of rewards leads on.
        if (Data.state != OfferState.FromIcon && stateClose != GiftReport.ClosedBought)
            DispatchEvent(UserEventType.MAIN_AUTO_POP_SHOW, null);
        CloseViewAin();
        AudioManager.Instance.PlayEffect("sound_UI_off");
    }

    public override void EnterAnimation(Action onComplete) => this.PlayEntrance(anim, "IceGiftView", onComplete);
    public override void ExitAnimation(Action onComplete) => this.PlayClip(anim, "IceGiftView_over_ani", onComplete);

    protected override void EndGift() => Ice.CloseIceActivity(true);

    void ShowGrade()
    {
        TitleText.SetActive(IsLowGrade);
        HightTitleText.SetActive(!IsLowGrade);
        (Image, string)[] parts = [(SceneImage, "Ice_UIBg"), (TitleImage, "Ice_TitleBg"), (CloseImage, "Ice_Close"), (ImgDiscount, "Ice_DiscountBg")];
        // The low grade uses the bare name; for the high one Ice_Close becomes Ice_Close_hight.
        foreach (var (image, name) in parts)
            image.ShowSprite(this, IsLowGrade ? name : name + "_hight");
        IconImage.ShowSprite(this, PictureOfPack);
    }

    void AddReward(ItemVO item)
    {
        bool isMoney = OfferText.IsMoney(item.id);
        // Money goes into the gold row at full size, all else into the item row with its icon at
        // 0.6.
        var cell = CloneGamemObject(Load<GameObject>("IceRewardItem"), isMoney ? rewardContentGold : rewardContentItem, default).GetComponent<IceRewardItem>();
        (cell.itemData, cell.parentLogic) = (item, this);
        if (!isMoney)
            cell.IconScale = new(PropSize, PropSize, 1);
        // Init reads the fields set above, so it comes last; true puts the "x" before money counts
        // too.
        cell.Init(true);
    }
}
