using QTK;

/// <summary>Says that the server needs a newer game. There is no server yet that could.</summary>
[PrefabPath("LowVersionUpgradeView")]
public class LowVersionUpgradeViewLogic : BaseViewLogic;
