namespace LevelMaker.Checker;

/// <summary>A line's wheels grow without a jump and up to its end, and no kind of rule is forgotten once it has arrived.</summary>
sealed class CurveCheck
{
    const int Recent = 12, Stretch = 100, LongestAbsence = 60;

    /// <summary>The first wheel of each level.</summary>
    readonly List<int> wheels = [];
    readonly Dictionary<int, int> lastUsed = [];

    public void Check(GameCsvData row, List<GamePlayCsvData> rules, Action<string, string> fault)
    {
        if (wheels.Count > 0 && row.word.Length > wheels.TakeLast(Recent).Max() + 1)
            fault(nameof(row.word), $"a jump to {row.word.Length} letters");
        if (row.level_id > wheels.Count)
            wheels.Add(row.word.Length);
        foreach (var rule in rules)
            lastUsed[rule.gameplay_type] = wheels.Count;
        foreach (var (type, level) in lastUsed.Where(used => wheels.Count - used.Value > LongestAbsence).ToList())
        {
            fault(nameof(row.gameplay_id), $"no rule of type {type} since level {level}");
            lastUsed.Remove(type);
        }
    }

    public IEnumerable<string> End()
    {
        var means = wheels.Chunk(Stretch).Where(stretch => stretch.Length == Stretch).Select(stretch => stretch.Average()).ToList();
        for (int i = 1; i < means.Count; i++)
            if (means[i] <= means[i - 1])
                yield return $"the wheels from level {i * Stretch + 1} on are no longer than those before";
    }
}
