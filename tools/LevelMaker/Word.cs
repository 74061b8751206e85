namespace LevelMaker;

/// <summary>A word of the language, as an editor of puzzles sees it.</summary>
/// <param name="Count">How often people say it, in fifty million words of films and series.</param>
/// <param name="Size">Of the smallest word list that has it.</param>
/// <param name="OnBoards">Whether it may stand on a board; otherwise finding it is a bonus.</param>
/// <param name="IsFavourite">Belongs to the restaurant and its town.</param>
sealed record Word(string Text, int Count, int Size, bool OnBoards, bool IsFavourite)
{
    public Letters Letters { get; } = new(Text);

    /// <summary>0 for words of every day, about 1 for those that one knows but seldom says.</summary>
    public double Rarity { get; } = IsFavourite && Count < 2000 ? 0.35 : Math.Clamp((Math.Log10(20000) - Math.Log10(Math.Max(Count, 1))) / 2.3, 0, 1.5);

    public override int GetHashCode() => Text.GetHashCode();
}
