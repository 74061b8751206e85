/*
 * Fills the second card layout with one total instead of separate rewards. The base class supplies
 * the grade, the days left and the product through its overrides, and the methods here only turn
 * them into texts, pictures and visible nodes.
 */
using QTK;

/// <summary>The second layout of a month card, which adds up all that it pays.</summary>
public sealed class MonthCardSumFace : MonthCardFace
{
    const int DaysInSum = 30;

    static readonly Color[] outlines = [Color.Parse("#2E7809"), Color.Parse("#3A5EA3"), Color.Parse("#A25B41")];

    public Image baseRewardImgIcon;
    public Text baseRewardLabNum, rewardNumLab;
    /// <summary>What is paid at once has been paid.</summary>
    public GameObject baseCompleteImg;
    public GameObject rewardImgIconGold, rewardImgIconGem;

    protected override string GetContentBgImgName(int grade) => $"ui_monthcard_item_bg_2_{grade + 1}";
    protected override Color OutlineOf(int grade) => outlines[grade];
    /// <summary>
    /// Takes the first costume even if the player already has it, unlike
    /// MonthCardModel.NewCostumeOf.
    /// </summary>
    protected override ItemRewardVO CostumeOf(ShopVO product) => product.Costumes.FirstOrDefault();

    protected override void ShowDaysLeft(int days)
    {
        // 0 and 1 share the first text; 2 and more take the second.
        remainADsText.Value = LocalizedLang.GetUIValueByKey(days < 2 ? "NewMonthlyCard_time1" : "NewMonthlyCard_time2", [$"{days}"]);
        baseCompleteImg.SetActive(days > 0);
    }

    protected override void ShowRewards(ShopVO product, int grade, bool isForSale)
    {
        var daily = product.getDailyRewardList();
        int atOnce = product.GetItemNum((int)EItemID.Coin);
        // Copies whatever picture purchaseRewardImage holds at this moment, so that one has to be
        // set earlier.
        baseRewardImgIcon.Sprite = purchaseRewardImage.Sprite;
        baseRewardLabNum.Value = $"{atOnce}";
        rewardImgIconGold.SetActive(daily.Exists(item => item.id == (int)EItemID.Coin));
        rewardImgIconGem.SetActive(daily.Exists(item => item.id == (int)EItemID.Money));
        rewardNumLab.Value = $"{daily.LastOrDefault()?.num}";
        // Daily amounts are added whatever their kind: 100 coins at once with 20 coins and 5 gems
        // a day give 100 + 30 * 25 = 850.
        purchaseRewardNumText.Value = LocalizedLang.GetUIValueByKey("NewMonthlyCard_amount", [$"{atOnce + DaysInSum * daily.Sum(item => item.num)}"]);
        removeADsRewardNode.SetActive(Player.userADDataModel.GainsBy(product.ad));
        removeADsText.Value = LocalizedLang.GetUIValueByKey("NewMonthlyCard_adTime", [$"{product.AdFreeDays}"]);
    }
}
