/// <summary>What the takeaway keeps on this device.</summary>
public sealed class TakeawayModelDataVO : QTK.BaseVO
{
    public TakeawayModelBuffData buffData = new();
    /// <summary>By position.</summary>
    public Dictionary<int, TakeawayModelNpcData> npcDataDic = [];
}
