/*
 * Tests one board row by itself, without looking at the boards around it. Check goes from the
 * wheel and the size to the board's words, the grid that they make and the bonus words; a finding
 * goes to the fault callback and the checks carry on, so one run can report many. Words and
 * BonusWords share Misspelt, while Cells lays the words into a map of letters that Runs then reads
 * row by row and column by column.
 */
namespace LevelMaker.Checker;

/// <summary>What must hold for every board: all words can be swiped, they cross rightly, and nothing else can be read.</summary>
/// <param name="waiting">The cells where letters wait that its rules put out of place.</param>
sealed class BoardCheck(GameCsvData row, IEnumerable<(int, int)> waiting, IReadOnlyDictionary<string, int> alphabet, IReadOnlySet<string> dictionary,
    Action<string, string> fault)
{
    const int ShortestWord = 3, LongestWheel = 8;

    public void Check()
    {
        if (row.word.Length is < ShortestWord or > LongestWheel)
            fault(nameof(row.word), $"a wheel of {row.word.Length} letters");
        foreach (char letter in row.word)
            if (!alphabet.ContainsKey(letter.ToString()))
                fault(nameof(row.word), $"'{letter}' is no small letter of the language");
        if (row.width is < Board.Narrowest or > Board.Widest)
            fault(nameof(row.width), $"{row.width} columns");
        if (row.height is < ShortestWord or > Board.Highest)
            fault(nameof(row.height), $"{row.height} rows");
        Words();
        Cells();
        BonusWords();
    }

    void Words()
    {
        var seen = new HashSet<string>();
        foreach (var entry in row.wordPoolList)
        {
            // An entry of another shape is reported once and left out of the spelling checks,
            // which need the word in its fourth part.
            if (entry is not [_, _, "V" or "H", var word])
            {
                fault(nameof(row.wordPool), $"'{string.Join(';', entry)}' is not column;row;V or H;word");
                continue;
            }
            if (!seen.Add(word))
                fault(nameof(row.wordPool), $"'{word}' stands there twice");
            if (Misspelt(word) is { } reason)
                fault(nameof(row.wordPool), reason);
        }
    }

    void Cells()
    {
        var letters = new Dictionary<(int, int), char>();
        foreach (var entry in row.wordPoolList)
        {
            // Looser than the pattern in Words, which has reported odd entries already: four parts
            // or more are laid out, and a direction other than V runs to the right.
            if (entry is not [var left, var top, var direction, var word, ..])
                continue;
            int column = int.Parse(left), line = int.Parse(top);
            for (int i = 0; i < word.Length; i++, column += direction == "V" ? 0 : 1, line += direction == "V" ? 1 : 0)
            {
                if (column < 0 || line < 0 || column >= row.width || line >= row.height)
                    fault(nameof(row.wordPool), $"'{word}' leaves the board at column {column}, row {line}");
                // The first word to reach a cell sets its letter. A later one may pass through
                // only with the same letter, as 'cat' and 'tea' can share a 't'.
                if (!letters.TryAdd((column, line), word[i]) && letters[(column, line)] != word[i])
                    fault(nameof(row.wordPool),
                        $"'{word}' crosses another word at column {column}, row {line} with '{word[i]}' instead of '{letters[(column, line)]}'");
            }
        }
        // Waiting letters fill an edge as well as letters in place do. The guards on Count keep
        // Min and Max from an empty list.
        var used = letters.Keys.Concat(waiting).ToList();
        if (letters.Count > 0 && (used.Min(cell => cell.Item1) > 0 || used.Max(cell => cell.Item1) < row.width - 1))
            fault(nameof(row.width), "a column at the edge is empty");
        if (letters.Count > 0 && (used.Min(cell => cell.Item2) > 0 || used.Max(cell => cell.Item2) < row.height - 1))
            fault(nameof(row.height), "a row at the edge is empty");
        for (int line = 0; line < row.height; line++)
            Runs(letters, 0, line, 1, 0);
        for (int column = 0; column < row.width; column++)
            Runs(letters, column, 0, 0, 1);
    }

    /// <summary>Letters side by side must be a word of the board.</summary>
    void Runs(Dictionary<(int, int), char> letters, int column, int line, int right, int down)
    {
        string run = "";
        // Goes one step past the edge, where a missing letter ends a run that touches the edge: at
        // width 5, a word in columns 2 to 4 is tested at column 5.
        for (; column <= row.width && line <= row.height; column += right, line += down)
        {
            if (letters.TryGetValue((column, line), out char letter))
            {
                run += letter;
                continue;
            }
            // A single letter is no run of its own, as it belongs to a word that goes the other
            // way.
            if (run.Length > 1 && !row.RightWordsList.Contains(run))
                fault(nameof(row.wordPool), $"'{run}' can be read on the board and is none of its words");
            run = "";
        }
    }

    void BonusWords()
    {
        // Starting from the board's own words makes a bonus word that repeats one of them a
        // duplicate, just like one that is listed twice.
        var seen = new HashSet<string>(row.RightWordsList);
        if (row.extraPool == "")
            return;
        foreach (var word in row.extraPools)
            if (!seen.Add(word))
                fault(nameof(row.extraPool), $"'{word}' is there already");
            else if (Misspelt(word) is { } reason)
                fault(nameof(row.extraPool), reason);
    }

    /// <summary>What is wrong with a word by itself, if anything.</summary>
    string Misspelt(string word)
    {
        if (word.Length < ShortestWord)
            return $"'{word}' is too short";
        // Each letter used is taken off a copy of the wheel, so a double letter needs two: with
        // the wheel 'tale', 'tall' fails at its second 'l'.
        string left = row.word;
        foreach (char letter in word)
        {
            int at = left.IndexOf(letter);
            if (at < 0)
                return $"'{word}' cannot be swiped: the wheel has not enough '{letter}'";
            left = left.Remove(at, 1);
        }
        // Without a dictionary the left side is null, which does not equal false, so the word
        // passes.
        return dictionary?.Contains(word) == false ? $"'{word}' is no word, or not for everyone" : null;
    }
}
