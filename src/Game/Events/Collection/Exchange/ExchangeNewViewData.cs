public sealed class ExchangeNewViewData
{
    public const int FromIcon = 2, Reopened = 3;

    /// <summary>0 pops up for the first time, 1 pops up again.</summary>
    public int state;
}
