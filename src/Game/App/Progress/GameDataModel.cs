using QTK;

/// <summary>The player's way through the levels: a record for each line, and the letters found on the present board.</summary>
public class GameDataModel : BaseModel
{
    public GameDataVO gameDataVO = new();
    public GameDataVO challengeVO;
    public GameDataVO halloweenVO;
    /// <summary>The board's found letters by cell.</summary>
    public readonly Dictionary<int, LetterGridRecordVO> letterRecordTab = [];
    /// <summary>Letters that an event collects.</summary>
    public List<string> creamLetters = [];

    public string stageFileName { get; set; } = "stage";
    public string gameplayFileName { get; set; } = "gameplay";
    public string ChallengeFileName { get; set; } = "stage_challenge_1";

    static GameCSVType Line => GameViewLogicData.Instance.GameCsvType;

    /// <summary>The number of the level file that the main line has reached.</summary>
    public static int GetStageFileID() => CsvDataCached.FileNumber(ObjectManager.GetInstance().gameDataModel.gameDataVO.stage);

    public GameDataVO GetGameDataVO(GameCSVType csvType) => csvType switch
    {
        GameCSVType.Halloween => halloweenVO,
        GameCSVType.Challenge => challengeVO,
        _ => gameDataVO,
    };

    public void RecordLetter(LetterGridRecordVO letter)
    {
        letterRecordTab[letter.index] = letter;
        if (GetGameDataVO(Line) is { } record)
            record.letterGridRecord = DicToJson(letterRecordTab);
        if (Line == GameCSVType.MainLine && creamLetters.IndexOf(letter.letterValue) is >= 0 and var cream)
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.UploadCollectLetter, cream);
        SaveGameData();
    }

    public void LoadLetterRecords()
    {
        letterRecordTab.Clear();
        if (GetGameDataVO(Line) is not { letterGridRecord: { Length: > 0 } saved })
            return;
        foreach (var (index, letter) in DicFromJson<int, LetterGridRecordVO>(saved))
            letterRecordTab[index] = letter;
    }

    public bool IsLetterSuccess(int index) => letterRecordTab.TryGetValue(index, out var letter) && !string.IsNullOrEmpty(letter.letterValue);

    public void ClearAllLetterRecord() => letterRecordTab.Clear();

    /// <summary>Keeps a line's record; that of the line being played if none is named.</summary>
    public void SaveGameData(GameCSVType csvType = GameCSVType.None)
    {
        if (csvType == GameCSVType.None)
            csvType = Line;
        string key = csvType switch
        {
            GameCSVType.MainLine => "GAME_STAGE_DATA",
            GameCSVType.Challenge => "GAME_STAGE_DATA_CHALLENGE",
            GameCSVType.Halloween => "GAME_STAGE_DATA_HALLOWEEN",
            _ => null,
        };
        if (key is null || GetGameDataVO(csvType) is not { } record)
            return;
        record.BeforeSaving();
        SaveItem(key, record.ToJson());
    }
}
