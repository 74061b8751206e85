namespace LevelMaker;

/// <summary>What a level keeps away from, besides the levels before it in its own line.</summary>
sealed class Surroundings
{
    /// <summary>Levels around it in another line: whoever changes lines between them should not find a word with all letters of the wheel twice.</summary>
    public const int Near = 10;
    const int NextWheels = 3;

    readonly HashSet<string> words = [];
    readonly HashSet<Letters> wheels = [];
    readonly List<Stage> later = [];

    /// <param name="beside">The line that the player may come from or go to; null when there is none.</param>
    public Surroundings(int level, IReadOnlyList<Level> beside)
    {
        foreach (var stage in (beside ?? []).Where(other => Math.Abs(other.Plan.Level - level) <= Near).SelectMany(other => other.Stages))
        {
            wheels.UnionWith(stage.Board.Words.Select(placed => placed.Word.Letters));
            words.UnionWith(stage.Board.Words.Where(placed => placed.Length == stage.Ring.Length).Select(placed => placed.Word.Text));
        }
    }

    /// <summary>The levels after it are made already, and shall stay.</summary>
    public Surroundings(int level, IReadOnlyList<Level> beside, IEnumerable<Level> after, IEnumerable<Word> foreign) : this(level, beside)
    {
        words.UnionWith(foreign.Select(word => word.Text));
        foreach (var (plan, stages) in after)
            foreach (var stage in stages)
            {
                later.Add(stage);
                wheels.Add(stage.Wheel.Lead.Letters);
                words.UnionWith(stage.Board.Words.Select(placed => placed.Word).Where(word => plan.Level - level <= Maker.Rest || word.Size > RealWords.Common)
                    .Select(word => word.Text));
            }
    }

    public bool Allow(Word word) => !words.Contains(word.Text);

    public bool AllowWheel(Word lead) => Allow(lead) && !wheels.Contains(lead.Letters)
        && !later.Take(NextWheels).Any(stage => stage.Wheel.Lead.Letters.Shared(lead.Letters) >= lead.Text.Length - 1);

    /// <summary>No later board has half its words from this one.</summary>
    public bool Allow(Board board)
        => !later.Exists(stage => 2 * stage.Board.Words.Count(placed => board.Words.Any(own => own.Word == placed.Word)) >= stage.Board.Words.Count);
}
