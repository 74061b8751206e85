using QTK;

/// <summary>How well the restaurant is doing.</summary>
[StandIn, PrefabPath("ProsperityLevelInfoView")]
public sealed class ProsperityLevelInfoViewLogic : BaseViewLogic;
