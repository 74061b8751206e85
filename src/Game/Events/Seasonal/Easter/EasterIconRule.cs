public sealed class EasterIconRule() : MainIconRule(MainUIButtonType.EasterIconUIView_Left)
{
    public override bool IsOpen => Player.commonEasterConversionModel.CheckOpen();
}
