/// <summary>How an offer was opened, as the state of its view's data says. Pop-ups give 0 the first time and 1 later.</summary>
public static class OfferState
{
    public const int FromIcon = 2, FromStrategy = 4;
}
