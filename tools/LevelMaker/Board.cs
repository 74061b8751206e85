using System.Text;

namespace LevelMaker;

/// <summary>A finished board, its upper left corner at 0, 0.</summary>
sealed class Board
{
    public const int Narrowest = 4, Widest = 10, Highest = 8;
    /// <summary>The board's space on the screen is so much wider than high.</summary>
    const double Shape = 1.25;
    /// <summary>Marks the cells where locked letters wait.</summary>
    const char Waits = '*';

    readonly char[,] cells;

    public IReadOnlyList<Placed> Words { get; }
    public int Width { get; }
    public int Height { get; }
    /// <summary>Cells that belong to two words.</summary>
    public int Crossings { get; }
    /// <summary>The word that shows only after some others, if there is one.</summary>
    public Word Hidden { get; }
    public IReadOnlyList<Locked> Locks { get; }

    public Board(IReadOnlyList<Placed> words, Word hidden = null, IReadOnlyList<Locked> locks = null)
    {
        (Hidden, Locks) = (hidden, locks ?? []);
        var waiting = Locks.SelectMany(locked => locked.Waiting(words.First(word => word.Word == locked.Word))).ToList();
        List<Cell> ends = [.. waiting, .. words.Select(word => word.CellOf(0)), .. words.Select(word => word.CellOf(word.Length - 1))];
        int left = ends.Min(cell => cell.Column), top = ends.Min(cell => cell.Row);
        Words = [.. words.Select(word => word with { Column = word.Column - left, Row = word.Row - top }).OrderBy(word => word.Row).ThenBy(word => word.Column)
            .ThenBy(word => word.IsDown)];
        Width = ends.Max(cell => cell.Column) - left + 1;
        Height = ends.Max(cell => cell.Row) - top + 1;
        cells = new char[Width, Height];
        foreach (var word in Words)
            for (int i = 0; i < word.Length; i++)
            {
                ref char cell = ref cells[word.ColumnOf(i), word.RowOf(i)];
                Crossings += cell == 0 ? 0 : 1;
                cell = word.Word.Text[i];
            }
        foreach (var cell in waiting)
            cells[cell.Column - left, cell.Row - top] = Waits;
    }

    /// <summary>How many columns the screen shows when a board fills its space: the fewer, the larger the cells.</summary>
    public static double Span(int width, int height) => Math.Max(width, Shape * height);

    public bool IsTaken(Cell cell) => cell.Column >= 0 && cell.Row >= 0 && cell.Column < Width && cell.Row < Height && IsFilled(cell.Column, cell.Row);

    /// <summary>The letters of a word that no other word gives away.</summary>
    public List<int> OwnLetters(Placed word)
        => [.. Enumerable.Range(0, word.Length).Where(i => !Words.Any(other => other != word && other.Cells.Contains(word.CellOf(i))))];

    bool IsFilled(int column, int row) => cells[column, row] != 0;

    /// <summary>How well made the board looks: close-knit, of the shape of its space, with weight and shape on both sides.</summary>
    public double Beauty()
    {
        int filled = 0, mirrored = 0, turned = 0;
        double x = 0, y = 0;
        for (int row = 0; row < Height; row++)
            for (int column = 0; column < Width; column++)
            {
                if (!IsFilled(column, row))
                    continue;
                filled++;
                x += column - (Width - 1) / 2.0;
                y += row - (Height - 1) / 2.0;
                turned += IsFilled(Width - 1 - column, Height - 1 - row) ? 1 : 0;
                mirrored += IsFilled(Width - 1 - column, row) ? 1 : 0;
            }
        int loops = Crossings - (Words.Count - 1);
        int down = Words.Count(word => word.IsDown);
        return 14 * Math.Min(loops, 4)
            + 50.0 * filled / (Width * Height)
            + 24.0 * Math.Max(turned, mirrored) / filled
            - 12 * (Math.Abs(x) / Width + Math.Abs(y) / Height) / filled * 4
            - 6 * Math.Max(0, Math.Abs(Width - Shape * Height) - 0.5)
            - 3 * Span(Width, Height)
            - 3 * Math.Max(0, Math.Abs(2 * down - Words.Count) - 1);
    }

    public override string ToString()
    {
        var text = new StringBuilder();
        for (int row = 0; row < Height; row++)
        {
            for (int column = 0; column < Width; column++)
                text.Append(IsFilled(column, row) ? char.ToUpperInvariant(cells[column, row]) : '·').Append(' ');
            text.AppendLine();
        }
        return text.ToString();
    }
}
