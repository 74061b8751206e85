/*
 * Rivals are kept per level as text entries in one saved dictionary. AnalysisRankData loads it,
 * replacing what is in memory; GetChallengeRobots then returns a level's stored list, or creates
 * and saves one on first demand. Only starting values are stored, since ChallengeRankVO works out
 * the climb from the creation time.
 */
using QTK;

/// <summary>Every level has six rivals. They are made once, kept, and climb by the hour.</summary>
public sealed class ChallengeRivals : BaseModel
{
    public const string ChallengeRankListKey = "CHALLENGE_RANK_LIST_KEY";
    const int Count = 6;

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
                // The list is registered before it is filled, so a later fault keeps what was read
                // so far. Entries that don't parse are dropped.
                var list = challengeRobots[level] = [];
                foreach (string text in texts)
                    if (new ChallengeRankVO() is var entry && entry.InitData(text))
                        list.Add(entry);
            }
        }
        catch (Exception fault)
        {
            Log.E("解析挑战关积分排行榜数据失败 " + fault.Message + " (the challenge's rivals can't be read)");
        }
    }

    public void SaveRankList() => SaveItem(ChallengeRankListKey,
        Json.Write(challengeRobots.ToDictionary(static level => level.Key, static level => level.Value.ConvertAll(static entry => entry.GetDataStr()))));

    /// <returns>Null when there is no such level.</returns>
    public List<ChallengeRankVO> GetChallengeRobots(int levelId, int stageId)
    {
        if (challengeRobots.TryGetValue(levelId, out var list))
        {
            // Older saves mixed faces and names, and had some faces twice.
            var rivals = list.FindAll(static entry => entry.userId != ChallengeRankVO.PlayerId);
            // One wrong name redraws all the rivals. FindAll copies only references, so the stored
            // entries change too, while the player's row keeps its face.
            if (rivals.Exists(static rival => rival.userName != Rivals.NameOf(rival.headId)))
            {
                GiveFaces(rivals);
                SaveRankList();
            }
            // This is the stored list itself, so a caller's changes go into the next save.
            return list;
        }
        if (CreateRobots(stageId) is not { Count: > 0 } created)
            return null;
        challengeRobots[levelId] = created;
        SaveRankList();
        return created;
    }

    /// <summary>Two weak ones, two middling and two strong.</summary>
    static List<ChallengeRankVO> CreateRobots(int stageId)
    {
        if (CsvDataCached.GetCsvLineData<GameCsvData>(Player.gameDataModel.ChallengeFileName, stageId) is not { } row)
            return [];
        var (limits, rivals) = (row.GetRobotScoreSection(), new List<ChallengeRankVO>());
        for (int i = 0, least = 0, most = 0; i < Count; i++)
        {
            int section = i / 2;
            // With limits 100, 200, 300 the pairs start within 0 to 100, 100 to 200 and 200 to
            // 300. Missing limits repeat the last: with 100 alone, the later pairs start at 100.
            most = section < limits.Count ? limits[section] : most;
            least = section > 0 && section <= limits.Count ? limits[section - 1] : least;
            rivals.Add(new()
            {
                userId = i, initialScore = Rng.Shared.Next(least, Math.Max(least, most)), createTime = WallClock.UnixSeconds,
                scoreIncrement = row.GetScoreIncrement(), scoreMax = most,
            });
        }
        GiveFaces(rivals);
        return rivals;
    }

    /// <summary>Each is one of the town's people, with that person's face and name.</summary>
    static void GiveFaces(IEnumerable<ChallengeRankVO> rivals)
    {
        // Zip pairs them in order and stops at the shorter sequence.
        foreach (var (rival, person) in rivals.Zip(Rivals.Draw()))
            (rival.headId, rival.userName) = (person, Rivals.NameOf(person));
    }
}
