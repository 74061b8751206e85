using QTK;

/// <summary>Every level has six rivals. They are made once, kept, and climb by the hour.</summary>
public sealed class ChallengeRivals : BaseModel
{
    public const string ChallengeRankListKey = "CHALLENGE_RANK_LIST_KEY";
    const int Rivals = 6, MostDraws = 20;

    public Dictionary<int, List<ChallengeRankVO>> challengeRobots = [];

    public void AnalysisRankData()
    {
        challengeRobots = [];
        if (GetItem(ChallengeRankListKey) is not { Length: > 0 } saved)
            return;
        try
        {
            foreach (var (level, texts) in Json.Read<Dictionary<int, List<string>>>(saved))
            {
                var list = challengeRobots[level] = [];
                foreach (string text in texts)
                    if (new ChallengeRankVO() is var entry && entry.InitData(text))
                        list.Add(entry);
            }
        }
        catch (Exception fault)
        {
            Logger.Error("解析挑战关积分排行榜数据失败 " + fault.Message);
        }
    }

    public void SaveRankList() => SaveItem(ChallengeRankListKey,
        Json.Write(challengeRobots.ToDictionary(static level => level.Key, static level => level.Value.ConvertAll(static entry => entry.GetDataStr()))));

    /// <returns>Null when there is no such level.</returns>
    public List<ChallengeRankVO> GetChallengeRobots(int levelId, int stageId)
    {
        if (challengeRobots.TryGetValue(levelId, out var list))
            return list;
        if (CreateRobots(stageId) is not { Count: > 0 } rivals)
            return null;
        challengeRobots[levelId] = rivals;
        SaveRankList();
        return rivals;
    }

    /// <summary>Two weak ones, two middling and two strong.</summary>
    static List<ChallengeRankVO> CreateRobots(int stageId)
    {
        if (CsvDataCached.GetCsvLineData<GameCsvData>(ObjectManager.instance.gameDataModel.ChallengeFileName, stageId) is not { } row)
            return [];
        var (tables, limits, rivals) = (StaticDataManager.instance, row.GetRobotScoreSection(), new List<ChallengeRankVO>());
        var heads = tables.AlbumCharacterMap.list;
        for (int i = 0, least = 0, most = 0; i < Rivals; i++)
        {
            int section = i / 2;
            most = section < limits.Count ? limits[section] : most;
            least = section > 0 && section <= limits.Count ? limits[section - 1] : least;
            rivals.Add(new()
            {
                userId = i, userName = NewName(rivals), headId = heads.Count > 0 ? heads[Rng.Shared.Next(heads.Count)].CharacterID : 0,
                initialScore = Rng.Shared.Next(least, Math.Max(least, most)), createTime = WallClock.UnixSeconds, scoreIncrement = row.GetScoreIncrement(),
                scoreMax = most,
            });
        }
        return rivals;
    }

    /// <summary>One that none of the others has, unless the language has too few.</summary>
    static string NewName(List<ChallengeRankVO> others)
    {
        for (int draws = 1; ; draws++)
        {
            string name = StaticDataManager.instance.GetUserNameByRandom(false, 0);
            if (draws == MostDraws || !others.Exists(other => other.userName == name))
                return name;
        }
    }
}
