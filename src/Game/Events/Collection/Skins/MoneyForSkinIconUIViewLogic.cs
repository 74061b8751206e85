/// <summary>
/// Shows the shop's icon only if the shop is open at init, and opens the shop on a click that is
/// not a multiple touch.
/// </summary>
public sealed class MoneyForSkinIconUIViewLogic : MainUIButtonLogic
{
    public override void init() => GameObject.SetActive(Player.moneyForSkinModel.CheckOpen());

    public void OnClickIcon()
    {
        if (!IsMutipleTouch())
            MoneyForSkinViewLogic.Show(MoneyForSkinViewData.FromIcon);
    }
}
