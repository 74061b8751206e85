/// <summary>
/// Lets the shop's icon stand in the main scene while CheckOpen holds.
/// </summary>
public sealed class MoneyForSkinIconRule() : MainIconRule(MainUIButtonType.MoneyForSkinIconUIView_Left)
{
    public override bool IsOpen => Player.moneyForSkinModel.CheckOpen();
}
