using System.Globalization;
using QTK;

/// <summary>Leads players who win quickly to harder levels, and those who take long to easier ones.</summary>
public static class DifficultySwitch
{
    const float Slow = 1.3f, Fast = 0.7f;

    static GameDataModel Progress => Player.gameDataModel;

    /// <summary>Judges a win on the main line, before it leads on to the next level.</summary>
    public static void CheckDynamicStageData(GameDataVO record)
    {
        if (GameViewLogicData.Instance.GameCsvType != GameCSVType.MainLine || RobotPassLevelController.IsAutoPassLevel
            || GameConst.GetLanguage(false) != LANGUAGE_ENUM.en)
            return;
        float seconds = MathF.Max(0, record.passTime + Clock.SinceScene - record.beginTime);
        var row = CsvDataCached.GetCsvLineData<GameCsvData>($"{Progress.stageFileName}_{GameDataModel.GetStageFileID()}", record.stage);
        if (row is { passTime: >= 1 })
            Player.userTagModel.AddTag_PassStage(seconds < row.passTime, true);
        var rules = GameConst.DynaticStageData;
        int level = Progress.GetStageId(GameCSVType.MainLine);
        if (!Progress.IsOpenDynamicLevel || level < rules.Open_Level || level > rules.Close_Level)
            return;
        Progress.CurStagePassCount = Count(Progress.CurStagePassCount, Pace(row, seconds));
        int at = rules.StageNameList.IndexOf(Progress.stageFileName);
        int wins = Progress.CurStagePassCount;
        if (at >= 0 && Math.Abs(wins) >= Math.Max(1, rules.StageJumpRangeList.ElementAtOrDefault(at)) && at + Math.Sign(wins) is >= 0 and var target
            && target < rules.StageNameList.Count)
            ResetStageFileConfig(Progress, record, target, [], true);
        Progress.SaveFileName();
    }

    /// <summary>Takes other level files into use from the next level on.</summary>
    /// <param name="index">Their place in the list from easy to hard.</param>
    public static void ResetStageFileConfig(GameDataModel model, GameDataVO record, int index, Dictionary<string, string> triggerData, bool report)
    {
        if (report)
        {
            triggerData.Clear();
            triggerData["g_level_id"] = (record.stage - 1).ToString(CultureInfo.InvariantCulture);
            AnalyticInit.OnEvent("g_dynamic_trigger", SerializeHelper.ToJson(triggerData));
        }
        model.CurStagePassCount = 0;
        model.LastJumpStageName = model.stageFileName;
        model.LastJumpStageId = record.stage - 1;
        string name = GameConst.DynaticStageData.StageNameList[index];
        model.StageDifficulty = name.Contains("hard") ? "hard" : name.Contains("easy") ? "easy" : "";
        model.SaveItem("GameDataModel_stageDifficulty", model.StageDifficulty);
        CsvDataCached.LoadGamePlayData(GameDataModel.GetStageFileID());
    }

    /// <summary>1 for a quick win, −1 for a slow one.</summary>
    static int Pace(GameCsvData row, float seconds) => row switch
    {
        null => 0,
        { passTime: >= 1 } => seconds >= Slow * row.passTime ? -1 : seconds <= Fast * row.passTime ? 1 : 0,
        _ => row.easyTime >= 1 && seconds >= row.easyTime ? -1 : row.hardTime > 0 && seconds <= row.hardTime ? 1 : 0,
    };

    /// <summary>Counts wins of one pace; another pace begins anew.</summary>
    static int Count(int wins, int pace)
    {
        if (pace == 0 || wins * pace >= 0)
            return pace == 0 ? 0 : wins + pace;
        AnalyticInit.OnEvent("g_dynamic_num_change", "");
        return pace;
    }
}
