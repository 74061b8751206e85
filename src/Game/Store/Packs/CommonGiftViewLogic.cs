/*
 * Dresses the dialog for the pack in dataModel, whose activity type decides the title, the report
 * number and the pictures. InitView sets the pictures and the discount, then ShowRewards splits
 * the product's rewards into money and props. Fill clones one CommonGiftAwardItemLogic cell for
 * each reward into the row chosen for it.
 */
using QTK;

/// <summary>Any of the server's packs. Only the prop pack comes this way; the others have their pages in the gift centre.</summary>
[PrefabPath("CommonGiftView")]
public sealed class CommonGiftViewLogic : PackDialogLogic
{
    /// <summary>Money has smaller ids, props have larger ones.</summary>
    public const int BetweenMoneyAndProps = 2000;
    const float SmallCell = 0.7f;

    public Image ContentIconBg, ContentIcon;
    public Text discountText;
    public GameObject TwoRowRewardNode, OneRowRewardNode;
    public Transform rewardListCoin, rewardListProp, rewardListOneCoin, rewardListOneProp;
    public GameObject rewardItem;

    /// <summary>
    /// Relies on the title keys after Pack_Coin standing in the same order as the activity types
    /// after COMMON_GOLD_GIFT.
    /// </summary>
    protected override LangTypeKey TitleKey => LangTypeKey.Pack_Coin + Place;
    /// <summary>
    /// Runs from 2 for the gold pack to 5 for the type three places after it; a type outside that
    /// range reports 2.
    /// </summary>
    protected override int GiftType => 2 + Place;

    /// <summary>Coins, diamonds, props and the mixture follow each other wherever they are numbered.</summary>
    int Place => dataModel.Type - ActivityTypeID.COMMON_GOLD_GIFT is >= 0 and <= 3 and var place ? place : 0;

    public CommonGiftAwardItemLogic CreateAwardItem(ItemVO vo, AMoreRewardData? specialData, Transform parent)
    {
        var cell = CloneGamemObject(rewardItem, parent, default).GetComponent<CommonGiftAwardItemLogic>();
        cell.InitView(vo, specialData, this);
        return cell;
    }

    protected override void InitView()
    {
        var (isWarm, picture) = dataModel.Type switch
        {
            ActivityTypeID.COMMON_GOLD_GIFT => (true, "Ice_GiftBag"),
            ActivityTypeID.COMMON_PROP_GIFT => (false, "ui_commonGift_itemImage"),
            ActivityTypeID.COMMON_MIXTURE_GIFT => (true, "ui_commonGift_allItemImage"),
            _ => (false, "ui_commonGift_diamondImage"),
        };
        // Otherwise the prefab's own background stays.
        if (isWarm)
            ContentIconBg.ShowSprite(this, "ui_commonGift_blueIconBg");
        discountSignBg.ShowSprite(this, isWarm ? "ui_commonGift_yellow_tagBg" : "ui_commonGift_bule_tagBg");
        ContentIcon.ShowSprite(this, picture);
        discountText.Value = OfferText.Discount(productInfo);
        ShowRewards();
    }

    void ShowRewards()
    {
        // Both comparisons are strict, so an item with id 2000 itself would be in neither list.
        var money = productInfo.getRewardList().FindAll(static item => item.id < BetweenMoneyAndProps);
        var props = productInfo.getRewardList().FindAll(static item => item.id > BetweenMoneyAndProps);
        bool hasBoth = money.Count > 0 && props.Count > 0;
        TwoRowRewardNode.SetActive(hasBoth);
        OneRowRewardNode.SetActive(!hasBoth);
        // In the one-row layout at least one list is empty and its Fill adds nothing. Money is
        // full size there and 0.7 beside props; props are 0.7 in both layouts.
        Fill(hasBoth ? rewardListCoin : rewardListOneCoin, money, hasBoth ? SmallCell : 1);
        Fill(hasBoth ? rewardListProp : rewardListOneProp, props, SmallCell);
    }

    void Fill(Transform row, List<ItemVO> items, float size)
    {
        foreach (var item in items)
            CreateAwardItem(item, null, row).Transform.LocalScale = new(size, size, 1);
    }
}
