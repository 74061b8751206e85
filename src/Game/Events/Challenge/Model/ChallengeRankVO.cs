using System.Globalization;
using QTK;

/// <summary>A row of a level's ranking: one of six rivals, or the player.</summary>
public sealed class ChallengeRankVO : BaseVO
{
    public const int PlayerId = -1;

    public int userId;
    public int rank;
    public int headId;
    public string userName = "";
    public int initialScore;
    public long createTime;
    /// <summary>Points for every whole hour.</summary>
    public int scoreIncrement;
    public int currentScore;
    public int scoreMax;

    public int ScoreAt(long now) => now - createTime < 1 ? initialScore : (int)Math.Min(scoreMax, initialScore + scoreIncrement * ((now - createTime) / 3600));

    public string GetDataStr()
        => string.Create(CultureInfo.InvariantCulture, $"{userId},{headId},{userName},{initialScore},{createTime},{scoreIncrement},{scoreMax}");

    /// <summary>A name may hold commas, so the numbers are counted from both ends.</summary>
    /// <returns>False when the text is no entry.</returns>
    public bool InitData(string text)
    {
        if (text?.Split(',') is not [var user, var head, .. { Length: > 0 } name, var score, var time, var increment, var most])
            return false;
        (userId, headId, userName, initialScore) = (user.ToInt(), head.ToInt(), string.Join(',', name), score.ToInt());
        (createTime, scoreIncrement, scoreMax) = (long.TryParse(time, out long seconds) ? seconds : 0, increment.ToInt(), most.ToInt());
        return true;
    }
}
