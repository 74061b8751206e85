/// <summary>
/// Feeds the icon the seconds left for the first pack on sale, or null below 1, and leads to the
/// gift list.
/// </summary>
public sealed class HalloweenGiftIconViewLogic : OfferIconLogic
{
    protected override long? SecondsLeft => Player.halloweenModel.GetGiftIconShowCountdownTime() is >= 1 and var seconds ? seconds : null;

    protected override void Open() => HalloweenGiftViewLogic.Open();
}
