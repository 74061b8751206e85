/*
 * Builds and sends the g_level_end event from the board's record and the data of the whole level,
 * both picked up when the report is created. Send works out the playing time, lets CompleteTimes
 * fill the gaps in the record, and only then has Values collect the fields. That order is needed
 * because Modes looks up each board's times by key and would throw on a missing one.
 */
using System.Globalization;
using System.Text;
using QTK;

/// <summary>What is told about a level that was won or left.</summary>
public sealed class LevelEndReport(PlaneLogicData board, bool isSuccess)
{
    const int OneBoard = 0, SeveralBoards = 1;
    const string ChallengeLine = "3";

    readonly GameDataVO record = board.curGameVO;
    readonly StageLogicData level = GameViewLogicData.Instance.StageData;

    static GameCSVType Line => GameViewLogicData.Instance.GameCsvType;

    public void Send()
    {
        // Time from earlier sittings plus this one: 40 kept and 12.34 since beginTime give "52.3".
        // The rounded text is parsed again, so a combo's time agrees with g_level_time.
        string seconds = Text(MathF.Abs(record.passTime) + MathF.Abs(Clock.SinceScene - record.beginTime));
        CompleteTimes(seconds.ToFloat(0));
        AnalyticInit.OnEvent("g_level_end", SerializeHelper.ToJson(Values(seconds)));
    }

    /// <summary>Rules that were not done with have no time; a combo that lay on a word has that of the level.</summary>
    void CompleteTimes(float seconds)
    {
        // This writes into the record itself. TryAdd leaves times that were already noted; a combo
        // rule with condition 5 gets the level's time if the biggest combo was 5 or more,
        // otherwise 0.
        foreach (var row in level.GetAllGamCsvData())
        {
            if (!record.everyGamePlayFinishTime.TryGetValue(row.stage, out var times))
                record.everyGamePlayFinishTime[row.stage] = times = [];
            foreach (var rule in row.GamePlayList)
                times.TryAdd(rule.gameplay_type, rule.judgePlayType(GamePlayType.GPT_COMBO_WORD) && record.biggestCombo >= rule.condition.ToInt() ? seconds
                    : 0);
        }
    }

    Dictionary<string, object> Values(string seconds)
    {
        var items = Player.itemDataModel;
        var stars = record.everyStarFinishTime;
        bool hasStars = GameConst.GAME_TYPE == GameConstType.SUB && stars.Count > 0;
        // One flat list of all found words, from which steps and intervals are both taken, so
        // entries at the same place in the two lists belong together.
        var words = record.everyWordTimeTab.Values.SelectMany(static times => times).ToList();
        var values = new Dictionary<string, object>();
        // Lines other than these two send no g_level_type at all.
        if (Line == GameCSVType.Challenge)
            values["g_level_type"] = ChallengeLine;
        else if (Line == GameCSVType.MainLine)
            values["g_level_type"] = level.StageType == StageType.Single ? OneBoard : SeveralBoards;
        values["g_level_id"] = record.stage;
        values["g_diamond_num"] = items.GetItemNum((int)EItemID.Money);
        values["g_stage_id"] = level.GetAllGamCsvData().ConvertAll(static row => row.stage.ToString(CultureInfo.InvariantCulture));
        values["g_mode"] = Modes(static (mode, _) => $"{mode};");
        values["g_mode_complete_time"] = Modes(static (mode, time) => $"{mode}:{Text(time)};");
        // Without stars to tell of, both fields are an empty text instead of a list, while
        // g_star_num still sends the count.
        values["g_levelstar_num"] = hasStars ? stars.Keys.ToList() : "";
        values["g_levelstar_dur"] = hasStars ? stars.Values.Select(Text).ToList() : "";
        values["g_level_result"] = isSuccess ? "Success" : "Close";
        values["g_swipe_times"] = record.flipWordTimes;
        values["g_swipe_wrong_times"] = record.wrongWordTimes;
        values["g_swipe_right_step"] = words.ConvertAll(static word => word.Key);
        values["g_swipe_right_interval"] = words.ConvertAll(static word => Text(word.Value));
        values["g_extra"] = record.getExtraWordList();
        values["g_extra_num"] = record.getExtraWordList().Count;
        // One less than the board's count, and not below 0: 5 is sent as 4, and both 1 and 0 as 0.
        values["g_max_combo"] = Math.Max(board.BiggestCombo - 1, 0);
        values["g_level_time"] = seconds;
        values["g_level_version"] = Player.gameDataModel.StageVerson;
        values["g_star_num"] = stars.Count;
        values["g_current_coin_num"] = items.GetItemNum((int)EItemID.Coin);
        // The challenge fields exist only on that line; a level that was left sends them as 0 or
        // empty text.
        if (Line != GameCSVType.Challenge)
            return values;
        values["g_challenge_medal_num"] = isSuccess ? level.m_medalCount : 0;
        values["g_challenge_scoreType"] = isSuccess ? SerializeHelper.ToJson(level.ScoreAddMap) : "";
        values["g_challenge_Score"] = isSuccess ? level.ChallengeScore : 0;
        values["g_challenge_dish"] = isSuccess ? level.ChallengeDish : 0;
        return values;
    }

    /// <summary>
    /// Writes the boards one after another with no mark between them, such as "{3;5;}" for modes or
    /// "{3:12.5;5:0.0;}" with times. Both calls walk the same dictionaries, so their entries line
    /// up.
    /// </summary>
    string Modes(Func<int, float, string> write)
    {
        var text = new StringBuilder("{");
        foreach (var row in level.GetAllGamCsvData())
            foreach (var (mode, time) in record.everyGamePlayFinishTime[row.stage])
                text.Append(write(mode, time));
        return text.Append('}').ToString();
    }

    /// <summary>
    /// The invariant culture keeps the decimal point on devices whose language writes a comma.
    /// </summary>
    static string Text(float seconds) => seconds.ToString("F1", CultureInfo.InvariantCulture);
}
