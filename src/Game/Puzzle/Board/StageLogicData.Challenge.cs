/*
 * Keeps the running score of a challenge level and passes stars and score on to the player's
 * challenge model. InitChallengeScoreConfig has to run first: it reads what things are worth from
 * the challenge file and gives each score type its entry in ScoreAddMap. After that, words, dishes
 * and leftover steps or seconds raise both m_challengeScore and the entry of their type.
 * UpdateGameOverScore adds the leftovers and stores the result through KeepResult; items and
 * dishes collected on a solved board add their points and store it again.
 */
using QTK;

// Steps and scores of challenge levels.
public sealed partial class StageLogicData
{
    public enum ScoreType { Normal = 1, ExtraWord = 2, Combo = 3, GameOver = 4, Cookbook = 5 }

    /// <summary>The row of a challenge file that says what is worth how much.</summary>
    const int ScoreRow = 1;

    /// <summary>
    /// Keyed by the number of a ScoreType. Points are added to entries that must already exist, so
    /// the zeros from InitChallengeScoreConfig are needed before the first score.
    /// </summary>
    public readonly Dictionary<int, int> ScoreAddMap = [];
    /// <summary>Items that are still to be placed.</summary>
    public int m_challengeItemCount;
    public int m_challengeItemID;
    public int m_challengeRestStep;
    public float ChallengeRestTime;
    public int WordScoreConfig;
    public int ExtraWordScoreConfig;
    public float ComboRateConfig;
    public float RestStepRateConfig;
    public float RestTimeRateConfig;
    public int CookbookScoreConfig;
    public int m_challengeScore;
    public int m_medalCount;
    public int m_challengeItem_AddTime;
    public int m_challengeItem_AddStep;
    public int m_challenge_dish;
    /// <summary>The combo that has been scored up to now.</summary>
    public int lastScoreCombo;

    /// <summary>Seconds count instead of steps.</summary>
    public static bool IsTimed => ABTestManager.Instance.ChallengeABTestTag == 2;

    public int ChallengeScore => m_challengeScore;
    public int ChallengeDish => m_challenge_dish;

    /// <summary>
    /// Stops at zero: taking 1 from 0 leaves 0, and the event is sent all the same.
    /// </summary>
    public int ChallengeRestStep
    {
        get => m_challengeRestStep;
        set
        {
            m_challengeRestStep = Math.Max(0, value);
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.UpdateChallengeStep, null);
        }
    }

    /// <summary>What the steps or seconds that are left are worth.</summary>
    int RestScore => (int)(IsTimed ? RestTimeRateConfig * ChallengeRestTime : RestStepRateConfig * m_challengeRestStep);

    public int GetMedalCount() => m_medalCount;
    public void SetLastScoreCombo(int combo) => lastScoreCombo = combo;

    /// <summary>Scores a found word: a combo pays each of its words by its place.</summary>
    public void RefreshChallengeScore(bool isExtraWord)
    {
        int before = m_challengeScore;
        if (isExtraWord)
            AddScore(ScoreType.ExtraWord, ExtraWordScoreConfig);
        else
        {
            // Needs a board in play, as the combo is read from it; extra words don't touch the
            // combo.
            int combo = m_NowPlaneData.ComboCount;
            // A combo that has not grown pays the plain word score, and a combo of 0 pays nothing.
            if (lastScoreCombo >= combo && combo >= 1)
                AddScore(ScoreType.Normal, WordScoreConfig);
            // Pays the places not yet scored. At 10 a word, going from combo 2 to 3 adds 30,
            // booked as 10 for the word and 20 for the combo.
            for (int step = lastScoreCombo + 1; step <= combo; step++)
            {
                m_challengeScore += WordScoreConfig * step;
                ScoreAddMap[(int)ScoreType.Normal] += WordScoreConfig;
                ScoreAddMap[(int)ScoreType.Combo] += WordScoreConfig * (combo - 1);
            }
            // Also follows a combo that has fallen, so that the next one is paid from its start:
            // after 3 and then 1, the word that makes 2 pays double.
            lastScoreCombo = combo;
        }
        if (m_challengeScore != before)
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.UpdateChallengeScore, null);
    }

    /// <summary>Steps that are left count, and the medals are given.</summary>
    public void UpdateGameOverScore()
    {
        AddScore(ScoreType.GameOver, RestScore);
        KeepResult();
    }

    public void CollectCookbookScore()
    {
        AddScore(ScoreType.Cookbook, CookbookScoreConfig);
        m_challenge_dish++;
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.UpdateChallengeScore, null);
        // A dish that lands after the last word changes the sum, so medals and score are worked
        // out again.
        if (m_NowPlaneData is { IsWin: true })
            KeepResult();
    }

    /// <summary>A clock has been taken, and the next one is hidden. With the last word its steps become points like all that are left.</summary>
    public void OnCollectChallengeItem()
    {
        // Paying the difference of two totals, each cut to a whole number, keeps the parts equal
        // to the whole. At 1.5 a step, going from 3 steps to 5 lifts RestScore from 4 to 7 and
        // adds 3.
        int before = RestScore;
        if (IsTimed)
            ChallengeRestTime += m_challengeItem_AddTime;
        else
            ChallengeRestStep += m_challengeItem_AddStep;
        if (m_NowPlaneData is { IsWin: true })
        {
            AddScore(ScoreType.GameOver, RestScore - before);
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.UpdateChallengeScore, null);
            KeepResult();
        }
        // Counts down even on a solved board, but AskForItem sends nothing there. With 2 items,
        // the first one taken asks for another and the second does not.
        if (--m_challengeItemCount > 0)
            AskForItem(GamePlayType.GPT_CHALLENGE_COLLECTION);
    }

    public void OnCollectCookbook() => ReplaceDish(GamePlayType.GPT_CHALLENGE_COOKBOOK);
    public void OnCollectJumpCookbook() => ReplaceDish(GamePlayType.GPT_CHALLENGE_JUMP_COOKBOOK);

    /// <summary>A dish, still or jumping, is off the board, and the next one is hidden.</summary>
    void ReplaceDish(GamePlayType kind)
    {
        // Emptied before the next dish is asked for; without a rule of this kind only the request
        // is made.
        m_mainStage.GetGamePlayCsvData(kind)?.GetCollectItems().Clear();
        AskForItem(kind);
    }

    void AskForItem(GamePlayType kind)
    {
        if (m_NowPlaneData is { IsWin: false })
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.CreateChallengeItem, ChallengeItems.NewItem(kind));
    }

    /// <summary>
    /// Can run more than once in a level. The medals come from m_challengeScore as it stands, so
    /// points must be added before the call.
    /// </summary>
    void KeepResult()
    {
        var challenge = Player.challengeLevelModel;
        challenge.UseUpTicket();
        challenge.SetChallengeStar(m_mainStage.level_id, m_medalCount = Medals());
        challenge.SetChallengeScore(m_mainStage.level_id, m_challengeScore);
    }

    void AddScore(ScoreType type, int score)
    {
        m_challengeScore += score;
        ScoreAddMap[(int)type] += score;
    }

    /// <summary>
    /// With thresholds 100, 200 and 300, a score of 250 last matches index 1 and gives 2 medals;
    /// below 100 the index is −1 and gives 0.
    /// </summary>
    int Medals() => m_mainStage.GetMedalScoreConfig().FindLastIndex(score => m_challengeScore >= score) + 1;

    void InitChallengeScoreConfig()
    {
        WordScoreConfig = ExtraWordScoreConfig = CookbookScoreConfig = m_challengeScore = m_medalCount = 0;
        m_challengeItem_AddTime = m_challengeItem_AddStep = m_challenge_dish = lastScoreCombo = 0;
        ComboRateConfig = RestStepRateConfig = RestTimeRateConfig = 0;
        foreach (var type in Enum.GetValues<ScoreType>())
            ScoreAddMap[(int)type] = 0;
        string file = Player.gameDataModel.ChallengeFileName;
        var row = CsvDataCached.GetCsvLineData<GameCsvData>(file, ScoreRow);
        // In this row the same column holds what things are worth, by position, and not the medal
        // thresholds that Medals reads from the main stage.
        var scores = row?.GetMedalScoreConfig() ?? [];
        // Only the older map's levels may do without a score for dishes.
        bool isOlder = Player.challengeLevelModel.challengeLevelVo.challengeVersion == 1;
        // Five values are required and the sixth, for dishes, falls back to 0. If the row doesn't
        // fit, all rates keep the zeros set above and nothing scores.
        if (scores is [var word, var extra, var combo, var step, var time, ..] && (isOlder || scores.Count > 5))
            (WordScoreConfig, ExtraWordScoreConfig, ComboRateConfig, RestStepRateConfig, RestTimeRateConfig, CookbookScoreConfig) = (word, extra, combo, step,
                time, scores.ElementAtOrDefault(5));
        else
            Log.E("InitChallengeScoreConfig Error:" + row?.score);
        foreach (int id in m_mainStage.getGameplayIdList())
        {
            // The rules lie in a file named after the stage file: stage_1 would lead to
            // gameplay_1. Ids without a row are skipped, and of several collection rules the last
            // one counts.
            var rule = CsvDataCached.GetCsvLineData<GamePlayCsvData>(file.Replace("stage", "gameplay"), id);
            if (rule?.judgePlayType(GamePlayType.GPT_CHALLENGE_COLLECTION) != true)
                continue;
            m_challengeItemCount = rule.condition.ToInt();
            m_challengeItemID = rule.word_element.ToInt();
            if (StaticDataManager.instance.GetIItemVOByItemId(m_challengeItemID) is { } item)
                (m_challengeItem_AddTime, m_challengeItem_AddStep) = (item.relatedID, item.lifetime);
        }
    }
}
