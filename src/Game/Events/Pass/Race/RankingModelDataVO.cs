/// <summary>The field of a race.</summary>
public sealed class RankingModelDataVO : QTK.BaseVO
{
    public int firstEnterTime;
    /// <summary>Up to when the rivals have run.</summary>
    public long lastEnterShowViewTime;
    public bool hadGetReward;
    public List<RankingPlayerVO> playerVOList = [];
    public int maxPlayerNum;
    public int localPlayerScore;
}
