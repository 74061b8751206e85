public sealed class EasterIconRule() : MainIconRule(MainUIButtonType.EasterIconUIView_Left)
{
    /// <summary>Without levels there are no more eggs: it only stays for those that the player has.</summary>
    public override bool IsOpen => Player.commonEasterConversionModel.CheckOpen()
        && (MainLevel.IsLeft || Player.commonEasterConversionModel.GetOverSettlement().num > 0);
}
