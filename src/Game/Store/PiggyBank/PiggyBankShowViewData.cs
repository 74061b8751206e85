public sealed class PiggyBankShowViewData
{
    public const int FromHome = 2, FromResults = 3;

    /// <summary>Which icon opened it; any other number means that it has popped up.</summary>
    public int state;
}
