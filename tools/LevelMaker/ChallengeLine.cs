namespace LevelMaker;

/// <summary>The challenge: five steps of ten levels, which are played for a score. Every fifth is hard and has a fourth medal.</summary>
/// <param name="Version">2 for the map of steps, 1 for the older one, which has no dishes.</param>
/// <param name="Difficulty">"", "_easy" or "_hard".</param>
sealed record ChallengeLine(int Version, string Difficulty = "")
{
    public const int FirstStage = 100001, Steps = 5, LevelsOfAStep = 10;
    const int Levels = Steps * LevelsOfAStep;
    /// <summary>The n-th word in a row scores n times a word. A bonus word is worth more than the move that it takes.</summary>
    const int WordScore = 10, MoveScore = 10, BonusScore = 15, SecondScore = 1, DishScore = 20;
    const int Clock = 4001;

    static readonly Rule twoClocks = new(1, GamePlayType.GPT_CHALLENGE_COLLECTION, $"{Clock}", "2"), threeClocks = twoClocks with { Id = 2, Condition = "3" };
    static readonly Rule dish = new(3, GamePlayType.GPT_CHALLENGE_COOKBOOK, "", ""), jumpingDish = new(4, GamePlayType.GPT_CHALLENGE_JUMP_COOKBOOK, "", "");

    public string Name => $"_challenge{Difficulty}_{Version}";

    int Lean => Difficulty switch { "_easy" => -1, "_hard" => 1, _ => 0 };

    /// <summary>Only British English has levels for weaker and stronger players.</summary>
    public static ChallengeLine[] Of(string language) => language == "en" ? [new(2), new(2, "_easy"), new(2, "_hard"), new(1)] : [new(2), new(1)];

    public IEnumerable<LevelPlan> Plan() => Enumerable.Range(1, Levels).Select(level =>
    {
        var mood = level % 5 == 0 ? Mood.Hard : level % 5 == 1 ? Mood.Kind : Mood.Easy;
        double far = (double)level / Levels;
        int lean = (int)mood - (int)Mood.Easy;
        int letters = Math.Clamp((int)(5.4 + 1.6 * far + 0.4 * lean + 0.4 * Lean), 5, 7);
        return new LevelPlan(level, mood, letters, Math.Min((int)(6 + 3 * far) + lean + Lean, 2 * letters - 4), 0.72 + 0.2 * far + 0.08 * (lean + Lean));
    });

    public void Write(string folder, IReadOnlyList<Level> levels, string language)
    {
        // Row 1 says how many levels there are and what scores.
        string scores = $"{WordScore};{BonusScore};1;{MoveScore};{SecondScore}" + (Version == 1 ? "" : $";{DishScore}");
        LevelFiles.WritePair(folder, $"{Name}_{language}", "The challenge", [$"1,{Levels},,,,,,,,,,,,,,,,,,{scores},", .. levels.Select(Row)],
            levels.SelectMany(level => RulesOf(level.Plan)));
    }

    /// <summary>Clocks come in the second level, dishes in the fourth, and from the second step on dishes may jump.</summary>
    IEnumerable<Rule> RulesOf(LevelPlan plan)
    {
        if (plan.Level % 2 == 0 || plan.Mood == Mood.Hard)
            yield return plan.Mood == Mood.Hard ? threeClocks : twoClocks;
        if (Version > 1 && plan.Level > 3 && plan.Level % 4 != 2)
            yield return plan.Level > LevelsOfAStep && plan.Level % 4 == 3 ? jumpingDish : dish;
    }

    /// <summary>
    /// Any win earns the first medal, one slip still the second, and the third asks for moves to spare; a dish makes up for two of them. The rivals' best
    /// is a little better than a game without a slip.
    /// </summary>
    string Row(Level level)
    {
        var (plan, stage) = (level.Plan, level.Stages[0]);
        int words = stage.Board.Words.Count, spare = 5 - Lean;
        int flawless = WordScore * words * (words + 1) / 2 + MoveScore * spare;
        // The first dish is always caught, unless it jumps.
        bool hasDish = RulesOf(plan).Contains(dish), hasAnyDish = hasDish || RulesOf(plan).Contains(jumpingDish);
        int most = flawless + (hasDish ? DishScore : 0), third = most - MoveScore * (!hasAnyDish ? 2 : plan.Mood == Mood.Hard ? 1 : 0);
        int[] medals = [WordScore * words, Share(0.55), third, .. plan.Mood == Mood.Hard ? [most] : Array.Empty<int>()];
        return LevelFiles.Row(level, stage, 0, RulesOf(plan),
            $"{Version},{(plan.Level - 1) / LevelsOfAStep + 1},{words + spare},{30 + 15 * words},{string.Join(';', medals)},"
            + $"{Share(0.6)};{Share(0.95)};{Share(1.2)};5");

        int Share(double share) => (int)Math.Round(flawless * share / 10) * 10;
    }
}
