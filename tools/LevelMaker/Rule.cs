namespace LevelMaker;

/// <summary>A row of a gameplay file.</summary>
sealed record Rule(int Id, GamePlayType Type, string Elements, string Condition)
{
    const int Coin = (int)EItemID.Coin, Chip = (int)EItemID.ThemeChip;
    /// <summary>Rows of a level's own are numbered after it: its first from 1000 on, its second from 2000.</summary>
    const int Own = 1000;
    const int LongestCombo = 9;

    /// <summary>Each face lies beside the one before it.</summary>
    static readonly int[] faces = [0, 1, 4, 3, 2, 5];

    /// <summary>The rules that a board names. The first level has none.</summary>
    public static IEnumerable<Rule> Of(Level level, Stage stage)
    {
        if (level.Plan.Level == 1)
            return [];
        return stage == level.Stages[0] ? [Combo(level), .. Twists(level).Select((rule, i) => rule with { Id = Own * (i + 1) + level.Plan.Level })]
            : [Combo(level)];
    }

    /// <summary>What the package that has levels only pays on the way of a combo: "combo;item;count|…".</summary>
    public string ComboStars { get; init; } = "";

    /// <summary>The same for the package that has levels only: it hides chips for its themes in place of foods, and its combos pay stars.</summary>
    public static IEnumerable<Rule> OfSubPackage(Level level, Stage stage)
    {
        bool collects = level.Plan.Has(Twist.Collect);
        var plan = level.Plan with { Items = collects ? [Chip] : [], Find = collects || level.Plan.Find is null ? null : (Chip, 1) };
        return Of(level with { Plan = plan }, stage).Select(rule => rule.Type switch
        {
            GamePlayType.GPT_COMBO_NORMAL => rule with { ComboStars = Stars(int.Parse(rule.Condition)) },
            GamePlayType.GPT_COMBO_WORD => rule with { ComboStars = $"{rule.Condition};{(int)EItemID.ComboExtraWord};1" },
            _ => rule,
        });
    }

    /// <summary>One at the goal, and up to two on the way there.</summary>
    static string Stars(int goal)
    {
        int count = Math.Min(3, (goal + 1) / 2);
        return string.Join('|', Enumerable.Range(1, count).Select(star => $"{(goal * star + count - 1) / count};{(int)EItemID.ComboStar};1"));
    }

    /// <summary>About half of the words in a row, one more on hard levels. Levels share these rows: plain from 1 on, boxes from 11, gold from 21.</summary>
    static Rule Combo(Level level)
    {
        int words = level.Stages.Sum(stage => stage.Board.Words.Count);
        int goal = Math.Min(LongestCombo, words / 2 + (level.Plan.Mood == Mood.Hard ? 1 : 0));
        if (level.Plan.Has(Twist.GoldLetter))
        {
            // It pays for every further word that it is in, so it comes early.
            goal = Math.Max(2, goal - 1);
            return new(20 + goal, GamePlayType.GPT_COMBO_LETTER, $"{Coin};5", $"{goal}");
        }
        if (!level.Plan.HasBox)
            return new(goal, GamePlayType.GPT_COMBO_NORMAL, $"{Coin};{5 + 5 * goal}", $"{goal}");
        // A box's coins lie on every letter of a word, but it pays once.
        goal = Math.Min(goal, words - 2);
        return new(10 + goal, GamePlayType.GPT_COMBO_WORD, $"{Coin};{10 + 5 * goal}", $"{goal}");
    }

    static IEnumerable<Rule> Twists(Level level)
    {
        var (plan, board) = (level.Plan, level.Stages[0].Board);
        if (plan.Has(Twist.Collect) || plan.Find is not null)
            yield return Collect(board, plan.Items, plan.Find);
        if (plan.Has(Twist.HiddenWord))
            yield return new(0, GamePlayType.GPT_ELEMENT_WORD, $"{board.Hidden.Text};{Coin};5", $"{board.Words.Count / 2}");
        if (board.Locks.Count > 0)
            yield return Locks(board);
        if (plan.Has(Twist.Cube))
            yield return new(0, GamePlayType.GPT_MULTI_LEVEL_CUBE, Places(level, i => faces[i]), "");
        if (plan.Has(Twist.Fan))
            yield return new(0, GamePlayType.GPT_MULTI_LEVEL_Fan, Places(level, i => i), "");
        if (plan.Has(Twist.Tiles))
            yield return new(0, GamePlayType.GPT_MULTI_LEVEL_Tile, Places(level, i => i), string.Join('|', level.Stages.Zip(level.Stages.Skip(1), Travel)));
    }

    /// <summary>
    /// One item in each word but the shortest, which may have a rarer find. All lie on letters that no other word gives away. A find alone is no goal.
    /// </summary>
    static Rule Collect(Board board, IReadOnlyList<int> items, (int Item, int Count)? find)
    {
        var words = board.Words.OrderByDescending(word => word.Length).ThenBy(word => word.Word.Text, StringComparer.Ordinal).ToList();
        var hidden = words.SkipLast(1).Where(_ => items.Count > 0).Select((word, i) => (Word: word, Item: items[i % items.Count], Count: 1)).ToList();
        if (find is var (item, count))
            hidden.Add((words[^1], item, count));
        var goals = items.Count == 0 ? [] : hidden.GroupBy(thing => thing.Item, (item, things) => $"{item};{things.Sum(thing => thing.Count)}");
        return new(0, GamePlayType.GPT_ELEMENT_LETTER, string.Join('|', hidden.Select(Entry)), string.Join('|', goals));

        string Entry((Placed Word, int Item, int Count) thing)
        {
            var own = board.OwnLetters(thing.Word);
            return $"{thing.Word.Word.Text};{{{own[own.Count / 2]}:{thing.Item}:{thing.Count}}}";
        }
    }

    static Rule Locks(Board board)
    {
        string walks = Entries(false), swings = Entries(true);
        return new(0, swings == "" ? GamePlayType.GPT_MOVE : GamePlayType.GPT_ROTATE, swings == "" ? walks : $"{walks}${swings}",
            string.Join('|', board.Locks.Select(locked => $"{locked.Word.Text};{locked.Key.Text}")));

        string Entries(bool swing) => string.Join('|', board.Locks.Where(locked => locked.Pivot.HasValue == swing)
            .Select(locked => Entry(locked, board.Words.First(word => word.Word == locked.Word))));
    }

    static string Entry(Locked locked, Placed home)
    {
        string text = locked.Word.Text;
        var ways = locked.Ways.Select(letter => (letter.Letter, Way: letter.Way.Select(cell => cell + home.CellOf(0)).ToList()));
        var parts = locked.Pivot is { } pivot
            ? ways.Select(letter => $"{letter.Way[^1].Column}:{letter.Way[^1].Row}:{text[letter.Letter]}:{letter.Letter}")
                .Append($"90:{(locked.IsClockwise ? 0 : 1)}:{home.ColumnOf(pivot)}:{home.RowOf(pivot)}")
            : ways.Select(letter => $"{string.Join('/', letter.Way.Select(cell => $"[{cell.Column}.{cell.Row}]"))}:0:{text[letter.Letter]}:{letter.Letter}");
        return text + string.Concat(parts.Select(part => $";{{{part}}}"));
    }

    static string Places(Level level, Func<int, int> place) => string.Join('|', level.Stages.Select((stage, i) => $"{stage.Number};{place(i)}"));

    static string Travel(Stage stage, Stage next)
    {
        var (giver, taker, letters) = Handover.Between(stage.Board, next.Board);
        return $"{giver.Text};{stage.Number};{string.Join('@', letters.Select(letter => $"{letter.Letter}#{letter.From}"))}"
            + $"&{taker.Text};{next.Number};{string.Join('@', letters.Select(letter => $"{letter.Letter}#{letter.To}"))}";
    }
}
