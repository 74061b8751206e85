/// <summary>Somebody in a ranking: the player or a rival.</summary>
public class RankingPlayerVO : QTK.BaseVO
{
    public int id;
    /// <summary>From 1; -1 before the first ordering.</summary>
    public int rankNum = -1;
    public int totalScore;
    public string nickName = "";
    public int characterID;
    public bool isLocal;
    public int lastRankNum = -1;
    /// <summary>A rival's points an hour.</summary>
    public float updateSpeed;

    /// <summary>Gives everybody the place at which they stand in the list.</summary>
    public static void Number(IEnumerable<RankingPlayerVO> ordered)
    {
        foreach (var (index, player) in ordered.Index())
            (player.lastRankNum, player.rankNum) = (player.rankNum, index + 1);
    }

    /// <summary>Lets some hours pass for a rival. From an hour on there is some luck in it.</summary>
    public int GetCurScore(float timer)
    {
        int luck = Rng.Shared.Next(3);
        return totalScore += (int)MathF.Floor(updateSpeed * timer) + (timer >= 1 ? luck : 0);
    }

    /// <summary>Places climbed in the last ordering.</summary>
    public int GetRankNumChange() => lastRankNum < 0 ? 0 : lastRankNum - rankNum;
}
