using QTK;

/// <summary>A run of the level ranking.</summary>
public sealed class RankingVO : BaseVO
{
    public int id;
    public int duration;
    public int showTime;
    public string robotConfig = "";
    public string rankReward = "";
}
