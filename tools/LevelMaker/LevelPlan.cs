namespace LevelMaker;

/// <summary>What a level is to be like, before it has any words.</summary>
/// <param name="Letters">On the wheel.</param>
/// <param name="Words">On the board.</param>
/// <param name="Rarest">The rarity that its words may have.</param>
sealed record LevelPlan(int Level, Mood Mood, Surprise Surprise, int Letters, int Words, double Rarest)
{
    /// <summary>The road from the first level on: ever longer words, a hard level after three or four others, and a kind one to recover.</summary>
    public static IReadOnlyList<LevelPlan> Road(int levels)
    {
        var road = new List<LevelPlan>(levels);
        int hard = 5, rests = 0;
        for (int level = 1; level <= levels; level++)
        {
            var mood = level == hard ? Mood.Hard : level == 1 || road[^1].Mood == Mood.Hard ? Mood.Kind : Mood.Easy;
            if (mood == Mood.Hard)
            {
                // Every tenth level is a present, so the hard one comes sooner or later.
                int rest = 4 + rests++ % 2;
                hard += (hard + rest) % 10 == 0 ? 9 - rest : rest;
            }
            var surprise = level % 10 == 0 ? (Surprise)(1 + (level / 10 - 1) % 3) : Surprise.None;
            // A present is kind by what it gives, not by being small.
            var size = surprise == Surprise.None ? mood : Mood.Easy;
            road.Add(new(level, mood, surprise, LettersAt(level, size), WordsAt(level, size), RarestAt(level, size)));
        }
        return road;
    }

    static int LettersAt(int level, Mood mood) => level switch
    {
        1 => 3,
        < 10 => 4,
        <= 20 => mood == Mood.Kind || (mood == Mood.Easy && level % 2 == 1) ? 4 : 5,
        <= 30 => mood == Mood.Kind ? 4 : 5,
        <= 60 => mood == Mood.Hard && level > 40 ? 7 : 6,
        <= 100 => mood == Mood.Hard || (mood == Mood.Easy && level % 3 == 0) ? 7 : 6,
        _ => mood == Mood.Hard || (mood == Mood.Easy && level % 3 != 0) ? 7 : 6,
    };

    static int WordsAt(int level, Mood mood)
    {
        int usual = level switch { < 5 => 3, < 13 => 4, < 31 => 5, < 51 => 6, < 91 => 7, _ => 8 };
        return mood switch
        {
            Mood.Hard => usual + (level < 31 ? 1 : 2),
            Mood.Kind => Math.Max(3, usual - 1),
            _ => usual,
        };
    }

    static double RarestAt(int level, Mood mood) => Math.Min(1, level / 100.0) * 0.25 + mood switch
    {
        Mood.Hard => 0.75,
        Mood.Kind => 0.5,
        _ => 0.6,
    };
}
