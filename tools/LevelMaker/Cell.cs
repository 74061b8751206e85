namespace LevelMaker;

/// <summary>A place on a board, or a step from one to another. Rows count downwards.</summary>
readonly record struct Cell(int Column, int Row)
{
    public static IReadOnlyList<Cell> Steps { get; } = [new(1, 0), new(0, 1), new(-1, 0), new(0, -1)];

    public static Cell operator +(Cell a, Cell b) => new(a.Column + b.Column, a.Row + b.Row);
    public static Cell operator -(Cell a, Cell b) => new(a.Column - b.Column, a.Row - b.Row);
    public static Cell operator *(Cell a, int times) => new(a.Column * times, a.Row * times);
}
