using QTK;

/// <summary>Words in a row, and what they earn.</summary>
public sealed class BoardCombo(Plane plane) : BoardPart(plane)
{
    /// <summary>For those who count combos: the level's own goal is reached, which happens once a level.</summary>
    public const int FullCombo = 0;

    /// <summary>Points of a challenge that wait for their word's letters to land.</summary>
    readonly Queue<CollectNumberInfo> m_CollectScoreQueue = new();
    /// <summary>The last word that was completed.</summary>
    string lastFillWord;

    /// <summary>Applies the level's rules to the words that were just completed.</summary>
    public void conditionPlayModeLogic(List<string> add)
    {
        lastFillWord = add.Count > 0 ? add[^1] : null;
        board.Hidden.AppendGoldLogic(null, Logic.GetFillWords().Count);
        ComboLogic(add);
        ComboRewardWordLogic(add);
    }

    public void ComboLogic(List<string> add)
    {
        if (add.Count == 0)
            return;
        int combo = Logic.ComboCount + add.Count;
        Logic.AddComboTips(combo);
        setComboCount(combo);
        RecordCollectStar(combo);
        if (Logic.ComboFinsh || Stage.m_mainStage.comboPlayData is not { } rule || combo < Logic.MaxCombo + 1)
            return;
        Logic.ComboFinsh = Record.comboFinsh = true;
        Progress.SaveGameData();
        Events.DispatchEvent(CustomEvent.EventTypeVal.BiggestCombo, FullCombo);
        Events.DispatchEvent(CustomEvent.EventTypeVal.COMBO_FINISH, rule);
    }

    /// <param name="count">Words in a row; the combo that the player sees is one less.</param>
    public void setComboCount(int count)
    {
        Logic.ComboCount = count;
        if (count > 1)
            Events.DispatchEvent(CustomEvent.EventTypeVal.UPDATE_COMBOBTN, false);
        if (count > Record.biggestCombo)
        {
            Record.biggestCombo = Logic.BiggestCombo = count;
            if (count > 1)
                Events.DispatchEvent(CustomEvent.EventTypeVal.BiggestCombo, count - 1);
        }
        Record.commboCount = count;
        if (Line == GameCSVType.Challenge && !Stage.IsResumeCombo)
            ScoreCombo();
        if (count > 1)
            Record.comboCountCache = count;
        Progress.SaveGameData();
    }

    /// <summary>Brings back the combo that a wrong word has broken.</summary>
    public void ContinueCombo()
    {
        Log.I("==ContinueCombo :" + Record.comboCountCache);
        if (Line == GameCSVType.Challenge)
            Stage.SetLastScoreCombo(Record.comboCountCache);
        setComboCount(Record.comboCountCache);
    }

    /// <summary>Pays the stars on the way of the combo, each once in a level.</summary>
    public void RecordCollectStar(int comboCount)
    {
        if (Row.comboPlayData is not { } rule)
            return;
        bool isNew = false;
        foreach (var (threshold, item) in rule.ComboStarTab)
        {
            if (comboCount - 1 < threshold || item.id != (int)EItemID.ComboStar || Record.everyStarFinishTime.ContainsKey(threshold))
                continue;
            isNew = true;
            Logic.EveryStarFinishTime[threshold] = Record.everyStarFinishTime[threshold] = Record.passTime + Clock.SinceScene - Record.beginTime;
            LevelRewards.PayComboStar();
        }
        Progress.curStageRewardComostarCount = Record.everyStarFinishTime.Count;
        if (isNew)
            Progress.SaveGameData();
    }

    /// <summary>Ties the combo's coins to a word that is still open and carries nothing.</summary>
    public void CreatComboRewardWord()
    {
        Log.I($"====CreatComboRewardWord：{Record.openWordBox} win:{Logic.IsWin}");
        if (Record.openWordBox || Stage.m_mainStage.comboPlayData?.GetComboReward() is not { Type: not 0 } reward)
            return;
        var words = board.GetUnDoneWordList().FindAll(word
            => board.FindWordLetters(word).TrueForAll(static cell => cell.Elements.Count == 0)
                && board.m_GamePlayList.TrueForAll(play => play.CanOpenBox(word)));
        string chosen = words.Count > 0 ? words[Rng.Shared.Next(words.Count)] : "";
        Logic.ComboRewardWord = new() { RewardVo = reward, Word = chosen };
        Record.comboRewardWord = chosen;
        Progress.SaveGameData();
    }

    /// <summary>Pays out the combo's coins when their word is among those just found.</summary>
    public void ComboRewardWordLogic(List<string> add)
    {
        Logic.IsComboWordPaying = Logic.ComboRewardWord is { Word: { } word } && add?.Contains(word) is true && Words[word].Count > 0;
        if (!Logic.IsComboWordPaying)
            return;
        LevelRewards.OweGift();
        board.Coins.ForgetCoins();
        var cells = Words[Logic.ComboRewardWord.Word];
        for (int i = 0; i < cells.Count; i++)
        {
            var cell = board.GridObject[cells[i]];
            board.After(i * 0.1f, () => board.Items.CheckIsElement(board.SolutionOf(cell), true, true, null));
        }
        Record.AddGamePlayFinishTime(Row.stage, (int)GamePlayType.GPT_COMBO_WORD);
        Logic.ComboRewardWord = null;
        Record.comboRewardWord = "";
        Progress.SaveGameData();
    }

    /// <summary>Shows the points of a challenge when the letters have landed.</summary>
    public void PlayChallengeScoreFly()
    {
        if (Line != GameCSVType.Challenge)
            return;
        board.After(0.1f, () =>
        {
            while (m_CollectScoreQueue.TryDequeue(out var score))
                ViewManager.Instance.ShowView<CollectNumberMoveLogic>(new CollectNumberMoveData { IsMove = false, pos = score.starPos,
                    Num = score.num, delay = score.delay }, ViewManager.ViewLayer.POP, true);
        });
    }

    void ScoreCombo()
    {
        int before = Stage.ChallengeScore;
        Stage.RefreshChallengeScore(false);
        int gain = Stage.ChallengeScore - before;
        if (gain <= 0)
            return;
        var cell = lastFillWord is null ? null : board.CellOf(lastFillWord, lastFillWord.Length - 1);
        bool hasItem = cell?.Elements.Exists(static element => element.Data.GPT == GamePlayType.GPT_CHALLENGE_COLLECTION) ?? false;
        m_CollectScoreQueue.Enqueue(new() { starPos = cell?.Transform.Position ?? default, num = gain, delay = hasItem ? 0.5f : 0 });
    }
}
