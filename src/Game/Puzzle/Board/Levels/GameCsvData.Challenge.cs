// What only challenge levels have.
public sealed partial class GameCsvData
{
    public List<int> EveryMedalScoreList = [];
    public List<int> ScoreASectionList = [];

    /// <summary>The scores that earn a medal each, rising.</summary>
    public List<int> GetMedalScoreConfig()
    {
        if (EveryMedalScoreList.Count == 0)
            EveryMedalScoreList.AddRange(Numbers(score));
        return EveryMedalScoreList;
    }

    /// <summary>Between which scores the simulated rivals lie.</summary>
    public List<int> GetRobotScoreSection()
    {
        if (ScoreASectionList.Count == 0)
            ScoreASectionList.AddRange(Numbers(robot_score).Take(3));
        return ScoreASectionList;
    }

    public int GetScoreIncrement() => Numbers(robot_score).ElementAtOrDefault(3);

    static IEnumerable<int> Numbers(string cell)
        => string.IsNullOrEmpty(cell) ? [] : cell.Split(';').Select(static part => int.TryParse(part, out int number) ? number : 0);
}
