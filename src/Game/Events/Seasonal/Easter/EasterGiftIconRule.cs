/// <summary>
/// Ties the icon of Easter's pack to the model's CheckGiftOpen, asked afresh on each read.
/// </summary>
public sealed class EasterGiftIconRule() : MainIconRule(MainUIButtonType.EasterGiftIconUIView_Right)
{
    public override bool IsOpen => Player.commonEasterConversionModel.CheckGiftOpen();
}
