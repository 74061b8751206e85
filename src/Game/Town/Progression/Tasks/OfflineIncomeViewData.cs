/// <summary>
/// Carries the waiting points to the dialog, which shows and grants them.
/// </summary>
public sealed class OfflineIncomeViewData
{
    public int ProsperityValue;
}
