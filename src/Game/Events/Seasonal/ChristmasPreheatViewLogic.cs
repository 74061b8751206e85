using QTK;

/// <summary>The days before Christmas.</summary>
[StandIn, PrefabPath("ChristmasPreheatView")]
public sealed class ChristmasPreheatViewLogic : BaseViewLogic;
