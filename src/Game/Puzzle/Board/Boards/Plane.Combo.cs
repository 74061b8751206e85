/*
 * Counts words completed in a row and turns the count into stars, challenge points and a coin
 * word. conditionPlayModeLogic is the entry after a fill: it reveals the hidden word if due, then
 * raises the combo, then pays the coin word. setComboCount is the one place here that changes the
 * count, and it mirrors it into the saved game data. In a challenge it also calls ScoreCombo,
 * which queues points until PlayChallengeScoreFly shows them.
 */
using QTK;

// Words in a row, and what they earn.
public sealed partial class Plane
{
    const int ComboStar = (int)EItemID.ComboStar;

    /// <summary>Points of a challenge that wait for their word's letters to land.</summary>
    readonly Queue<CollectNumberInfo> m_CollectScoreQueue = new();
    /// <summary>The last word that was completed.</summary>
    string lastFillWord;

    static EventManager Events => EventManager.Instance;

    /// <summary>Applies the level's rules to the words that were just completed.</summary>
    public void conditionPlayModeLogic(List<string> add)
    {
        // Set before ComboLogic, because ScoreCombo reads it further down to place the points. An
        // empty list clears it.
        lastFillWord = add.Count > 0 ? add[^1] : null;
        AppendGoldLogic(null, m_logicData.GetFillWords().Count);
        ComboLogic(add);
        ComboRewardWordLogic(add);
    }

    public void ComboLogic(List<string> add)
    {
        if (add.Count == 0)
            return;
        // One fill can complete several words: a count of 2 and two new words give 4.
        int combo = m_logicData.ComboCount + add.Count;
        m_logicData.AddComboTips(combo);
        setComboCount(combo);
        RecordCollectStar(combo);
        // The count is one more than the combo shown, so a MaxCombo of 5 is reached at 6. The
        // finish flag is set after setComboCount, which needs it still unset to recognise the
        // moment the bar becomes full.
        if (m_logicData.ComboFinsh || m_stageData.m_mainStage.comboPlayData is not { } rule || combo < m_logicData.MaxCombo + 1)
            return;
        m_logicData.ComboFinsh = m_curGameVO.comboFinsh = true;
        Progress.SaveGameData();
        Events.DispatchEvent(CustomEvent.EventTypeVal.COMBO_FINISH, rule);
    }

    /// <param name="count">Words in a row; the combo that the player sees is one less.</param>
    public void setComboCount(int count)
    {
        m_logicData.ComboCount = count;
        if (count > 1)
            Events.DispatchEvent(CustomEvent.EventTypeVal.UPDATE_COMBOBTN, false);
        if (count > m_curGameVO.biggestCombo)
        {
            m_curGameVO.biggestCombo = m_logicData.BiggestCombo = count;
            // With a MaxCombo of 5, a new best of 5 sends 4, and 6 sends 0 as long as the combo is
            // unfinished. A first word on its own sends nothing before the finish.
            bool isJustFull = !m_curGameVO.comboFinsh && count > m_logicData.MaxCombo;
            if (m_curGameVO.comboFinsh || count != 1)
                Events.DispatchEvent(CustomEvent.EventTypeVal.BiggestCombo, isJustFull ? 0 : count - 1);
        }
        m_curGameVO.commboCount = count;
        if (Line == GameCSVType.Challenge && !m_stageData.IsResumeCombo)
            ScoreCombo();
        // Counts of 0 and 1 do not overwrite the cache. After 4, a wrong word and one new word it
        // still holds 4, which is what ContinueCombo restores.
        if (count > 1)
            m_curGameVO.comboCountCache = count;
        Progress.SaveGameData();
    }

    /// <summary>Brings back the combo that a wrong word has broken.</summary>
    public void ContinueCombo()
    {
        Log.I("==ContinueCombo :" + m_curGameVO.comboCountCache);
        if (Line == GameCSVType.Challenge)
            m_stageData.SetLastScoreCombo(m_curGameVO.comboCountCache);
        setComboCount(m_curGameVO.comboCountCache);
    }

    /// <summary>Pays the stars on the way of the combo, each once in a level.</summary>
    public void RecordCollectStar(int comboCount)
    {
        if (Row.comboPlayData is not { } rule)
            return;
        bool isNew = false;
        foreach (var (threshold, item) in rule.ComboStarTab)
        {
            // A threshold of 3 is met by the fourth word in a row. The finish time saved under the
            // threshold marks it as paid, and going through the whole table catches thresholds
            // passed in one jump.
            if (comboCount - 1 < threshold || item.id != ComboStar || m_curGameVO.everyStarFinishTime.ContainsKey(threshold))
                continue;
            isNew = true;
            m_logicData.EveryStarFinishTime[threshold] = m_curGameVO.everyStarFinishTime[threshold] = m_curGameVO.passTime + Clock.SinceScene - m_curGameVO.beginTime;
            ObjectManager.GetInstance().itemDataModel.ChangeItemNum(ComboStar, 1);
        }
        Progress.curStageRewardComostarCount = m_curGameVO.everyStarFinishTime.Count;
        if (isNew)
            Progress.SaveGameData();
    }

    /// <summary>Ties the combo's coins to a word that is still open and carries nothing.</summary>
    public void CreatComboRewardWord()
    {
        Log.I($"====CreatComboRewardWord：{m_curGameVO.openWordBox} win:{m_logicData.IsWin}");
        if (m_curGameVO.openWordBox || m_stageData.m_mainStage.comboPlayData?.GetComboReward() is not { Type: not 0 } reward)
            return;
        // A word qualifies when its cells carry no items and none of the plays in m_GamePlayList
        // objects to it.
        var words = GetUnDoneWordList().FindAll(word
            => FindWordLetters(word).TrueForAll(static cell => cell.Elements.Count == 0) && m_GamePlayList.TrueForAll(play => play.CanOpenBox(word)));
        string chosen = words.Count > 0 ? words[Rng.Shared.Next(words.Count)] : "";
        m_logicData.ComboRewardWord = new() { RewardVo = reward, Word = chosen };
        m_curGameVO.comboRewardWord = chosen;
        Progress.SaveGameData();
    }

    /// <summary>Pays out the combo's coins when their word is among those just found.</summary>
    public void ComboRewardWordLogic(List<string> add)
    {
        // Set anew on each call, so a fill without the coin word turns it off. A null list counts
        // as not containing the word.
        m_logicData.IsComboWordPaying = m_logicData.ComboRewardWord is { Word: { } word } && add?.Contains(word) is true && Words[word].Count > 0;
        if (!m_logicData.IsComboWordPaying)
            return;
        m_stageData.OweCombo();
        ForgetCoins();
        var cells = Words[m_logicData.ComboRewardWord.Word];
        for (int i = 0; i < cells.Count; i++)
        {
            var cell = GridObject[cells[i]];
            // The letters pay 0.1 seconds apart, the fourth after 0.3. The first true lets
            // CheckIsElement tell of the items, the second lets it take kinds that ordinary
            // filling leaves on the cell.
            Later(i * 0.1f, _ => CheckIsElement(SolutionOf(cell), true, true, null));
        }
        m_curGameVO.AddGamePlayFinishTime(Row.stage, (int)GamePlayType.GPT_COMBO_WORD);
        // Cleared and saved at once, although the cells are still being collected, so that a later
        // fill cannot pay the same word again.
        m_logicData.ComboRewardWord = null;
        m_curGameVO.comboRewardWord = "";
        Progress.SaveGameData();
    }

    /// <summary>Shows the points of a challenge when the letters have landed.</summary>
    public void PlayChallengeScoreFly()
    {
        if (Line != GameCSVType.Challenge)
            return;
        Later(0.1f, _ =>
        {
            // Empties the queue when the delay is over, so points added in the meantime are shown
            // too.
            while (m_CollectScoreQueue.TryDequeue(out var score))
                ViewManager.Instance.ShowView<CollectNumberMoveLogic>(new CollectNumberMoveData { pos = score.starPos, Num = score.num, delay = score.delay }, ViewManager.ViewLayer.POP, true);
        });
    }

    void ScoreCombo()
    {
        // The gain is the difference around the refresh: 120 before and 150 after queue 30.
        // Without a rise nothing is queued.
        int before = m_stageData.ChallengeScore;
        m_stageData.RefreshChallengeScore(false);
        int gain = m_stageData.ChallengeScore - before;
        if (gain <= 0)
            return;
        // The points start at the last letter of the last completed word, or at the default
        // position when there is none. A challenge item on that cell holds them back by 0.5.
        var cell = lastFillWord is null ? null : CellOf(lastFillWord, lastFillWord.Length - 1);
        bool hasItem = cell?.Elements.Exists(static element => element.Data.GPT == GamePlayType.GPT_CHALLENGE_COLLECTION) ?? false;
        m_CollectScoreQueue.Enqueue(new() { starPos = cell?.Transform.Position ?? default, num = gain, delay = hasItem ? 0.5f : 0 });
    }
}
