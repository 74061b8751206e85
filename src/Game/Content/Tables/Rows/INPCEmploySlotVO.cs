/// <summary>A place for a member of the staff.</summary>
public sealed class INPCEmploySlotVO
{
    public int Id;
    public int MapID = 1;
    public int RangeID = 101;
    public int Occupation = 1;
    [Picture] public string shadow = "";
    /// <summary>1 opens with a task, 2 with a level of prosperity.</summary>
    public int ConditionType = 1;
    public int Param = 1;
    /// <summary>Who begins there for nothing as soon as the place is open; 0 for nobody.</summary>
    [RowOf("NpcList")] public int NpcID;
}
