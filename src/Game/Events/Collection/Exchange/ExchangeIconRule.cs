public sealed class ExchangeIconRule() : MainIconRule(MainUIButtonType.ExchangeIconView_Left)
{
    public override bool IsOpen => Player.exchangeModel.CheckOpen();
}
