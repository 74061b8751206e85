/*
 * Checks one language's boards row by row, remembering the words and boards that went before.
 * Check needs the rows in the order of their levels, since each is compared with earlier ones; End
 * comes after the last, when the totals are complete.
 */
namespace LevelMaker.Checker;

/// <summary>The words of a line's boards are fresh, known and fit for everyone, and so is what its wheels read as.</summary>
sealed class WordCheck(string language)
{
    readonly Dictionary<string, int> lastSeen = [];
    readonly BoardHistory history = new();
    readonly List<string> uncommon = [];
    int count;

    public bool IsEnglish => language is "en" or "us";

    public void Check(GameCsvData row, Action<string, string> fault)
    {
        foreach (string word in row.RightWordsList)
        {
            // With a Rest of 30, a word of level 10 is a fault up to level 40 and welcome from 41.
            if (lastSeen.TryGetValue(word, out int level) && row.level_id - level <= Maker.Rest)
                fault(nameof(row.wordPool), $"'{word}' was on the board of level {level} already");
            lastSeen[word] = row.level_id;
        }
        // Asked before the board is added, or it would be compared with itself.
        if (history.HalfFrom(row.RightWordsList) is { } stage)
            fault(nameof(row.wordPool), $"half of its words stood on the board of stage {stage}");
        history.Add(row.stage, row.RightWordsList);
        if (!IsEnglish)
            return;
        if (Ring.Offence(row.word) is { } offence)
            fault(nameof(row.word), $"'{offence}' can be read along the wheel");
        foreach (string word in row.extraPools.Where(RealWords.IsNoBonus))
            fault(nameof(row.extraPool), $"'{word}' is no bonus word");
        foreach (string word in row.RightWordsList.Where(RealWords.All.Contains))
        {
            // A word without a size in this language counts as the rarest, so it fails the test
            // below.
            int size = RealWords.Sizes(language).GetValueOrDefault(word, int.MaxValue);
            if (size > RealWords.Known || RealWords.IsOffBoards(word) || RealWords.IsForeign(word, language))
                fault(nameof(row.wordPool), $"'{word}' can only be a bonus word");
            if (size > RealWords.Common)
                uncommon.Add(word);
            count++;
        }
    }

    /// <summary>
    /// The division drops the remainder: up to 1099 counted words allow ten uncommon ones, 2500
    /// allow 25.
    /// </summary>
    public IEnumerable<string> End()
    {
        // A short line may have a few all the same.
        if (uncommon.Count > Math.Max(count, 1000) / 100)
            yield return $"more than one in a hundred words of the boards are uncommon: {string.Join(' ', uncommon)}";
    }
}
