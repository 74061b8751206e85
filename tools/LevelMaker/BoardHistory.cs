namespace LevelMaker;

/// <summary>Which words stood on which boards of a line.</summary>
sealed class BoardHistory
{
    readonly Dictionary<string, List<int>> stagesOf = [];

    public void Add(int stage, IEnumerable<string> words)
    {
        foreach (string word in words)
            if (!stagesOf.TryAdd(word, [stage]))
                stagesOf[word].Add(stage);
    }

    public int Times(string word) => stagesOf.GetValueOrDefault(word)?.Count ?? 0;

    /// <summary>An earlier stage that had half of these words or more; null when there is none.</summary>
    public int? HalfFrom(IReadOnlyList<string> words) => words.SelectMany(word => stagesOf.GetValueOrDefault(word, [])).CountBy(stage => stage)
        .Where(shared => 2 * shared.Value >= words.Count).Select(shared => (int?)shared.Key).FirstOrDefault();
}
