/// <summary>The clip for an action of a guest or a member of staff, and of what they hold.</summary>
public sealed class INpcActionItem
{
    public int id;
    [RowOf("NpcList")] public int NpcID;
    public int ActionID;
    public string ActionRes = "";
    public int ItemID1;
    public string Item1Action = "";
    public int ItemID2;
    public string Item2Action = "";
}
