namespace QTK;

/// <summary>A request that a screen pops up.</summary>
public sealed class MainPopCheckData
{
    public MainPopId popId;
    /// <summary>For the view: 1 when it has popped up on an earlier day, 4 when a gift strategy brings it.</summary>
    public int state;
    /// <summary>A further value for some views.</summary>
    public int other = -1;
    public MainPopType popType;
    /// <summary>It shows however many came before it.</summary>
    public bool isForcePop;
    /// <summary>A request with a smaller number takes the place of the waiting one.</summary>
    public int replaceIdx;
    public int strategyGroupIdx;
    public int strategyOpenIdx;
    public int strategyPopCount;
    public int strategyStageNum;

    /// <summary>Takes over what a forced request knows and this one doesn't.</summary>
    internal void Merge(MainPopCheckData forced)
    {
        isForcePop = true;
        other = other == -1 ? forced.other : other;
        strategyGroupIdx = strategyGroupIdx == 0 ? forced.strategyGroupIdx : strategyGroupIdx;
        strategyOpenIdx = strategyOpenIdx == 0 ? forced.strategyOpenIdx : strategyOpenIdx;
        strategyPopCount = strategyPopCount == 0 ? forced.strategyPopCount : strategyPopCount;
        strategyStageNum = strategyStageNum == 0 ? forced.strategyStageNum : strategyStageNum;
    }
}
