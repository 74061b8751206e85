using QTK;

[StandIn, PrefabPath("QuickBuildView")]
public sealed class QuickBuildViewLogic : BaseViewLogic;
