/*
 * Sends the g_level_start event, with the level's boards and rules and what the player owns at
 * that moment. It only reads the level data, the record and the player's models, so StageData and
 * its Record must be set before the call.
 */
using System.Globalization;
using QTK;

/// <summary>What is told about a level that begins, or is taken up again.</summary>
public static class LevelStartReport
{
    public static void UploadEnterGameData()
    {
        var level = GameViewLogicData.Instance.StageData;
        var rows = level.GetAllGamCsvData();
        var values = new Dictionary<string, object>();
        if (GameViewLogicData.Instance.GameCsvType == GameCSVType.Challenge)
            values["g_level_type"] = "3";
        else if (GameViewLogicData.Instance.GameCsvType == GameCSVType.MainLine)
            values["g_level_type"] = level.StageType == StageType.Single ? 0 : 1;
        values["g_level_id"] = level.Record.stage;
        // The record's newStage flag tells a fresh start from a level taken up again.
        values["g_level_way"] = level.Record.newStage ? "new" : "continueGame";
        values["g_stage_id"] = rows.ConvertAll(static row => row.stage.ToString(CultureInfo.InvariantCulture));
        // Rules of types 3 and 5 give "{3;5;}". A type that occurs twice is written twice, since
        // the rules are read straight from the rows.
        values["g_mode"] = $"{{{string.Concat(rows.SelectMany(static row => row.GamePlayList).Select(static rule => $"{rule.gameplay_type};"))}}}";
        values["g_current_tip_num"] = Count(EItemID.Hint);
        values["g_current_flash_num"] = Count(EItemID.Lightning);
        values["g_current_finger_num"] = Count(EItemID.Finger);
        values["g_current_coin_num"] = Count(EItemID.Coin);
        values["g_diamond_num"] = Count(EItemID.Money).ToString(CultureInfo.InvariantCulture);
        values["g_level_version"] = Player.gameDataModel.StageVerson;
        values["g_Turntable_daynumber"] = Player.wheelModel.wheelSaveData.TodaySpinTime;
        values["g_Turntable_singlenumber"] = Player.wheelModel.wheelSaveData.LevelSpinTime;
        // Without indentation the text stays on one line, and the log shows just what was sent.
        string json = SerializeHelper.ToJson(values, Newtonsoft.Json.Formatting.None);
        AnalyticInit.OnEvent("g_level_start", json);
        Log.I("===upload enter data:" + json);

        int Count(EItemID item) => Player.itemDataModel.GetItemNum((int)item);
    }
}
