public sealed class OperatorRankingDataVO : QTK.BaseVO
{
    /// <summary>Up to when the rivals have grown; 0 before the ranking has opened.</summary>
    public long lastOpenViewTime;
    /// <summary>Rises by 1 in five days, and slows the growth.</summary>
    public float constantC2 = 2;
    public List<OperatorRankingPlayerVO> robotPlayerList = [];
    /// <summary>The Monday that was settled last.</summary>
    public long newSendEmailTime;
    public int prosperySysOpenFinishStageNum;
}
