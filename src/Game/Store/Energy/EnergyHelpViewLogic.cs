using QTK;

/// <summary>What energy is for.</summary>
[StandIn, PrefabPath("EnergyHelpView")]
public sealed class EnergyHelpViewLogic : BaseViewLogic;
