public sealed class ChristmasGiftIconRule() : MainIconRule(MainUIButtonType.ChristmasGiftIconView_Right)
{
    /// <summary>On the eve there is only one pack to show, which the player may have from last year.</summary>
    public static bool HasOffer
        => Player.christmasModel.CheckOpen() || Player.christmasPreheatModel.CheckOpen() && Player.christmasPreheatModel.GetChristmasGiftProduct(0) is not null;

    public override bool IsOpen => HasOffer;
}
