[StandIn]
[QTK.PrefabPath("NpcEmployNewShopView")]
public sealed class NpcEmployNewShopViewLogic : QTK.BaseViewLogic;
