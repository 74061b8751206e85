public sealed class ExchangeIconRule() : MainIconRule(MainUIButtonType.ExchangeIconView_Left)
{
    /// <summary>Tokens come from levels: without any left there is nothing to trade.</summary>
    public override bool IsOpen => Player.exchangeModel.CheckOpen() && (MainLevel.IsLeft || Player.exchangeModel.Tokens > 0);
}
