/*
 * Judges swiped words and fills letters, then finds out which board words are complete. FillWord
 * sorts a swipe into board word, bonus word or mistake; the FillLetter that takes a list serves
 * letters that come without a swipe. Both ways of filling the board meet in fillFinishLogic, which
 * refreshes AddFillWordList, applies the combo and hidden word rules and checks for a win. A
 * swiped word counts as found before its letters have flown, and Land completes the cells as they
 * arrive. AddFillWordList is shared and cleared by each scan, so it describes the latest fill.
 */
using QTK;

// Words and letters that are found.
public sealed partial class Plane
{
    /// <summary>Judges a swiped word, and fills it in when it is one of the board's.</summary>
    /// <returns>Whether a new word was found, a bonus word or one of the board's.</returns>
    public bool FillWord(string word)
    {
        // Counts each swipe, also repeated and wrong ones.
        m_curGameVO.flipWordTimes++;
        if (Words.TryGetValue(word, out var cells))
            return FillBoardWord(word, cells);
        if (Row.extraPools.Contains(word))
            return FillBonusWord(word);
        AnswerWrongWord();
        return false;
    }

    /// <summary>Fills cells for a prop or a rule of the board.</summary>
    /// <param name="hide">The letters stay covered: an effect shows each of them.</param>
    /// <param name="needFly">Letters of completed words fly from the wheel.</param>
    public void FillLetter(List<GeneralLetter> letters, bool hide, bool needFly, bool needTileFill)
    {
        bool isMoveItem = true;
        foreach (var cell in letters)
        {
            cell.SetLetter(hide, needTileFill, true);
            cell.SetHalfAlpha(true);
            // Asked before CheckIsElement, which takes such an item off the cell. One jumping dish
            // among the letters is enough to withhold the refresh in fillFinishLogic.
            isMoveItem &= !HasJumpingDish(cell);
            CheckIsElement(SolutionOf(cell), true, false, null);
            Progress.RecordLetter(new(cell.Index, cell.ConfigData.Letter));
        }
        fillFinishLogic(isMoveItem);
        // Works on a copy, because another scan would clear the shared list and break the loop.
        foreach (string word in m_logicData.AddFillWordList.ToArray())
            FinishWord(word, hide, needFly);
    }

    /// <summary>Finishes one letter of a completed word.</summary>
    public void FillLetter(string word, int letterIndex, bool needFly, bool hide)
    {
        if (needFly)
            CellOf(word, letterIndex)?.PlayFillFx();
        // The tips belong to the last letter, so that a word shows them once.
        if (!hide && letterIndex == word.Length - 1)
            m_logicData.PlayComboTips();
    }

    /// <summary>The word is found at once; its letters appear as they land.</summary>
    public void FilledLettersAnim(string word, List<GeneralLetter> letters)
    {
        var flight = new LetterFly2PlaneData { Word = word };
        bool jump = false;
        foreach (var cell in letters)
        {
            jump |= HasJumpingDish(cell);
            // Marked now, because UpdateFillWordList goes by IsFill and must find the word
            // complete while its letters are still in the air.
            cell.IsFill = true;
            flight.LetterPosList.Add(cell.Transform.Position);
        }
        // False holds back the cookbook refresh. Land sends it with the last letter, unless a
        // jumping dish lay on the word.
        fillFinishLogic(false);
        flight.EveryLetterFlyOver = index => Land(word, index, jump);
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.UILetterFly2PlaneLetter, flight);
    }

    /// <summary>The word has been found before: its letters shake their heads.</summary>
    public bool ShakeLetters(List<GeneralLetter> letters)
    {
        if (letters is null or [])
            return false;
        for (int i = 0; i < letters.Count; i++)
        {
            // Running tweens are stopped first, so that swiping the same word quickly does not
            // pile up shakes.
            letters[i].Transform.KillTweens(true);
            letters[i].Transform.ShakeScale(1, 0.3f);
            // The letters follow each other like a wave: the third starts after 0.2 seconds.
            letters[i].PlayExistAnim(i * 0.1f);
        }
        AudioManager.Instance.PlayEffect("sound_slide_word_repeat");
        return true;
    }

    /// <summary>
    /// Does not look for duplicates itself; FillBonusWord turns away known words before calling it.
    /// The word joins the stage's list first, since that list is then handed to the main line's
    /// record.
    /// </summary>
    public void AddExtraPoolLogic(string word)
    {
        m_stageData.GetWordDictionary().Add(word);
        m_stageData.GetExtraWords().Add(word);
        // Bonus words count towards one reward, whatever line they are found on.
        var record = Progress.GetGameDataVO(GameCSVType.MainLine);
        record.extraWordCount++;
        record.CurGetWords++;
        record.addExtraWord(m_stageData.GetExtraWords());
        Progress.SaveGameData(GameCSVType.MainLine);
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.SHOWWordDictionary, null);
    }

    /// <summary>Finds the words whose letters are all there now, whoever filled them.</summary>
    /// <param name="isAlreadyRecord">They were found before the level was left.</param>
    public void UpdateFillWordList(bool isAlreadyRecord)
    {
        if (m_logicData is null)
            return;
        m_logicData.AddFillWordList.Clear();
        foreach (var (word, cells) in Words)
        {
            // A missing cell keeps its word incomplete. Words already found are passed over, so
            // each is reported once, while one letter on a crossing can complete two words in the
            // same scan.
            if (!cells.TrueForAll(cell => GridObject[cell] is { IsFill: true }) || m_logicData.GetFillWords().Contains(word))
                continue;
            m_logicData.AddFillWord(word);
            // A completed word no longer needs to be remembered as the one last lit.
            if (word == lastRandomLightWord)
                lastRandomLightWord = null;
        }
        if (!isAlreadyRecord && m_logicData.AddFillWordList.Count > 0)
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.OnAddWordToPlane, m_logicData.AddFillWordList);
    }

    bool FillBoardWord(string word, List<int> cells)
    {
        // A word of the board ends all three error counts, even when it was found before.
        ObjectManager.GetInstance().wheelModel.ErrorTime = ContinueErrorTimes = PropContinueErrorTimes = 0;
        var letters = new List<GeneralLetter>();
        foreach (int number in cells)
            if (GridObject[number] is { } cell)
                letters.Add(cell);
        if (m_logicData.GetFillWords().Contains(word))
        {
            ShakeLetters(letters);
            return false;
        }
        m_curGameVO.AddWordFlipTime(Row.stage, word);
        foreach (var cell in letters)
        {
            // Letters are recorded and items credited before FilledLettersAnim, because the combo
            // rules it sets off save the game before the letters land.
            Progress.RecordLetter(new(cell.Index, cell.ConfigData.Letter));
            OweItems(cell);
        }
        AudioManager.Instance.PlayEffect("sound_slide_word_win");
        FilledLettersAnim(word, letters);
        return true;
    }

    bool FillBonusWord(string word)
    {
        // A bonus word resets just this count; the wheel's and the prop's go on. The combo is
        // neither raised nor broken.
        ContinueErrorTimes = 0;
        if (m_stageData.GetExtraWords().Contains(word))
        {
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.PlayExistWordAni, null);
            return false;
        }
        if (Line == GameCSVType.Challenge)
            m_stageData.RefreshChallengeScore(true);
        AddExtraPoolLogic(word);
        // The flight has no target positions and no landing callback, as the word has no cells on
        // the board.
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.UILetterFly2PlaneLetter, new LetterFly2PlaneData { Word = word });
        return true;
    }

    void AnswerWrongWord()
    {
        ObjectManager.GetInstance().wheelModel.ErrorTime++;
        ContinueErrorTimes++;
        PropContinueErrorTimes++;
        m_curGameVO.wrongWordTimes++;
        ObjectManager.GetInstance().userADDataModel.JudgeADItem(ContinueErrorTimes);
        // Read before setComboCount(0) wipes it, since the checks below ask about the combo that
        // was broken.
        int combo = m_logicData.ComboCount;
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.PlayErrorWordAni, PropContinueErrorTimes);
        // The bar is cleared when a visible combo, meaning at least two words, breaks before the
        // bar was ever full. With a MaxCombo of 5, a best count of 6 no longer passes.
        if (combo >= 2 && !m_logicData.ComboFinsh && m_logicData.BiggestCombo - 1 < m_logicData.MaxCombo)
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.ClearComboBar, null);
        setComboCount(0);
        if (combo >= 2 && Line == GameCSVType.Challenge)
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.UPDATE_COMBOBTN, true);
    }

    void Land(string word, int index, bool jump)
    {
        if (CellOf(word, index) is not { } cell)
            return;
        cell.SetLetter(false, true, true);
        cell.PlayFillFx();
        // Tells of the ordinary items and leaves the combo's coins, which ComboRewardWordLogic
        // collects.
        CheckIsElement(SolutionOf(cell), true, false, null);
        SetLetterAlpha(cell);
        AudioManager.Instance.PlayEffect("sound_word_hint");
        // The last index closes the word, not a count of landings: for a word of five letters that
        // is index 4.
        if (index < word.Length - 1)
            return;
        m_logicData.PlayComboTips();
        if (!jump)
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.OnChallengeJumpCookbookRefresh, null);
        // The last item of the level may have lain on this word.
        m_logicData.JudgeWinLogic();
    }

    void FinishWord(string word, bool hide, bool needFly)
    {
        var flight = new LetterFly2PlaneData { Word = word };
        foreach (var cell in FindWordLetters(word))
        {
            flight.LetterPosList.Add(cell.Transform.Position);
            // With a flight this loop just gathers the targets. Without one the letters are
            // finished here and no flight is sent.
            if (needFly)
                continue;
            FillLetter(word, cell.ConfigData.GetLetterInex(word), false, hide);
            if (!hide)
                SetLetterAlpha(cell);
        }
        if (!needFly)
            return;
        flight.EveryLetterFlyOver = index =>
        {
            // Here hide stands in the place of needFly: letters that were kept covered get their
            // fill effect on landing. The final false lets the last letter show the combo tips in
            // both cases.
            FillLetter(word, index, hide, false);
            if (!hide && CellOf(word, index) is { } cell)
                SetLetterAlpha(cell);
        };
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.UILetterFly2PlaneLetter, flight);
    }

    void fillFinishLogic(bool isMoveItem)
    {
        // The scan comes first because the steps below read its list. The win is judged last, when
        // the rules have been applied to the new words.
        UpdateFillWordList(false);
        CheckLastWord();
        if (isMoveItem && m_logicData.AddFillWordList.Count > 0)
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.OnChallengeJumpCookbookRefresh, null);
        conditionPlayModeLogic(m_logicData.AddFillWordList);
        m_logicData.JudgeWinLogic();
    }

    bool HasJumpingDish(GeneralLetter cell) => GetCollectElement(SolutionOf(cell), GamePlayType.GPT_CHALLENGE_JUMP_COOKBOOK) is not null;
}
