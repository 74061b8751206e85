/// <summary>
/// Keeps the Christmas icon open while either phase is.
/// </summary>
public sealed class ChristmasIconRule() : MainIconRule(MainUIButtonType.ChristmasIconView_Left)
{
    public override bool IsOpen => Player.christmasPreheatModel.CheckOpen() || Player.christmasModel.CheckOpen();
}
