using System.Collections.Concurrent;

namespace LevelMaker;

/// <summary>Chooses for each level the wheel and the board that suit its plan best.</summary>
sealed class Maker(Vocabulary vocabulary, ulong seed)
{
    /// <summary>Levels for which a word of a board does not come back.</summary>
    public const int Rest = 30;
    const int Candidates = 32, Tries = 360;

    readonly Dictionary<Word, int> lastSeen = [];
    readonly Dictionary<Word, int> timesSeen = [];
    readonly List<Level> levels = [];
    readonly ConcurrentDictionary<Word, Wheel> wheels = new();

    public IReadOnlyList<Level> Make(int count)
    {
        foreach (var plan in LevelPlan.Road(count))
        {
            var level = Best(plan);
            foreach (var placed in level.Board.Words)
            {
                lastSeen[placed.Word] = plan.Level;
                timesSeen[placed.Word] = timesSeen.GetValueOrDefault(placed.Word) + 1;
            }
            levels.Add(level);
        }
        return levels;
    }

    Level Best(LevelPlan plan)
    {
        var chance = new Chance(seed * 1000 + (ulong)plan.Level);
        var options = Leads(plan).AsParallel().AsOrdered().Select(lead => (Lead: lead, Words: WordsFor(plan, lead))).ToList();
        // Four letters seldom make many words.
        int count = plan.Words;
        while (count > 3 && options.Count(wheel => wheel.Words.Count >= count) < 8)
            count--;
        var chosen = options.Where(wheel => wheel.Words.Count >= count)
            .Select(wheel => (wheel.Lead, wheel.Words, Charm: Charm(plan, wheel.Lead) + 0.4 * Math.Min(wheel.Words.Count - count, 10) + 8 * chance.Next()))
            .OrderByDescending(wheel => wheel.Charm)
            .Take(Candidates)
            .ToList();
        var boards = new (Board Board, double Score)[chosen.Count];
        Parallel.For(0, chosen.Count, i =>
        {
            var (lead, words, charm) = chosen[i];
            var worth = words.Select(word => Worth(plan, word)).ToList();
            boards[i] = new BoardBuilder(new(seed * 1000003 + (ulong)(plan.Level * 100 + i)))
                .Build(words, worth, count, plan.Surprise == Surprise.HiddenWord, Tries);
            boards[i].Score += charm;
        });
        int best = chosen.Count == 0 ? -1 : Array.IndexOf(boards, boards.MaxBy(board => board.Score));
        if (best < 0 || boards[best].Board is null)
            throw new InvalidOperationException($"no words make a board for level {plan.Level}");
        var wheel = WheelOf(chosen[best].Lead);
        return new(plan, wheel, boards[best].Board, Ring.Of(wheel, boards[best].Board, chance));
    }

    /// <summary>The long words that may fill the wheel: none that had its letters before, or nearly those of the last levels.</summary>
    List<Word> Leads(LevelPlan plan)
        => [.. vocabulary.Words.Where(word => word.OnBoards && !word.IsForm && word.Text.Length == plan.Letters && word.Rarity <= plan.Rarest
            && IsRested(word, plan)
            && !levels.Exists(level => level.Wheel.Lead.Letters == word.Letters)
            && !levels.TakeLast(3).Any(level => level.Wheel.Lead.Letters.Shared(word.Letters) >= plan.Letters - 1))];

    Wheel WheelOf(Word lead) => wheels.GetOrAdd(lead, static (word, all) => new(word, all), vocabulary.Words);

    /// <summary>What may stand on the board, the lead first. "Bake" beside "baker" would be no find.</summary>
    List<Word> WordsFor(LevelPlan plan, Word lead)
    {
        var words = WheelOf(lead).Known.Where(word => word != lead && !word.IsForm && word.Rarity <= plan.Rarest && IsRested(word, plan)).ToList();
        words.RemoveAll(word => IsKin(word, lead) || words.Any(other => other.Text.Length < word.Text.Length && IsKin(other, word)));
        return [lead, .. words];
    }

    static bool IsKin(Word word, Word longer) => longer.Text.StartsWith(word.Text, StringComparison.Ordinal)
        && longer.Text[word.Text.Length..] is "s" or "r" or "y" or "d" or "er" or "es" or "ed" or "ing";

    bool IsRested(Word word, LevelPlan plan) => !lastSeen.TryGetValue(word, out int level) || plan.Level - level > Rest;

    double Charm(LevelPlan plan, Word lead)
    {
        bool isFavouriteDue = levels.Count > 0 && !levels[^1].Wheel.Lead.IsFavourite;
        // The first level teaches by itself: nearly every swipe on its wheel is a word.
        double ease = plan.Level == 1 ? 10 * WheelOf(lead).All.Count : 0;
        return ease + (lead.IsFavourite ? isFavouriteDue ? 9 : 4 : 0) - (plan.Mood == Mood.Kind ? 10 : 5) * lead.Rarity - 6 * timesSeen.GetValueOrDefault(lead);
    }

    double Worth(LevelPlan plan, Word word)
        => 2.0 * (word.Text.Length - 3)
            + (word.IsFavourite ? 4 : 0)
            - (plan.Mood == Mood.Kind ? 10 : plan.Mood == Mood.Hard ? 3 : 6) * word.Rarity
            - 2 * timesSeen.GetValueOrDefault(word);
}
