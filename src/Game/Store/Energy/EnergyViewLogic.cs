using QTK;

/// <summary>More energy.</summary>
[StandIn, PrefabPath("EnergyView")]
public sealed class EnergyViewLogic : BaseViewLogic;
