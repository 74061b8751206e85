/// <summary>A stretch of the older map.</summary>
public sealed class ChallengePageItemData
{
    public List<GameCsvData> pageList = [];
    /// <summary>From 0 at the foot.</summary>
    public int PageIndex;
}
