using QTK;

/// <summary>Judges words, and fills in the letters that are found.</summary>
public sealed class BoardFilling(Plane plane) : BoardPart(plane)
{
    /// <summary>Judges a swiped word, and fills it in when it is one of the board's.</summary>
    /// <returns>Whether a new word was found, a bonus word or one of the board's.</returns>
    public bool FillWord(string word)
    {
        Record.flipWordTimes++;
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
            isMoveItem &= !HasJumpingDish(cell);
            board.Items.CheckIsElement(board.SolutionOf(cell), true, false, null);
            RecordLetter(cell);
        }
        fillFinishLogic(isMoveItem);
        foreach (string word in Logic.AddFillWordList.ToArray())
            FinishWord(word, hide, needFly);
    }

    /// <summary>Finishes one letter of a completed word.</summary>
    public void FillLetter(string word, int letterIndex, bool needFly, bool hide)
    {
        if (needFly)
            board.CellOf(word, letterIndex)?.PlayFillFx();
        if (!hide && letterIndex == word.Length - 1)
            Logic.PlayComboTips();
    }

    /// <summary>The word is found at once; its letters appear as they land.</summary>
    public void FilledLettersAnim(string word, List<GeneralLetter> letters)
    {
        var flight = new LetterFly2PlaneData { Word = word };
        bool jump = false;
        foreach (var cell in letters)
        {
            jump |= HasJumpingDish(cell);
            cell.IsFill = true;
            flight.LetterPosList.Add(cell.Transform.Position);
        }
        fillFinishLogic(false);
        flight.EveryLetterFlyOver = index => Land(word, index, jump);
        Events.DispatchEvent(CustomEvent.EventTypeVal.UILetterFly2PlaneLetter, flight);
    }

    /// <summary>The word has been found before: its letters shake their heads.</summary>
    public bool ShakeLetters(List<GeneralLetter> letters)
    {
        if (letters is null or [])
            return false;
        for (int i = 0; i < letters.Count; i++)
        {
            letters[i].Transform.KillTweens(true);
            letters[i].Transform.ShakeScale(1, 0.3f);
            letters[i].PlayExistAnim(i * 0.1f);
        }
        AudioManager.Instance.PlayEffect("sound_slide_word_repeat");
        return true;
    }

    public void AddExtraPoolLogic(string word)
    {
        Stage.GetWordDictionary().Add(word);
        Stage.GetExtraWords().Add(word);
        Record.CurGetWords++;
        Record.addExtraWord(Stage.GetExtraWords());
        // They fill one chest, whatever line they are found on.
        Progress.GetGameDataVO(GameCSVType.MainLine).extraWordCount++;
        Progress.SaveGameData(GameCSVType.MainLine);
        if (Line != GameCSVType.MainLine)
            Progress.SaveGameData();
        Events.DispatchEvent(CustomEvent.EventTypeVal.SHOWWordDictionary, null);
    }

    /// <summary>Finds the words whose letters are all there now, whoever filled them.</summary>
    /// <param name="isAlreadyRecord">They were found before the level was left.</param>
    public void UpdateFillWordList(bool isAlreadyRecord)
    {
        if (Logic is null)
            return;
        Logic.AddFillWordList.Clear();
        foreach (var (word, cells) in Words)
        {
            if (!cells.TrueForAll(cell => board.GridObject[cell] is { IsFill: true }) || Logic.GetFillWords().Contains(word))
                continue;
            Logic.AddFillWord(word);
            if (word == board.Hints.lastRandomLightWord)
                board.Hints.lastRandomLightWord = null;
        }
        if (!isAlreadyRecord && Logic.AddFillWordList.Count > 0)
            Events.DispatchEvent(CustomEvent.EventTypeVal.OnAddWordToPlane, Logic.AddFillWordList);
    }

    bool FillBoardWord(string word, List<int> cells)
    {
        Player.wheelModel.ErrorTime = Plane.ContinueErrorTimes = Plane.PropContinueErrorTimes = 0;
        var letters = new List<GeneralLetter>();
        foreach (int number in cells)
            if (board.GridObject[number] is { } cell)
                letters.Add(cell);
        if (Logic.GetFillWords().Contains(word))
        {
            ShakeLetters(letters);
            return false;
        }
        Record.AddWordFlipTime(Row.stage, word);
        foreach (var cell in letters)
        {
            RecordLetter(cell);
            board.Items.OweItems(cell);
        }
        AudioManager.Instance.PlayEffect("sound_slide_word_win");
        FilledLettersAnim(word, letters);
        return true;
    }

    bool FillBonusWord(string word)
    {
        Plane.ContinueErrorTimes = 0;
        if (Stage.GetExtraWords().Contains(word))
        {
            Events.DispatchEvent(CustomEvent.EventTypeVal.PlayExistWordAni, null);
            return false;
        }
        if (Line == GameCSVType.Challenge)
            Stage.RefreshChallengeScore(true);
        AddExtraPoolLogic(word);
        Events.DispatchEvent(CustomEvent.EventTypeVal.UILetterFly2PlaneLetter, new LetterFly2PlaneData { Word = word });
        Logic.GetExtraWordAward();
        return true;
    }

    void AnswerWrongWord()
    {
        Player.wheelModel.ErrorTime++;
        Plane.ContinueErrorTimes++;
        Plane.PropContinueErrorTimes++;
        Record.wrongWordTimes++;
        Player.userADDataModel.JudgeADItem(Plane.ContinueErrorTimes);
        int combo = Logic.ComboCount;
        Events.DispatchEvent(CustomEvent.EventTypeVal.PlayErrorWordAni, Plane.PropContinueErrorTimes);
        if (combo >= 2 && !Logic.ComboFinsh && Logic.BiggestCombo - 1 < Logic.MaxCombo)
            Events.DispatchEvent(CustomEvent.EventTypeVal.ClearComboBar, null);
        board.Combo.setComboCount(0);
        if (combo >= 2 && Line == GameCSVType.Challenge)
            Events.DispatchEvent(CustomEvent.EventTypeVal.UPDATE_COMBOBTN, true);
    }

    void Land(string word, int index, bool jump)
    {
        if (board.CellOf(word, index) is not { } cell)
            return;
        cell.SetLetter(false, true, true);
        cell.PlayFillFx();
        board.Items.CheckIsElement(board.SolutionOf(cell), true, false, null);
        board.SetLetterAlpha(cell);
        AudioManager.Instance.PlayEffect("sound_word_hint", ignoreOther: true);
        if (index < word.Length - 1)
            return;
        Logic.PlayComboTips();
        if (!jump)
            Events.DispatchEvent(CustomEvent.EventTypeVal.OnChallengeJumpCookbookRefresh, null);
        // The last item of the level may have lain on this word.
        Logic.JudgeWinLogic();
    }

    void FinishWord(string word, bool hide, bool needFly)
    {
        var flight = new LetterFly2PlaneData { Word = word };
        foreach (var cell in board.FindWordLetters(word))
        {
            flight.LetterPosList.Add(cell.Transform.Position);
            if (needFly)
                continue;
            FillLetter(word, cell.ConfigData.GetLetterInex(word), false, hide);
            if (!hide)
                board.SetLetterAlpha(cell);
        }
        if (!needFly)
            return;
        flight.EveryLetterFlyOver = index =>
        {
            FillLetter(word, index, hide, false);
            if (!hide && board.CellOf(word, index) is { } cell)
                board.SetLetterAlpha(cell);
        };
        Events.DispatchEvent(CustomEvent.EventTypeVal.UILetterFly2PlaneLetter, flight);
    }

    void fillFinishLogic(bool isMoveItem)
    {
        UpdateFillWordList(false);
        board.Hints.CheckLastWord();
        if (isMoveItem && Logic.AddFillWordList.Count > 0)
            Events.DispatchEvent(CustomEvent.EventTypeVal.OnChallengeJumpCookbookRefresh, null);
        board.Combo.conditionPlayModeLogic(Logic.AddFillWordList);
        Logic.JudgeWinLogic();
    }

    /// <summary>By the cell where it belongs, so that it is found again wherever it stands by then. A solved board has no record any more.</summary>
    void RecordLetter(GeneralLetter cell)
    {
        if (!Logic.IsWin)
            Progress.RecordLetter(new(board.SolutionOf(cell), cell.ConfigData.Letter));
    }

    bool HasJumpingDish(GeneralLetter cell) => board.GetCollectElement(board.SolutionOf(cell), GamePlayType.GPT_CHALLENGE_JUMP_COOKBOOK) is not null;
}
