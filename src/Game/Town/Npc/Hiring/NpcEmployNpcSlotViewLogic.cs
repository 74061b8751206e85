[StandIn]
[QTK.PrefabPath("NpcEmployNpcSlotView")]
public sealed class NpcEmployNpcSlotViewLogic : QTK.BaseViewLogic;
