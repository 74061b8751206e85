using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

// What a level is made of, as one text: when it differs from the saved one, the level's files have changed.
public sealed partial class GameCsvData
{
    public static string GetStageJsonData(string stageFileName, string gameplayFileName, int stageId)
    {
        int number = CsvDataCached.FileNumber(stageId);
        string stages = $"{stageFileName}_{number}", rules = $"{gameplayFileName}_{number}";
        // When the game starts it reads the last levels, but not their rules.
        CsvDataCached.CachedCsvFile<GameCsvData>(stages);
        CsvDataCached.CachedCsvFile<GamePlayCsvData>(rules);
        return JsonWithRules(CsvDataCached.GetCsvLineData<GameCsvData>(stages, stageId), rules);
    }

    public static string GetChallengeJsonData(string stageFileName, int stageId)
        => JsonWithRules(CsvDataCached.GetCsvLineData<GameCsvData>(stageFileName, stageId, LANGUAGE_ENUM.all), stageFileName.Replace("stage", "gameplay"));

    /// <summary>Whether two such texts speak of the same board. Bonus words, rewards and hidden items may differ.</summary>
    public static bool IsSameBoard(string one, string other) => BoardOf(one) is { Count: > 0 } board && JToken.DeepEquals(board, BoardOf(other));

    /// <summary>Puts a level back to how such a text has it, rules included, for whoever is in the middle of it.</summary>
    /// <returns>False if the text speaks of another level, of one with several boards, or of a broken one. Then nothing has changed.</returns>
    public static bool TakeBack(string json, string stageFileName, string gameplayFileName, int stageId)
    {
        string file = $"_{CsvDataCached.FileNumber(stageId)}_{GameConst.GAME_LANGUAGE}";
        var levels = CsvDataCached.GetCsvFileDatas<GameCsvData>(stageFileName + file);
        if (PartsOf(json) is not [var board, .. var others] || !levels.TryGetValue(stageId, out var changed) || changed.extraStageList.Count > 0)
            return false;
        try
        {
            var row = CsvDataCached.RowOf<GameCsvData>(Cells(board));
            var rules = others.ConvertAll(static part => CsvDataCached.RowOf<GamePlayCsvData>(Cells(part)));
            if ((row.stage, row.level_id) != (stageId, changed.level_id) || row.InitWordPools.Count == 0 || row.extraStageList.Count > 0)
                return false;
            // A damaged text may have letters beside the board: the level wouldn't open, or would win itself.
            if (row.InitWordPools.Exists(letter => letter.Column < 0 || letter.Column >= row.width || letter.Row < 0 || letter.Row >= row.height))
                return false;
            levels[stageId] = row;
            foreach (var rule in rules)
                CsvDataCached.GetCsvFileDatas<GamePlayCsvData>(gameplayFileName + file)[rule.gameplay_Id] = rule;
            return true;
        }
        catch (FormatException)
        {
            return false;
        }

        static Dictionary<string, string> Cells(JObject part)
            => part.Properties().Where(static cell => cell.Value.Type != JTokenType.Null).ToDictionary(static cell => cell.Name, static cell => $"{cell.Value}");
    }

    static JArray BoardOf(string json)
    {
        var board = new JArray();
        foreach (var part in PartsOf(json))
            if (part[nameof(wordPool)] is { } words)
                board.Add(new JArray(words, part[nameof(width)], part[nameof(height)], part[nameof(extraStage)]));
            else if ((int?)part[nameof(GamePlayCsvData.gameplay_type)] != (int)GamePlayType.GPT_ELEMENT_LETTER)
                board.Add(part);
        return board;
    }

    /// <summary>The level's row and its rules; nothing if the text can't be read.</summary>
    static List<JObject> PartsOf(string json)
    {
        var parts = new List<JObject>();
        try
        {
            using var reader = new JsonTextReader(new StringReader(json ?? "")) { SupportMultipleContent = true };
            while (reader.Read())
                if (JToken.ReadFrom(reader) is JObject part)
                    parts.Add(part);
                else
                    return [];
        }
        catch (JsonException)
        {
            return [];
        }
        return parts;
    }

    static string JsonWithRules(GameCsvData row, string rules)
    {
        if (row is null)
            return "";
        var text = new StringBuilder(Json(row));
        foreach (int id in row.getGameplayIdList())
            text.Append(Json(CsvDataCached.GetCsvLineData<GamePlayCsvData>(rules, id, LANGUAGE_ENUM.all)));
        return text.ToString();
    }

    /// <summary>The columns alone: what a level works out from them changes while it is played.</summary>
    static string Json<T>(T row) where T : class
        => JsonConvert.SerializeObject(row is null ? null
            : typeof(T).GetProperties().ToDictionary(static column => column.Name, column => column.GetValue(row)));
}
