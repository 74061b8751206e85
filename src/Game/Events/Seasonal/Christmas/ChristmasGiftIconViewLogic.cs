/// <summary>
/// Feeds the icon the current phase's time, or null without an offer, and opens the list at
/// Christmas, the single pack before.
/// </summary>
public sealed class ChristmasGiftIconViewLogic : OfferIconLogic
{
    protected override long? SecondsLeft => ChristmasGiftIconRule.HasOffer ? ChristmasBaseModel.Current.SecondsLeft : null;

    protected override void Open()
    {
        if (ChristmasBaseModel.Current == Player.christmasModel)
            ChristmasGiftMainViewLogic.Open();
        else
            ChristmasGiftViewLogic.Open();
    }
}
