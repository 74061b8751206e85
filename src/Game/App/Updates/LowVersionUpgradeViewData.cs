/// <summary>
/// Carries no values; it only gives LowVersionUpgradeViewLogic a data type to ask for.
/// </summary>
public sealed class LowVersionUpgradeViewData;
