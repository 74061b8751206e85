using System.Globalization;

namespace LevelMaker;

/// <summary>A row of a gameplay file.</summary>
sealed record Rule(int Id, GamePlayType Type, string Elements, string Condition)
{
    const int Coin = (int)EItemID.Coin;
    /// <summary>Rows of a level's own are numbered after it from here on.</summary>
    const int Own = 1000;
    const int Longest = 9;

    /// <summary>
    /// What collecting levels hide in their letters: tomatoes and carrots, eggs and cheese, strawberries and lemons, corn and peppers, bread and
    /// butter.
    /// </summary>
    static readonly (int, int)[] foods = [(5001, 5002), (5012, 5013), (5026, 5025), (5011, 5007), (5016, 5014)];

    /// <summary>Combos by the count to reach, which all levels use: plain ones from 1 on, boxes from 11, gold letters from 21.</summary>
    public static IEnumerable<Rule> Shared()
    {
        for (int goal = 1; goal <= Longest; goal++)
            yield return new(goal, GamePlayType.GPT_COMBO_NORMAL, $"{Coin};{5 + 5 * goal}", Text(goal));
        // A box's coins lie on every letter of a word, but it pays once.
        for (int goal = 1; goal <= Longest; goal++)
            yield return new(10 + goal, GamePlayType.GPT_COMBO_WORD, $"{Coin};{10 + 5 * goal}", Text(goal));
        // A gold letter pays for every further word that it is in.
        for (int goal = 1; goal <= Longest; goal++)
            yield return new(20 + goal, GamePlayType.GPT_COMBO_LETTER, $"{Coin};5", Text(goal));
    }

    /// <summary>The combo of a level: about half of its words in a row, one more on hard ones. The first level has none.</summary>
    public static int ComboOf(Level level)
    {
        if (level.Plan.Level == 1)
            return 0;
        int words = level.Board.Words.Count;
        int goal = words / 2 + (level.Plan.Mood == Mood.Hard ? 1 : 0);
        if (level.Plan.Surprise == Surprise.GoldLetter)
            return 20 + Math.Max(2, goal - 1);
        bool isBox = level.Plan.Level > 11 && level.Plan.Level % 3 == 0 && level.Plan.Surprise == Surprise.None;
        return isBox ? 10 + Math.Min(goal, words - 2) : goal;
    }

    /// <summary>What a level has for itself alone, if anything.</summary>
    public static Rule OwnOf(Level level) => level.Plan.Surprise switch
    {
        Surprise.Collect => Collect(level),
        Surprise.HiddenWord => new(Own + level.Plan.Level, GamePlayType.GPT_ELEMENT_WORD, $"{level.Board.Hidden.Text};{Coin};5",
            Text(level.Board.Words.Count / 2)),
        _ => null,
    };

    /// <summary>One piece of food in each of most words, on letters that no other word gives away.</summary>
    static Rule Collect(Level level)
    {
        var words = level.Board.Words.OrderByDescending(word => word.Length).ThenBy(word => word.Word.Text, StringComparer.Ordinal).ToList();
        var (first, second) = foods[level.Plan.Level / 30 % foods.Length];
        var elements = new List<string>();
        foreach (var word in words.Take(words.Count - 1))
        {
            var own = Enumerable.Range(0, word.Length).Where(i => level.Board.WordsAt(word.ColumnOf(i), word.RowOf(i)) == 1).ToList();
            if (own.Count > 0)
                elements.Add($"{word.Word.Text};{{{own[own.Count / 2]}:{(elements.Count % 2 == 0 ? first : second)}:1}}");
        }
        return new(Own + level.Plan.Level, GamePlayType.GPT_ELEMENT_LETTER, string.Join('|', elements),
            $"{first};{(elements.Count + 1) / 2}|{second};{elements.Count / 2}");
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
