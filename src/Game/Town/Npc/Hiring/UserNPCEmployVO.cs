/// <summary>The saved staff.</summary>
public sealed class UserNPCEmployVO : QTK.BaseVO
{
    /// <summary>By slot; one without an entry is locked.</summary>
    public Dictionary<int, NpcEmploySlotStateVO> NpcSlotStatusVODic = [];
    /// <summary>People who are new in the shop.</summary>
    public Dictionary<string, int> ActivityNpcUnlockDic = [];
}
