namespace LevelMaker;

/// <summary>A level that is ready to be written down.</summary>
/// <param name="Ring">The wheel's letters, clockwise from the top.</param>
sealed record Level(LevelPlan Plan, Wheel Wheel, Board Board, string Ring)
{
    public IEnumerable<Word> Bonus => Wheel.All.Where(word => Board.Words.All(placed => placed.Word != word));
}
