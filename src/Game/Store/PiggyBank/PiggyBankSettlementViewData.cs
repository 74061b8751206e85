/// <summary>The piggy bank takes its coins from a won level before the results show.</summary>
public sealed class PiggyBankSettlementViewData
{
    public SuccessViewData successViewData = new();
}
