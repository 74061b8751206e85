namespace LevelMaker;

/// <summary>One board of a level, with its wheel.</summary>
/// <param name="Ring">The wheel's letters, clockwise from the top.</param>
sealed record Stage(int Number, Wheel Wheel, Board Board, string Ring)
{
    public IEnumerable<Word> Bonus => Wheel.All.Where(word => !RealWords.IsNoBonus(word.Text) && Board.Words.All(placed => placed.Word != word));
}
