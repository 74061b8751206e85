public sealed class OperatorRankingDataVO : QTK.BaseVO
{
    /// <summary>Up to when the rivals have grown; 0 before the ranking has opened.</summary>
    public long lastOpenViewTime;
    /// <summary>False for the rivals of older games, who ran away from everybody: others take their place.</summary>
    public bool growsByTable;
    public List<OperatorRankingPlayerVO> robotPlayerList = [];
    /// <summary>The Monday that was settled last.</summary>
    public long newSendEmailTime;
    public int prosperySysOpenFinishStageNum;
}
