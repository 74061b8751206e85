/// <summary>
/// Keeps the gift icon open while the event runs and its first pack on sale has at least a second
/// left.
/// </summary>
public sealed class HalloweenGiftIconRule() : MainIconRule(MainUIButtonType.HalloweenGiftIconView_Right)
{
    public override bool IsOpen => Player.halloweenModel.GetGiftIconShowCountdownTime() >= 1;
}
