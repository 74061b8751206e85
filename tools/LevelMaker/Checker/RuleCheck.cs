/*
 * Tests one rule against the board that names it. Check picks the test by the rule's type, and
 * each test reports through the fault callback and goes on, so a rule can have several findings.
 * Most tests need only the row, but a combo counts the words of all the level's boards, and
 * Handovers follows letters from one board to the next. LineCheck makes a new instance for each
 * rule of each row, so nothing carries over.
 */
namespace LevelMaker.Checker;

/// <summary>What must hold for the rules that a board names: that they speak of this board, and can be fulfilled on it.</summary>
/// <param name="boards">All boards of its level.</param>
/// <param name="fault">Takes the rule's column and what is wrong.</param>
sealed class RuleCheck(GameCsvData row, List<GameCsvData> boards, GamePlayCsvData rule, Action<string, string> fault)
{
    public void Check()
    {
        switch ((GamePlayType)rule.gameplay_type)
        {
            case GamePlayType.GPT_ELEMENT_LETTER:
                Collecting();
                break;
            case GamePlayType.GPT_ELEMENT_WORD:
                HiddenWord();
                break;
            case GamePlayType.GPT_COMBO_NORMAL or GamePlayType.GPT_COMBO_WORD or GamePlayType.GPT_COMBO_LETTER:
                Combo();
                break;
            case GamePlayType.GPT_MOVE or GamePlayType.GPT_ROTATE:
                Displaced();
                break;
            case GamePlayType.GPT_MULTI_LEVEL_CUBE or GamePlayType.GPT_MULTI_LEVEL_Tile or GamePlayType.GPT_MULTI_LEVEL_Fan:
                Boards();
                break;
            // Known types with nothing to test here; ChallengeCheck takes the dish into account
            // when it works out the scores.
            case GamePlayType.GPT_CHALLENGE_COLLECTION or GamePlayType.GPT_CHALLENGE_COOKBOOK or GamePlayType.GPT_CHALLENGE_JUMP_COOKBOOK:
                break;
            default:
                fault(nameof(rule.gameplay_type), $"there is no rule {rule.gameplay_type}");
                break;
        }
    }

    void Combo()
    {
        int words = boards.Sum(board => board.RightWordsList.Count), goal = int.Parse(rule.condition);
        // The longest combo is one less than the level's words, or two less for GPT_COMBO_WORD:
        // boards of 4 and 5 words allow 8 or 7.
        int most = words - (rule.judgePlayType(GamePlayType.GPT_COMBO_WORD) ? 2 : 1);
        if (goal < 1 || goal > most)
            fault(nameof(rule.condition), $"a combo of {goal} cannot be reached with {words} words");
        var reward = rule.GetComboReward();
        if (reward is null || reward.Count < 1)
            fault(nameof(rule.word_element), "no reward");
        else if (reward.Type != (int)EItemID.Coin && !rule.judgePlayType(GamePlayType.GPT_COMBO_LETTER))
            fault(nameof(rule.word_element), "a combo pays in coins only");
    }

    void Collecting()
    {
        var items = rule.GetCollectItems();
        var goals = rule.GetElementCollectCondition();
        // The word is looked up before the index is compared with its length, so a wrong word
        // gives one finding for the item.
        foreach (var item in items)
            if (!row.RightWordsList.Contains(item.BelongWord) || item.Index < 0 || item.Index >= item.BelongWord.Length || item.Count < 1)
                fault(nameof(rule.word_element), $"no letter {item.Index} of a word '{item.BelongWord}'");
        // Two crossing words share a cell, so items on different words can still collide. Items
        // without a cell are left out, as they would all fall into one group.
        if (items.GroupBy(item => row.FindWordPoolConfigItem(item.BelongWord, item.Index)).Any(cell => cell.Key is not null && cell.Count() > 1))
            fault(nameof(rule.word_element), "two items in one cell");
        // A single item may go without a goal; from two on, the rule must say what is to be
        // collected.
        if (goals.Count == 0 && items.Count > 1)
            fault(nameof(rule.condition), "no goal");
        // A goal is held against the sum of the counts of its type: items with 1 and 2 of a type
        // allow a goal of 3 at most.
        foreach (var goal in goals)
            if (goal.Count < 1 || goal.Count > items.Where(item => item.Type == goal.Type).Sum(item => item.Count))
                fault(nameof(rule.condition), $"{goal.Count} of item {goal.Type} are not to be had");
    }

    void HiddenWord()
    {
        var hidden = rule.GetCollectItems().Select(item => item.BelongWord).Distinct().ToList();
        if (hidden.Count == 0)
            fault(nameof(rule.word_element), "no word");
        foreach (var word in hidden)
            if (!row.RightWordsList.Contains(word))
                fault(nameof(rule.word_element), $"'{word}' is no word of the board");
            else if (row.WordPoolsConfig.Exists(letter => letter.WordIndexTab.ContainsKey(word) && letter.GetOtherWord(word) is not null))
                fault(nameof(rule.word_element), $"'{word}' would leave a gap in the words that it crosses");
        // The condition is how many other words must be found first: with 8 words and one hidden,
        // 1 to 7. Text that is no number is a fault as well.
        if (!int.TryParse(rule.condition, out int found) || found < 1 || found > row.RightWordsList.Count - hidden.Count)
            fault(nameof(rule.condition), $"'{rule.condition}' other words cannot be found");
    }

    void Displaced()
    {
        // Shared by both loops, so that a moving and a turning letter cannot wait in the same cell
        // either.
        var waiting = new HashSet<(int, int)>();
        foreach (var (word, letters) in rule.MoveWords)
            foreach (var letter in letters)
            {
                Displaced(word, letter, waiting);
                if (letter.MoveTrace.Count < 2)
                    fault(nameof(rule.word_element), $"'{word}' does not move");
                // It is the first cell of the trace, not the last, that must be the letter's place
                // in the word. A letter without such a place is reported by the call above.
                if (Home(word, letter) is { } home && (home.Column, home.Row) != (letter.MoveTrace[0].Column, letter.MoveTrace[0].Row))
                    fault(nameof(rule.word_element), $"the way of '{letter.Letter}' does not lead into '{word}'");
            }
        foreach (var (word, letters) in rule.RotateWords)
            foreach (var letter in letters)
            {
                Displaced(word, letter, waiting);
                // FindLetter takes the row before the column, unlike most pairs here.
                if (row.FindLetter(row.WordPoolsConfig, letter.CenterRow, letter.CenterColumn) is null)
                    fault(nameof(rule.word_element), $"'{word}' turns around an empty cell");
                // Turning the waiting cell by the rule's angle must land exactly on the letter's
                // place in the word.
                if (Home(word, letter) is { } home && Swung(letter) != (home.Column, home.Row))
                    fault(nameof(rule.word_element), $"'{letter.Letter}' does not swing into '{word}'");
            }
        // Words2Triggers leads from a locked word to the word that frees it. Several may share a
        // trigger, which is tested once.
        foreach (var trigger in rule.Words2Triggers.Values.Distinct())
        {
            if (!row.RightWordsList.Contains(trigger))
                fault(nameof(rule.condition), $"the trigger '{trigger}' is no word of the board");
            // A trigger must be free from the start; two words that lock each other could never be
            // found.
            if (rule.Words2Triggers.ContainsKey(trigger))
                fault(nameof(rule.condition), $"the trigger '{trigger}' is locked itself");
            // One trigger may free a moving word and a turning one together, but not two of the
            // same kind.
            var freed = rule.GetMoveWord(trigger);
            if (freed.Count(rule.MoveWords.ContainsKey) > 1 || freed.Count(rule.RotateWords.ContainsKey) > 1)
                fault(nameof(rule.condition), $"'{trigger}' frees two words that move alike");
        }
    }

    /// <summary>
    /// The cell where the letter belongs once its word is in place; callers must allow for null.
    /// </summary>
    LetterConfigData Home(string word, LetterConfigData letter) => row.FindWordPoolConfigItem(word, letter.GetLetterInex(word));

    /// <summary>
    /// The cell that a waiting letter reaches after its turn. As rows count downwards, a positive
    /// angle turns clockwise: around column 3, row 3, a quarter turn takes column 3, row 1 to
    /// column 5, row 3. Rounding is needed because sine and cosine are not exact and a cast alone
    /// would cut 4.999 down to 4.
    /// </summary>
    static (int, int) Swung(RotateLetterConfigData letter)
    {
        var (sin, cos) = Math.SinCos(double.DegreesToRadians(letter.IsClock ? letter.Angle : -letter.Angle));
        int right = letter.Column - letter.CenterColumn, down = letter.Row - letter.CenterRow;
        return (letter.CenterColumn + (int)Math.Round(right * cos - down * sin), letter.CenterRow + (int)Math.Round(right * sin + down * cos));
    }

    void Displaced(string word, LetterConfigData letter, HashSet<(int, int)> waiting)
    {
        var home = Home(word, letter);
        if (home is null || home.Letter != letter.Letter)
            fault(nameof(rule.word_element), $"'{letter.Letter}' is no such letter of a word '{word}'");
        if (!rule.Words2Triggers.ContainsKey(word))
            fault(nameof(rule.condition), $"'{word}' has no trigger");
        bool isInside = letter.Column >= 0 && letter.Row >= 0 && letter.Column < row.width && letter.Row < row.height;
        // The waiting cell must lie on the board, hold no letter of the finished grid and be taken
        // by no other waiting letter. Add comes last, so only a cell that passed the other tests
        // is noted as taken.
        if (!isInside || row.FindLetter(row.WordPoolsConfig, letter.Row, letter.Column) is not null || !waiting.Add((letter.Column, letter.Row)))
            fault(nameof(rule.word_element), $"a letter of '{word}' cannot wait at column {letter.Column}, row {letter.Row}");
    }

    void Boards()
    {
        var stages = rule.LevelList.Order().ToList();
        int count = rule.word_element.Split('|').Length;
        if (count < 2 || stages.Count != count || rule.IndexList.Count != count)
            fault(nameof(rule.word_element), "boards and their places must be two or more, and different");
        // The stages must follow the row that names the rule: three boards from row 40 are 40, 41
        // and 42. A further board that named the rule too would fail here, as the list does not
        // begin with it.
        if (stages.Count == 0 || stages[0] != row.stage || stages[^1] != row.stage + stages.Count - 1)
            fault(nameof(rule.word_element), $"the boards must be the stages from {row.stage} on");
        if (!row.extraStageList.Order().SequenceEqual(stages.Skip(1)))
            fault(nameof(rule.word_element), $"extraStage of row {row.stage} must name the other boards");
        // A cube has six places however many boards there are; the other kinds have one for each
        // board, up to eight.
        int places = rule.judgePlayType(GamePlayType.GPT_MULTI_LEVEL_CUBE) ? 6 : Math.Min(count, 8);
        if (rule.IndexList.Exists(place => place < 0 || place >= places))
            fault(nameof(rule.word_element), $"places go from 0 to {places - 1}");
        if (rule.judgePlayType(GamePlayType.GPT_MULTI_LEVEL_Tile))
            Handovers(stages);
    }

    void Handovers(List<int> stages)
    {
        // The last board is left out, as there is none after it to take a letter.
        if (stages.SkipLast(1).Any(stage => rule.GetFillPitLetter(stage).Count == 0))
            fault(nameof(rule.condition), "no letter travels between two of the boards");
        // A missing board counts as a missing word. An index past the word's end gives a null
        // character, which does not match the letter and so is reported.
        foreach (var word in rule.TileWordsData.Values)
            if (boards.Find(board => board.stage == word.Stage)?.RightWordsList.Contains(word.Word) != true
                || word.Letters.Exists(letter => word.Word.ElementAtOrDefault(letter.LetterIndex).ToString() != letter.Letter))
                fault(nameof(rule.condition), $"stage {word.Stage} has no word '{word.Word}' with these letters");
        // The letters must match in order as well as in kind. A taker of four letters may receive
        // three at most, or nothing would be left to find.
        foreach (var (giver, taker) in rule.TileWordsMap.Select(pair => (rule.TileWordsData[pair.Key], rule.TileWordsData[pair.Value])))
            if (taker.Stage != giver.Stage + 1 || taker.Letters.Count >= taker.Word.Length
                || !giver.Letters.Select(letter => letter.Letter).SequenceEqual(taker.Letters.Select(letter => letter.Letter)))
                fault(nameof(rule.condition), $"'{taker.Word}' must take just what '{giver.Word}' gives, on the next board, and keep a letter to be found");
    }
}
