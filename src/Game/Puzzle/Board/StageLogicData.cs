using QTK;

/// <summary>The open level: its boards, which of them is being played, and the words found.</summary>
public sealed partial class StageLogicData
{
    /// <summary>The point that the boards of a fan turn around.</summary>
    public Vector3 m_FanAnchorPos;
    public StageType StageType;
    public GameCsvData m_mainStage;
    /// <summary>The boards by stage, in their order.</summary>
    public readonly Dictionary<int, PlaneLogicData> m_planeDataList = [];
    public PlaneLogicData m_NowPlaneData;
    /// <summary>The bonus words found in this level, which count no more.</summary>
    public List<string> m_extraWordsPool = [];
    /// <summary>Found words, to be looked up.</summary>
    public readonly HashSet<string> m_wordDictionary = [];
    /// <summary>What the dictionary has said so far, by word in capitals.</summary>
    public readonly Dictionary<string, List<WordJsonData>> m_wordDictionaryResultTab = [];
    /// <summary>What the win has earned beside its star, to be paid by the results.</summary>
    public readonly List<OwedItemVO> m_wonItems = [];
    /// <summary>What events have added to the win.</summary>
    public List<ItemVO> m_eventItems = [];
    /// <summary>The coins of the combo's gift, earned and still on their way.</summary>
    public OwedItemVO m_owedCombo;
    /// <summary>By the clock of the scene: until then something earned is still being shown, and the level doesn't end.</summary>
    public float m_busyUntil;
    /// <summary>The combo is being recovered and scores nothing.</summary>
    public bool IsResumeCombo;

    GameDataVO wonRecord;

    public PlaneLogicData NowPlaneData => m_NowPlaneData;
    /// <summary>Where the open level writes down how it stands. Ask anew each time: it is another one after the win.</summary>
    public GameDataVO Record => wonRecord ?? Player.gameDataModel.GetGameDataVO(GameViewLogicData.Instance.GameCsvType);
    /// <summary>The last board is solved, and the line has gone on.</summary>
    public bool IsWon => wonRecord is not null;

    /// <summary>The place of the board that is to be played: they are played from the last in the list to the first.</summary>
    public int PlayIndex => Math.Max(0, GetStateCount() - 1 - Record.gameIndex);

    public void Init(List<GameCsvData> stageList, GameCsvData curStage, GameCsvData mainStage)
    {
        m_planeDataList.Clear();
        (m_mainStage, m_owedCombo, m_busyUntil) = (mainStage, null, 0);
        for (int i = 0; i < stageList.Count; i++)
            m_planeDataList[stageList[i].stage] = new(stageList[i], i) { WasSolved = i > stageList.Count - 1 - Record.gameIndex };
        m_NowPlaneData = m_planeDataList.GetValueOrDefault(curStage.stage);
        var progress = Player.gameDataModel;
        m_wordDictionary.Clear();
        m_wordDictionaryResultTab.Clear();
        m_extraWordsPool = [];
        if (progress.GetGameDataVO(GameViewLogicData.Instance.GameCsvType) is { } record)
        {
            m_extraWordsPool = record.getExtraWordList();
            foreach (var words in record.everyWordTimeTab.Values)
                m_wordDictionary.UnionWith(words.Keys);
        }
        m_wordDictionary.UnionWith(m_extraWordsPool);
        if (GameViewLogicData.Instance.GameCsvType == GameCSVType.Challenge)
            InitChallengeScoreConfig();
    }

    /// <summary>The boards stay readable for the results.</summary>
    public void Clear()
    {
        StageType = StageType.None;
        (m_NowPlaneData, wonRecord) = (null, null);
        m_FanAnchorPos = default;
        m_extraWordsPool.Clear();
    }

    /// <summary>The line's record is about to become the next level's: what still lands on this one is written into a copy that nobody keeps.</summary>
    public void LetGoOfRecord() => wonRecord = Record.Copy();

    /// <summary>Keeps the level from ending while something is shown.</summary>
    public void StayFor(float seconds) => m_busyUntil = Math.Max(m_busyUntil, Clock.SinceScene + seconds);

    /// <summary>Whether a lost combo, won back, could still earn something with the words that are left. In a challenge every combo scores.</summary>
    public bool IsRecoveryOfUse
    {
        get
        {
            if (GameViewLogicData.Instance.GameCsvType == GameCSVType.Challenge)
                return true;
            if (Record.comboFinsh || m_NowPlaneData is null)
                return false;
            int reach = Record.comboCountCache - 1 + OpenWords;
            var stars = m_mainStage.comboPlayData?.ComboStarTab.Keys ?? Enumerable.Empty<int>();
            return reach >= m_NowPlaneData.MaxCombo || stars.Any(star => star >= Record.biggestCombo && star <= reach);
        }
    }

    /// <summary>On this board and on those still to come.</summary>
    int OpenWords => m_planeDataList.Values.Where(static board => !board.WasSolved && !board.IsWin)
        .Sum(static board => board.WordList.Count - board.GetFillWords().Count);

    public HashSet<string> GetWordDictionary() => m_wordDictionary;
    public Dictionary<string, List<WordJsonData>> GetWordSearchResult() => m_wordDictionaryResultTab;
    public List<string> GetExtraWords() => m_extraWordsPool;
    public GameCsvData GetMainStage() => m_mainStage;
    public GameCsvData GetStageConfig(int stage) => m_planeDataList.GetValueOrDefault(stage)?.StageConfig;
    public PlaneLogicData GetPlaneLogicData(int stageId) => m_planeDataList.GetValueOrDefault(stageId);
    public PlaneLogicData GetMainPlaneData() => m_mainStage is null ? null : GetPlaneLogicData(m_mainStage.stage);
    public int GetStateCount() => m_planeDataList.Count;
    public int GetCurStageIndex() => m_NowPlaneData is null ? -1 : GetPlaneIndex(m_NowPlaneData.StageConfig.stage);
    public void SetFanAnchor(Vector3 anchor) => m_FanAnchorPos = anchor;
    public Vector3 GetFanAnchor() => m_FanAnchorPos;
    public bool LetterIsPit(LetterConfigData letter, int stage) => m_mainStage.LetterIsPit(letter, stage);
    public List<GameCsvData> GetAllGamCsvData() => [.. m_planeDataList.Values.Select(static board => board.StageConfig)];

    /// <summary>The board's place in their order, or −1.</summary>
    public int GetPlaneIndex(int stage)
    {
        int index = 0;
        foreach (int board in m_planeDataList.Keys)
        {
            if (board == stage)
                return index;
            index++;
        }
        return -1;
    }

    /// <summary>Goes on to another board, combo and all.</summary>
    public void RefreshCurStage(int stage)
    {
        if (!m_planeDataList.TryGetValue(stage, out var board))
            return;
        var last = m_NowPlaneData;
        m_NowPlaneData = board;
        if (last is not null)
            board.RefreshComboData(last);
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.SwitchPlane, null);
    }

    /// <summary>The first board whose combo lies on a word.</summary>
    public ComboRewardWordVo GetComboRewardVo()
    {
        foreach (var board in m_planeDataList.Values)
            if (board.m_comboRewardWord is not null)
                return board.m_comboRewardWord;
        return null;
    }

    /// <summary>A word that has not been found on the present board.</summary>
    public string GetOneRestWord()
    {
        if (m_NowPlaneData is null || m_NowPlaneData.IsWin)
            return null;
        foreach (string word in m_NowPlaneData.WordList.Keys)
            if (!m_NowPlaneData.GetFillWords().Contains(word))
                return word;
        return null;
    }

    /// <summary>What was collected on all boards; it has been paid already.</summary>
    public Dictionary<int, ItemVO> GetInGameReward()
    {
        var rewards = new Dictionary<int, ItemVO>();
        foreach (var board in m_planeDataList.Values)
            foreach (var (id, item) in board.GetRewardInGame())
                board.TryAddReward(rewards, id, item.num);
        return rewards;
    }

    /// <summary>What the end of the level itself pays: nothing.</summary>
    public Dictionary<int, ItemVO> GetWinReward() => [];

    /// <summary>What the results list: everything but coins, which have their own place.</summary>
    public Dictionary<int, ItemVO> GetTotalReward()
    {
        var rewards = GetInGameReward();
        rewards.Remove((int)EItemID.Coin);
        return rewards;
    }

    public ItemVO GetItemVOByList(List<ItemVO> list, int itemId) => list.Find(item => item.id == itemId);
}
