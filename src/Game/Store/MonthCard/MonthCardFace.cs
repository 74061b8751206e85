/*
 * Draws one month card from its product. Show finds the card's data, picks pictures, signs and
 * text outlines by grade, and then fills in the days left, the rewards and the costume. The
 * protected virtual methods are the steps a subclass can change, while Show keeps their order.
 * Show can be called again on the same face, since it sets each node on or off anew.
 */
using QTK;

/// <summary>A month card as the player sees it: what it pays at once, and what every day.</summary>
public class MonthCardFace : Component
{
    /// <summary>
    /// Indexed by grade, as outlines is, so a grade must lie from 0 to 2; any other throws. A new
    /// grade needs an entry in both arrays.
    /// </summary>
    static readonly string[] gradeNames = ["low", "middle", "height"];
    static readonly Color[] outlines = [Color.Parse("#3A5EA3"), Color.Parse("#9E21A4"), Color.Parse("#9E4700")];

    public Image monthCardBg, purchaseRewardImage, cosplayIconImage;
    public GameObject discountSignNode, redSignBg, blueSignBg, removeADsRewardNode, cosplayNode, buyBtn;
    public Text nameText, purchaseRewardNumText, everyDayRewardDesText, removeADsText, remainADsText;
    [Optional] public Text purchaseRewardDesText;
    [Optional] public Transform everyDayRewardPanel;

    /// <summary>The costume on offer, or null.</summary>
    [NotCopied] public ItemRewardVO cosplayRewardVO;

    protected static MonthCardModel Cards => Player.monthCardModel;

    public static string HeapOf(int grade) => $"ui_monthcard_coinheap_{gradeNames[grade]}";

    /// <param name="isForSale">False where a running card offers its day's reward instead of its price.</param>
    public void Show(ShopVO product, BaseViewLogic owner, bool isForSale)
    {
        var card = Cards.GetMonthCardItemDataByShopVO(product);
        int grade = card.monthCardGrade;
        monthCardBg.Sprite = owner.Load<Sprite>(GetContentBgImgName(grade));
        purchaseRewardImage.Sprite = owner.Load<Sprite>(HeapOf(grade));
        // Grade 0 has no discount sign, grade 1 the red one and grade 2 the blue one.
        discountSignNode.SetActive(grade > 0);
        redSignBg.SetActive(grade == 1);
        blueSignBg.SetActive(grade == 2);
        buyBtn.SetActive(isForSale);
        // The optional texts may be missing from a template, so each is checked before its outline
        // is set.
        foreach (var text in (Text[])[nameText, purchaseRewardNumText, purchaseRewardDesText, everyDayRewardDesText, removeADsText, remainADsText])
            if (text.Exists())
                text.RimColor = OutlineOf(grade);
        // Until the server's time is known the days count as 0, which hides the line below.
        int days = ServerManager.Instance.ServerTime > 0 ? Cards.GetMonthCardRemainDays(card) : 0;
        remainADsText.SetSelfActive(days > 0);
        ShowDaysLeft(days);
        ShowRewards(product, grade, isForSale);

        // Kept in a public field, and null when there is no costume, so a face used again does not
        // hold on to the last product's costume.
        cosplayRewardVO = CostumeOf(product);
        string picture = cosplayRewardVO is null ? null : RewardPicture.NameOf(cosplayRewardVO);
        // The picture is loaded only when it has a name; otherwise the whole costume node is
        // hidden.
        cosplayNode.SetActive(picture.IsNotNullAndEmpty());
        if (cosplayNode.ActiveSelf)
            cosplayIconImage.Sprite = owner.Load<Sprite>(picture);
    }

    protected virtual string GetContentBgImgName(int grade) => $"ui_monthcard_item_{gradeNames[grade]}_bg";
    protected virtual Color OutlineOf(int grade) => outlines[grade];
    protected virtual ItemRewardVO CostumeOf(ShopVO product) => MonthCardModel.NewCostumeOf(product);

    /// <summary>
    /// 1 day takes the singular text and 2 the plural. Show calls this for 0 days too, when the
    /// line is already hidden.
    /// </summary>
    protected virtual void ShowDaysLeft(int days) => remainADsText.Value =
        $"{LocalizedLang.GetUIValueByKey("MonthlyCard_Content2")}{days} {LocalizedLang.GetUIValueByKey(days > 1 ? "MonthCar_gift_days" : "MonthCar_gift_day")}";

    /// <summary>
    /// The body needs everyDayRewardPanel, so a face whose template lacks it has to override this
    /// method.
    /// </summary>
    protected virtual void ShowRewards(ShopVO product, int grade, bool isForSale)
    {
        everyDayRewardPanel.LocalPosition = everyDayRewardPanel.LocalPosition with { Y = grade == 0 ? -28 : -14 };
        purchaseRewardNumText.Value = $"{product.GetItemNum((int)EItemID.Coin)}";
        // The ad reward shows only on a card for sale, and only if the player would gain by it.
        removeADsRewardNode.SetActive(isForSale && Player.userADDataModel.GainsBy(product.ad));
    }
}
