using QTK;

/// <summary>All costumes of the town.</summary>
[StandIn, PrefabPath("CosplayView")]
public sealed class CosplayViewLogic : BaseViewLogic;
