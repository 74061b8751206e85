/*
 * Shows one strategy pack, coins or diamonds, in its own dialog. The activity type of the model
 * decides the title, the gift type, the art and the stage effect. The base's OnEnter sets the
 * model and gets its offer accepted before it calls InitView, which relies on both.
 */
using QTK;

/// <summary>A strategy pack on a little stage, outside the gift centre. The template is dressed for coins.</summary>
[PrefabPath("CommonStrategyGiftView")]
public sealed class CommonStrategyGiftViewLogic : PackDialogLogic
{
    public Image ImgBoardContent, ImgBoardSideLeft, ImgBoardSideRight, ImgBoardSideTopLeft, ImgBoardSideTopRight, CloseBtn, ImgRewardIcon;
    public Text LabDiscount, LabRewardNum;
    /// <summary>The coins and the diamonds on the stage.</summary>
    public List<GameObject> BoxEffectArr = [];
    public Animation anim;

    protected override LangTypeKey TitleKey => IsGems ? LangTypeKey.limited_diamond_gift : LangTypeKey.limited_coin_gift;
    protected override int GiftType => IsGems ? 14 : 13;

    bool IsGems => dataModel.Type == ActivityTypeID.PREFERENTIAL_GIFT_GEM;

    public override void EnterAnimation(Action onComplete) => this.PlayEntrance(anim, "CommonStrategyGiftView", onComplete);
    public override void ExitAnimation(Action onComplete) => this.PlayClip(anim, "CommonStrategyGiftView_over_ani", onComplete);

    protected override void InitView()
    {
        if (IsGems)
            DressForGems();
        // Index 0 is the coin effect and index 1 the diamond effect, so the list must keep that
        // order.
        for (int i = 0; i < BoxEffectArr.Count; i++)
            BoxEffectArr[i].SetActive(i == (IsGems ? 1 : 0));
        LabDiscount.Value = OfferText.Discount(productInfo);
        // An empty reward list, or a first reward that is not money, leaves the template's icon
        // and number as they are.
        if (productInfo.getRewardList() is not [var first, ..] || !OfferText.IsMoney(first.id))
            return;
        ImgRewardIcon.Sprite = Load<Sprite>(first.id == (int)EItemID.Coin ? "common_gold_small_new" : "ui_commo_small_diamond");
        LabRewardNum.Value = $"{first.num}";
    }

    void DressForGems()
    {
        (Image, string)[] parts =
        [
            (ImgBoardContent, "bg"), (ImgBoardSideLeft, "left"), (ImgBoardSideRight, "right"), (ImgBoardSideTopLeft, "top"),
            (ImgBoardSideTopRight, "top"), (discountSignBg, "discount"), (CloseBtn, "close"),
        ];
        // The part "bg" loads "ui_strategy_gift_bg2"; both top corners share the "top" picture.
        foreach (var (image, part) in parts)
            image.ShowSprite(this, $"ui_strategy_gift_{part}2");
    }
}
