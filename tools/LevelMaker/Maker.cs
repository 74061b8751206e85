namespace LevelMaker;

/// <summary>Chooses for each level of a line the wheels and boards that suit its plan best.</summary>
sealed class Maker(Vocabulary vocabulary, ulong seed, int firstStage = 1)
{
    /// <summary>Levels for which a word of a board does not come back.</summary>
    public const int Rest = 30;
    const int Candidates = 12, Rounds = 12, Tries = 200, MostWordsTried = 26;

    readonly Dictionary<string, int> lastSeen = [];
    readonly BoardHistory history = new();
    readonly List<Stage> stages = [];
    readonly HashSet<Letters> usedWheels = [];
    readonly Dictionary<Word, Wheel> wheels = [];
    readonly List<Word> boardWords = [.. vocabulary.Words.Where(word => word.OnBoards)];
    Surroundings around;

    /// <param name="twins">The first levels of the same line in another spelling. Those that read the same in this one are taken over.</param>
    /// <param name="beside">A line that players change to and from; its main words stay away.</param>
    /// <exception cref="RanDryException"/>
    public IReadOnlyList<Level> Make(IEnumerable<LevelPlan> line, IEnumerable<Level> twins = null, IReadOnlyList<Level> beside = null)
    {
        var levels = new List<Level>();
        foreach (var plan in line)
        {
            around = new(plan.Level, beside);
            levels.Add(twins?.ElementAtOrDefault(levels.Count) is { } twin && twin.Stages.All(stage => Fits(stage, plan)) ? Keep(plan, twin) : New(plan));
        }
        return levels;
    }

    /// <summary>Makes only those levels of a line anew that have words of the other country.</summary>
    /// <exception cref="RanDryException"/>
    public IReadOnlyList<Level> Mend(IReadOnlyList<Level> line, IReadOnlyList<Level> beside = null)
    {
        var foreign = boardWords.Where(vocabulary.IsForeign).ToHashSet();
        var levels = new List<Level>();
        foreach (var level in line)
        {
            if (level.Stages.Any(stage => stage.Board.Words.Any(placed => foreign.Contains(placed.Word))))
            {
                around = new(level.Plan.Level, beside, line.Skip(levels.Count + 1), foreign);
                levels.Add(New(level.Plan));
            }
            else
                levels.Add(Keep(level.Plan, level));
        }
        return levels;
    }

    Level New(LevelPlan plan)
    {
        for (int i = 0; i < plan.Boards; i++)
            Keep(plan, plan.Given is null ? Best(plan, i == 0 ? null : stages[^1].Board) : Given(plan));
        return new(plan, stages[^plan.Boards..]);
    }

    Level Keep(LevelPlan plan, Level level)
    {
        foreach (var stage in level.Stages)
            Keep(plan, stage);
        return new(plan, level.Stages);
    }

    bool Fits(Stage stage, LevelPlan plan) => history.HalfFrom([.. stage.Board.Words.Select(placed => placed.Word.Text)]) is null
        && stage.Board.Words.All(placed => boardWords.Find(word => word.Text == placed.Word.Text) is { } own && IsAllowed(own, plan));

    void Keep(LevelPlan plan, Stage stage)
    {
        foreach (var placed in stage.Board.Words)
            lastSeen[placed.Word.Text] = plan.Level;
        history.Add(stage.Number, stage.Board.Words.Select(placed => placed.Word.Text));
        usedWheels.Add(stage.Wheel.Lead.Letters);
        stages.Add(stage);
    }

    Stage Given(LevelPlan plan)
    {
        var parts = plan.Given.Split(' ');
        var board = new Board([.. parts[1].Split('|').Select(entry => entry.Split(';'))
            .Select(entry => new Placed(vocabulary.Words.First(word => word.Text == entry[3]), int.Parse(entry[0]), int.Parse(entry[1]), entry[2] == "V"))]);
        return new(firstStage + stages.Count, WheelOf(board.Words.MaxBy(word => word.Length).Word), board, parts[0]);
    }

    /// <param name="before">The level's board before this one, if there is one.</param>
    Stage Best(LevelPlan plan, Board before)
    {
        int number = firstStage + stages.Count;
        var chance = new Chance(seed * 100003 + (ulong)number);
        var leads = Leads(plan).Select(lead => (Lead: lead, Charm: Charm(plan, lead) + 8 * chance.Next())).OrderByDescending(wheel => wheel.Charm).ToList();
        // Few letters seldom make many words; then fewer must do.
        for (int count = plan.Words; count >= Math.Max(3, plan.Words - 2); count--)
        {
            int spare = Math.Max(0, count - 5);
            var options = leads.Select(wheel => (wheel.Lead, wheel.Charm, Words: WordsFor(plan, wheel.Lead)))
                .Where(wheel => wheel.Words.Count >= count + spare);
            foreach (var round in options.Chunk(Candidates).Take(Rounds))
            {
                var boards = new (Board Board, double Score)[round.Length];
                Parallel.For(0, round.Length, i => boards[i] = new BoardBuilder(new(seed * 1000003 + (ulong)(number * 100 + i))).Build(
                    round[i].Words, round[i].Words.ConvertAll(word => Worth(plan, word)), count, plan.Has(Twist.HiddenWord), Tries,
                    board => Finish(plan, board, before)));
                foreach (int i in Enumerable.Range(0, round.Length).OrderByDescending(i => boards[i].Score + round[i].Charm))
                    if (boards[i].Board is { } board && !vocabulary.IsForeignWheel(round[i].Lead) && Ring.Of(round[i].Lead, board, chance) is { } ring)
                        return new(number, WheelOf(round[i].Lead), board, ring);
            }
        }
        throw new RanDryException(plan);
    }

    /// <summary>The board with its locks; null when it won't do for this level.</summary>
    Board Finish(LevelPlan plan, Board board, Board before)
    {
        if (history.HalfFrom([.. board.Words.Select(placed => placed.Word.Text)]) is not null
            || !around.Allow(board)
            || board.Words.Any(word => board.OwnLetters(word).Count == 0)
            || (plan.Has(Twist.Tiles) && before is not null && Handover.Between(before, board) is null))
            return null;
        return Locksmith.Lock(board, plan);
    }

    /// <summary>The long words that may fill the wheel: none that had its letters before, or nearly those of the last boards.</summary>
    IEnumerable<Word> Leads(LevelPlan plan)
        => boardWords.Where(word => word.Text.Length == plan.Letters && IsAllowed(word, plan) && !usedWheels.Contains(word.Letters)
            && around.AllowWheel(word)
            && (word.IsFavourite || !plan.IsThemed)
            && !stages.TakeLast(3).Any(stage => stage.Wheel.Lead.Letters.Shared(word.Letters) >= plan.Letters - 1));

    Wheel WheelOf(Word lead) => wheels.TryGetValue(lead, out var wheel) ? wheel : wheels[lead] = new(lead, vocabulary.Words);

    /// <summary>What may stand on the board, the lead first. "Bake" beside "baker" would be no find.</summary>
    List<Word> WordsFor(LevelPlan plan, Word lead)
    {
        var words = WheelOf(lead).Known.Where(word => word != lead && IsAllowed(word, plan) && around.Allow(word) && !IsKin(word, lead)).ToList();
        var apart = words.Where(word => !words.Exists(other => IsKin(other, word)));
        return [lead, .. apart.OrderByDescending(word => Worth(plan, word)).Take(MostWordsTried)];
    }

    static bool IsKin(Word word, Word longer) => longer.Text.StartsWith(word.Text, StringComparison.Ordinal)
        && longer.Text.AsSpan(word.Text.Length) is "s" or "r" or "y" or "d" or "n" or "er" or "es" or "ed" or "en" or "ing";

    /// <summary>Favourites that few people know come only once, so that such words stay below one in a hundred.</summary>
    bool IsAllowed(Word word, LevelPlan plan)
        => word.Rarity <= plan.Rarest && (!lastSeen.TryGetValue(word.Text, out int level) || (plan.Level - level > Rest && word.Size <= RealWords.Common));

    double Charm(LevelPlan plan, Word lead)
    {
        bool isFavouriteDue = stages.Count > 0 && !stages[^1].Wheel.Lead.IsFavourite;
        return (lead.IsFavourite ? isFavouriteDue ? 6 : 2 : 0) - 5 * Misfit(plan, lead) - 3 * history.Times(lead.Text);
    }

    double Worth(LevelPlan plan, Word word)
        => 2.0 * Math.Min(word.Text.Length - 3, 3) + (word.IsFavourite ? 3 : 0) - 9 * Misfit(plan, word) - 1.5 * history.Times(word.Text);

    /// <summary>How far a word is from the rarity that the level aims at.</summary>
    static double Misfit(LevelPlan plan, Word word) => Math.Abs(word.Rarity - (plan.Rarest - 0.4));
}
