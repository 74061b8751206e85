namespace LevelMaker;

/// <summary>A word some of whose letters wait elsewhere until the key word is found.</summary>
/// <param name="Ways">By letter of the word: its way from where it belongs to where it waits, counted from the word's first cell.</param>
/// <param name="Pivot">The letter that the others swing around; null when they walk.</param>
/// <param name="IsClockwise">Which way they swing home.</param>
sealed record Locked(Word Word, Word Key, IReadOnlyList<(int Letter, Cell[] Way)> Ways, int? Pivot = null, bool IsClockwise = false)
{
    public IEnumerable<Cell> Waiting(Placed home) => Ways.Select(letter => home.CellOf(0) + letter.Way[^1]);
}
