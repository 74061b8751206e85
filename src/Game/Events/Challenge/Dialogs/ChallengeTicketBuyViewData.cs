/// <summary>
/// Hands ChallengeTicketBuyViewLogic the price and two callbacks, which may be null.
/// </summary>
public sealed class ChallengeTicketBuyViewData
{
    public Action CloseCallback;
    public Action SureCallback;
    /// <summary>In coins.</summary>
    public int BuyCost;
}
