/// <summary>
/// Tells the shop how it was opened; FromIcon allows the guide and the opening report.
/// </summary>
public sealed class MoneyForSkinViewData
{
    public const int Reopened = 0, FromIcon = 1;

    public int state;
}
