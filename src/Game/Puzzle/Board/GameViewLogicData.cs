/// <summary>Which line of levels is being played, and the open level.</summary>
public sealed class GameViewLogicData
{
    /// <summary>The results hide their button for found words.</summary>
    public bool LockWordDictionary;

    static GameViewLogicData() => Frame.Resetting += static () => Instance = new();

    GameViewLogicData() { }

    public static GameViewLogicData Instance { get; private set; } = new();
    public static GameViewLogicData m_Instance => Instance;

    public StageLogicData m_stageData { get; } = new();
    public StageLogicData StageData => m_stageData;

    /// <summary>Set by whoever starts a level, before its view opens.</summary>
    public GameCSVType m_gameCsvType = GameCSVType.MainLine;
    public GameCSVType GameCsvType { get => m_gameCsvType; set => m_gameCsvType = value; }

    /// <summary>A word that is still open, to remind the player of.</summary>
    public string GetRestOneWord() => m_stageData?.GetOneRestWord();

    public void CleanUp() => m_stageData.Clear();
}
