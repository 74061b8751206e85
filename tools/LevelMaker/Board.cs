using System.Text;

namespace LevelMaker;

/// <summary>A finished board, its upper left corner at 0, 0.</summary>
sealed class Board
{
    readonly char[,] cells;

    public IReadOnlyList<Placed> Words { get; }
    public int Width { get; }
    public int Height { get; }
    /// <summary>Cells that belong to two words.</summary>
    public int Crossings { get; }
    /// <summary>The word that shows only after some others, if there is one.</summary>
    public Word Hidden { get; }

    public Board(IEnumerable<Placed> words, Word hidden = null)
    {
        Hidden = hidden;
        int left = words.Min(word => word.Column), top = words.Min(word => word.Row);
        Words = [.. words.Select(word => word with { Column = word.Column - left, Row = word.Row - top }).OrderBy(word => word.Row).ThenBy(word => word.Column)
            .ThenBy(word => word.IsDown)];
        Width = Words.Max(word => word.ColumnOf(word.Length - 1)) + 1;
        Height = Words.Max(word => word.RowOf(word.Length - 1)) + 1;
        cells = new char[Width, Height];
        foreach (var word in Words)
            for (int i = 0; i < word.Length; i++)
            {
                ref char cell = ref cells[word.ColumnOf(i), word.RowOf(i)];
                Crossings += cell == 0 ? 0 : 1;
                cell = word.Word.Text[i];
            }
    }

    public bool IsFilled(int column, int row) => cells[column, row] != 0;

    public int WordsAt(int column, int row)
        => Words.Count(word => word.IsDown ? word.Column == column && row >= word.Row && row < word.Row + word.Length
            : word.Row == row && column >= word.Column && column < word.Column + word.Length);

    /// <summary>How well made the board looks: close-knit, as wide as high, with weight and shape on both sides.</summary>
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
            - 5 * Math.Max(0, Math.Abs(Width - Height) - 1)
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
