using QTK;

[StandIn, PrefabPath("MonthCardView")]
public sealed class MonthCardViewLogic : BaseViewLogic;
