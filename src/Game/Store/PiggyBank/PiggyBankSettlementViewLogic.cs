using QTK;

/// <summary>The piggy bank takes its coins before the results; opened with a <see cref="PiggyBankSettlementViewData"/>.</summary>
[StandIn]
public sealed class PiggyBankSettlementViewLogic : BaseViewLogic;
