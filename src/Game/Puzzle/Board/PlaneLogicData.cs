using QTK;

/// <summary>How a board stands: its words and those found, the combo, and what was collected on it.</summary>
public sealed class PlaneLogicData
{
    /// <summary>Items gained and spent while this board is the current one.</summary>
    public readonly Dictionary<int, int> m_itemGetTab = [];
    public readonly Dictionary<int, int> m_itemUsedTab = [];
    public readonly Dictionary<int, int> m_collectItems = [];
    public readonly List<string> m_fillWordList = [];
    /// <summary>Words in a row without a wrong one. The combo that the player sees is one less.</summary>
    public int m_comboCount;
    public bool m_comboFinsh;
    /// <summary>The combo to reach, as the player sees it.</summary>
    public int m_maxCombo;
    public int ItemChip;
    public int FoodCount;
    public int ExchangeCount;
    public ComboRewardWordVo m_comboRewardWord;
    public Vector3 LocalScale;
    /// <summary>In design units.</summary>
    public Vector2 PlaneSize;
    /// <summary>The board's words and the cells of their letters, column + row × width.</summary>
    public readonly Dictionary<string, List<int>> WordList = [];
    /// <summary>The words that the latest letters completed.</summary>
    public readonly List<string> AddFillWordList = [];
    public readonly List<int> m_comboTipsAnim = [];
    public Dictionary<int, float> EveryStarFinishTime = [];
    public readonly GameCsvData m_stage;
    public bool m_isWin;
    /// <summary>Before the level was left.</summary>
    public bool WasSolved;
    public int CurStarCombo;
    public bool OpenComboBox;
    public int BiggestCombo;
    public bool NormalComboComplete;
    /// <summary>The word just found brings the combo's coins.</summary>
    public bool IsComboWordPaying;

    /// <param name="index">The board's place in its level.</param>
    public PlaneLogicData(GameCsvData config, int index)
    {
        var level = GameViewLogicData.Instance;
        if (curGameVO.stage == config.stage)
            EveryStarFinishTime = new(curGameVO.everyStarFinishTime);
        m_stage = config;
        var mainStage = level.StageData.m_mainStage;
        if (mainStage?.comboPlayData is { } combo)
            m_maxCombo = combo.ComboStarTab.Count > 0 ? combo.ComboStarTab.Keys.Last() : combo.condition.ToInt();
        if (level.StageData.StageType == StageType.Single || index == curGameVO.gameIndex)
            CurStarCombo = curGameVO.biggestCombo - 1;
        ExchangeCount = curGameVO.ExchangeCount;
        m_comboCount = curGameVO.commboCount;
        m_comboFinsh = curGameVO.comboFinsh;
        OpenComboBox = curGameVO.openWordBox;
        BiggestCombo = curGameVO.biggestCombo;
        ItemChip = curGameVO.ItemChip;
        FoodCount = curGameVO.FoodCount;
        NormalComboComplete = curGameVO.completeNormalCombo;
        if (NormalComboComplete && config == mainStage && config.comboPlayData?.GetComboReward() is { } reward)
            AddNormalComboReward(reward.Type, reward.Count);
    }

    public GameDataVO curGameVO => GameViewLogicData.Instance.StageData.Record;
    public bool IsWin => m_isWin;
    public int MaxCombo => m_maxCombo;
    public GameCsvData StageConfig => m_stage;
    public int ComboCount { get => m_comboCount; set => m_comboCount = value; }
    public bool ComboFinsh { get => m_comboFinsh; set => m_comboFinsh = value; }
    public ComboRewardWordVo ComboRewardWord { get => m_comboRewardWord; set => m_comboRewardWord = value; }

    public List<string> GetFillWords() => m_fillWordList;

    /// <summary>Takes over what goes on from board to board.</summary>
    public void RefreshComboData(PlaneLogicData lastPlane)
    {
        m_comboCount = lastPlane.m_comboCount;
        m_comboFinsh = lastPlane.m_comboFinsh;
        OpenComboBox = lastPlane.OpenComboBox;
        BiggestCombo = lastPlane.BiggestCombo;
        ItemChip = lastPlane.ItemChip;
        FoodCount = lastPlane.FoodCount;
        NormalComboComplete = lastPlane.NormalComboComplete;
        m_maxCombo = lastPlane.m_maxCombo;
        ExchangeCount = lastPlane.ExchangeCount;
    }

    public void AddFillWord(string word)
    {
        GameViewLogicData.Instance.StageData.m_wordDictionary.Add(word);
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.SHOWWordDictionary, null);
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.OnFillOneWord, null);
        if (m_fillWordList.Contains(word))
            return;
        curGameVO.CurGetWords++;
        m_fillWordList.Add(word);
        AddFillWordList.Add(word);
    }

    /// <summary>Books an item that was found on a letter.</summary>
    public void AddElementItem(ElementInfoVo element) => Add(m_collectItems, element.Type, element.Count);

    public void AddNormalComboReward(int type, int count) => Add(m_collectItems, type, count);

    /// <summary>Whether everything has been collected that the board asks for.</summary>
    public bool CheckItemFinishCollection()
    {
        var goals = m_stage.collectItem2PassStageConfig?.GetElementCollectCondition();
        return goals is { Count: > 0 } && goals.TrueForAll(goal => m_collectItems.TryGetValue(goal.Type, out int count) && count >= goal.Count);
    }

    /// <summary>Wins the board once all words are found or all items collected. To be asked after every fill, and after items were booked.</summary>
    public void JudgeWinLogic()
    {
        if (m_isWin)
            return;
        if (m_fillWordList.Count >= WordList.Count)
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.LockUI, null);
        else if (!CheckItemFinishCollection())
            return;
        m_isWin = true;
        BeginFirstStory();
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.LevelWin, null);
    }

    /// <summary>A new bonus word may have filled the chest.</summary>
    public void GetExtraWordAward() => BonusWordChest.OpenIfFull();

    /// <summary>Tells how the level went.</summary>
    /// <param name="isSuccess">It was won; otherwise the player has left it.</param>
    public void UploadGameOverData(bool isSuccess)
    {
        // Who comes straight back is not offered the wheel at once.
        if (!isSuccess)
            WheelModel.LastShowGameWheelBtnTime = TimeManager.Instance.GetTimeStamp(true);
        else if (GameViewLogicData.Instance.GameCsvType == GameCSVType.Challenge)
            GameViewLogicData.Instance.StageData.UpdateGameOverScore();
        new LevelEndReport(this, isSuccess).Send();
        if (!isSuccess)
            Player.gameDataModel.SaveGameData();
    }

    /// <summary>What was collected on this board, by item.</summary>
    public Dictionary<int, ItemVO> GetRewardInGame()
    {
        var rewards = new Dictionary<int, ItemVO>();
        foreach (var (id, count) in m_collectItems)
            TryAddReward(rewards, id, count);
        const int star = (int)EItemID.ComboStar;
        if (m_itemGetTab.TryGetValue(star, out int stars))
            rewards[star] = new() { id = star, num = stars };
        return rewards;
    }

    public void TryAddReward(Dictionary<int, ItemVO> rewardList, int itemid, int itemCount)
    {
        if (rewardList.TryGetValue(itemid, out var item))
            item.num += itemCount;
        else
            rewardList[itemid] = new() { id = itemid, num = itemCount };
    }

    /// <summary>Hears of every change of the player's items, refused ones included.</summary>
    public void ChangeItemNum(int itemID, int nOriginalChgNum, EItemChgReason vReason)
        => Add(nOriginalChgNum >= 1 ? m_itemGetTab : m_itemUsedTab, itemID, nOriginalChgNum);

    /// <summary>Keeps a combo until its word's letters have landed.</summary>
    public void AddComboTips(int combo) => m_comboTipsAnim.Add(combo);

    public void PlayComboTips()
    {
        if (m_comboTipsAnim.Count == 0)
            return;
        int combo = m_comboTipsAnim[0];
        m_comboTipsAnim.RemoveAt(0);
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.UPDATE_COMBO_TIPS, combo);
    }

    /// <summary>The very first win raises the curtain for the town's story.</summary>
    static void BeginFirstStory()
    {
        var player = Player.userDataModel;
        if (player.userDataVo is not { isPlayFirstStory: true })
            return;
        QZStoryManager.Instance.m_townCamera.SetSelfActive(true);
        player.SetIsPlayFirstStory(false);
    }

    static void Add(Dictionary<int, int> table, int item, int count) => table[item] = table.GetValueOrDefault(item) + count;
}
