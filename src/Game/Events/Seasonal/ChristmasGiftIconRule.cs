/// <summary>
/// Shows the Christmas gift icon while the eve or Christmas is open.
/// </summary>
public sealed class ChristmasGiftIconRule() : MainIconRule(MainUIButtonType.ChristmasGiftIconView_Right)
{
    public override bool IsOpen => Player.christmasPreheatModel.CheckOpen() || Player.christmasModel.CheckOpen();
}
