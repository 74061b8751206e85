/// <summary>The page of a pack for a player who has run short of one thing.</summary>
public abstract class StrategyPageLogic : PackPageLogic
{
    public GameObject ImgDiscountBg;
    public Text LabRewardNum;

    protected override void InitView()
    {
        ImgDiscountBg.SetActive(productInfo.discount >= 1);
        lbDiscount.Value = $"{productInfo.discount}%<size=20><color=#FFF65F>\n{LocalizedLang.getString("Shop_Off")}</color></size>";
        if (productInfo.getRewardList() is [var first, ..])
            LabRewardNum.Value = $"{first.num}";
    }
}
