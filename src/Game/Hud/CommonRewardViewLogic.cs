using QTK;

/// <summary>Lets a reward fly to the counter that keeps it.</summary>
[PrefabPath("CommonRewardView")]
public class CommonRewardViewLogic : BaseViewLogic;
