/// <summary>Somebody who can be hired.</summary>
public sealed class INPCEmployShopVO
{
    public int ID = 1;
    public int NpcID = 1;
    [RowOf("Item")] public int ConsumeType = 1001;
    public int ConsumeNum = 100;
    public int IsShow;
    public int Task = 1;
}
