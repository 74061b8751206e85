namespace LevelMaker;

/// <summary>The letters of one long word, and all that they spell.</summary>
sealed class Wheel
{
    public Word Lead { get; }
    /// <summary>Words that may stand on the board, the lead among them.</summary>
    public IReadOnlyList<Word> Known { get; }
    public IReadOnlyList<Word> All { get; }

    public Wheel(Word lead, IReadOnlyList<Word> words)
    {
        Lead = lead;
        All = [.. words.Where(word => lead.Letters.Spell(word.Letters))];
        Known = [.. All.Where(word => word.OnBoards)];
    }
}
