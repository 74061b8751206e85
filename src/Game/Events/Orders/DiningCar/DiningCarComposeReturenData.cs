/// <summary>What one press of Make has served.</summary>
public sealed class DiningCarComposeReturenData
{
    /// <summary>For each customer's place, the row of the order whose ice cream arrives last.</summary>
    public Dictionary<int, int> npcFinishDic = [];
    public List<DiningCarComposeData> npcList = [];
}

/// <summary>One kind of ice cream, and who got some.</summary>
public sealed record DiningCarComposeData(int itemId, List<DiningCarComposeNpcData> npcList);

public sealed record DiningCarComposeNpcData(int npcId, int itemIdx);
