public sealed class ExchangeIconRule() : MainIconRule(MainUIButtonType.ExchangeIconView_Left)
{
    /// <summary>Tokens come from levels: without any left it only stays for somebody who can still buy something.</summary>
    public override bool IsOpen => Player.exchangeModel.CheckOpen() && (MainLevel.IsLeft || Player.exchangeModel.CheckRedPoint());
}
