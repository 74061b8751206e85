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
        var row = CsvDataCached.GetCsvLineData<GameCsvData>(stages, stageId, LANGUAGE_ENUM.all);
        if (row is null)
        {
            CsvDataCached.CachedCsvFile<GameCsvData>(stages, false, LANGUAGE_ENUM.all);
            CsvDataCached.CachedCsvFile<GamePlayCsvData>(rules, false, LANGUAGE_ENUM.all);
            row = CsvDataCached.GetCsvLineData<GameCsvData>(stages, stageId, LANGUAGE_ENUM.all);
        }
        return JsonWithRules(row, rules);
    }

    public static string GetChallengeJsonData(string stageFileName, int stageId)
        => JsonWithRules(CsvDataCached.GetCsvLineData<GameCsvData>(stageFileName, stageId, LANGUAGE_ENUM.all), stageFileName.Replace("stage", "gameplay"));

    /// <summary>Whether two such texts speak of the same board. Bonus words, rewards and hidden items may differ.</summary>
    public static bool IsSameBoard(string one, string other) => BoardOf(one) is { Count: > 0 } board && JToken.DeepEquals(board, BoardOf(other));

    static JArray BoardOf(string json)
    {
        var parts = new JArray();
        try
        {
            using var reader = new JsonTextReader(new StringReader(json ?? "")) { SupportMultipleContent = true };
            while (reader.Read())
                if (JToken.ReadFrom(reader) is not JObject part)
                    return null;
                else if (part[nameof(wordPool)] is { } words)
                    parts.Add(new JArray(words, part[nameof(width)], part[nameof(height)], part[nameof(extraStage)]));
                else if ((int?)part[nameof(GamePlayCsvData.gameplay_type)] != (int)GamePlayType.GPT_ELEMENT_LETTER)
                    parts.Add(part);
        }
        catch (JsonException)
        {
            return null;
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
