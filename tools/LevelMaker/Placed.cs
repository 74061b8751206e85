namespace LevelMaker;

/// <summary>A word on the board, from its first letter on.</summary>
readonly record struct Placed(Word Word, int Column, int Row, bool IsDown)
{
    public int Length => Word.Text.Length;
    public int ColumnOf(int letter) => IsDown ? Column : Column + letter;
    public int RowOf(int letter) => IsDown ? Row + letter : Row;
    public Cell CellOf(int letter) => new(ColumnOf(letter), RowOf(letter));
    public IEnumerable<Cell> Cells => Enumerable.Range(0, Length).Select(CellOf);
}
