/*
 * Lays crosswords by chance and keeps the one with the highest sum of beauty and word worth. For
 * each try Build calls Lay, which clears the grid, puts the first word in the middle and adds one
 * word at a time: Fit tells whether a place is allowed, Growth what it costs in space, and Put
 * writes the winner. The grid, the placed words and the bounds are fields shared by all of these,
 * so one builder can serve only one Build at a time.
 */
namespace LevelMaker;

/// <summary>Lays words across one another, many times over, and keeps the best board.</summary>
sealed class BoardBuilder(Chance chance)
{
    /// <summary>
    /// Gives 24 cells each way, room for a board of the widest size to grow to either side of a
    /// first word in the middle.
    /// </summary>
    const int Side = 2 * Board.Widest + 4;
    const byte Across = 1, Down = 2;

    /// <summary>
    /// Stored row by row, at row * Side + column; 0 is an empty cell.
    /// </summary>
    readonly char[] cells = new char[Side * Side];
    /// <summary>
    /// The directions of the words through each cell, as bits: a crossing holds 1 | 2 = 3.
    /// </summary>
    readonly byte[] ways = new byte[Side * Side];
    readonly List<Placed> placed = [];
    /// <summary>
    /// The outermost filled columns and rows of the grid, themselves included.
    /// </summary>
    int left, right, top, bottom;

    /// <param name="words">The first one is always used.</param>
    /// <param name="worth">How welcome each word is on this board.</param>
    /// <param name="hidesOne">The last word stands apart, so that it can stay hidden and nothing is missing.</param>
    /// <param name="finish">Has the last word on a promising board: gives it back, perhaps changed, or null.</param>
    public (Board Board, double Score) Build(IReadOnlyList<Word> words, IReadOnlyList<double> worth, int count, bool hidesOne, int tries,
        Func<Board, Board> finish)
    {
        (Board Board, double Score) best = (null, double.MinValue);
        for (int i = 0; i < tries; i++)
        {
            double value = Lay(words, worth, count, hidesOne);
            // A try that got stuck is known by its missing words, not by the 0 that Lay returns.
            if (placed.Count < count || right - left + 1 < Board.Narrowest || bottom - top + 1 < RealWords.Shortest)
                continue;
            // The board makes its own list of shifted words, so the next try can clear placed
            // without harming it.
            var board = new Board(placed, hidesOne ? placed[^1].Word : null);
            // The finish step is called only for a board that already beats the best, and its
            // result is weighed again because it may look different.
            if (board.Beauty() + value > best.Score && finish(board) is { } finished && finished.Beauty() + value > best.Score)
                best = (finished, finished.Beauty() + value);
        }
        // The board is null if no try succeeded.
        return best;
    }

    double Lay(IReadOnlyList<Word> words, IReadOnlyList<double> worth, int count, bool hidesOne)
    {
        Array.Clear(cells);
        Array.Clear(ways);
        placed.Clear();
        (left, right, top, bottom) = (Side, -1, Side, -1);
        bool isDown = chance.Next(4) == 0;
        int start = (Side - words[0].Text.Length) / 2;
        Put(new(words[0], isDown ? Side / 2 : start, isDown ? start : Side / 2, isDown));
        Span<bool> used = stackalloc bool[words.Count];
        used[0] = true;
        double value = worth[0];
        // Drawn once per try, so some tries keep close to the best score while others stray
        // further from it.
        double noise = 3 + 9 * chance.Next();
        while (placed.Count < count)
        {
            // Only the last word is laid apart, once all the others are joined.
            bool apart = hidesOne && placed.Count == count - 1;
            double best = double.MinValue;
            Placed next = default;
            int which = -1;
            for (int w = 1; w < words.Count; w++)
            {
                if (used[w])
                    continue;
                if (apart)
                    Apart(w);
                else
                    Crossing(w);
            }
            if (which < 0)
                return 0;
            used[which] = true;
            value += worth[which];
            Put(next);

            void Crossing(int w)
            {
                string text = words[w].Text;
                for (int row = top; row <= bottom; row++)
                    for (int column = left; column <= right; column++)
                    {
                        char cell = cells[row * Side + column];
                        if (cell == 0)
                            continue;
                        // A cell with only an across word is crossed downwards. A cell that is
                        // already a crossing gives across, which Fit then refuses because that bit
                        // is set.
                        bool down = ways[row * Side + column] == Across;
                        // Each occurrence of the letter gives a place: "level" across an "l" in
                        // column 12 may start in column 12 or in column 8.
                        for (int i = text.IndexOf(cell); i >= 0; i = text.IndexOf(cell, i + 1))
                            Try(w, new(words[w], down ? column : column - i, down ? row - i : row, down));
                    }
            }

            void Apart(int w)
            {
                // Starting cells reach two beyond the bounds, which leaves an empty line between
                // the word and the rest.
                for (int row = top - 2; row <= bottom + 2; row++)
                    for (int column = left - 2; column <= right + 2; column++)
                    {
                        Try(w, new(words[w], column, row, true));
                        Try(w, new(words[w], column, row, false));
                    }
            }

            void Try(int w, Placed at)
            {
                int crossings = Fit(at);
                // At least one crossing keeps the board in one piece, while a word apart must have
                // none. Fit's -1 fails both tests.
                if (apart ? crossings != 0 : crossings < 1)
                    return;
                double score = worth[w] + 12 * crossings - 1.2 * Growth(at) + noise * chance.Next();
                if (score > best)
                    (best, next, which) = (score, at, w);
            }
        }
        return value;
    }

    /// <summary>How many words it would cross there; less than none when it may not lie there.</summary>
    int Fit(Placed word)
    {
        int length = word.Length;
        int lastColumn = word.ColumnOf(length - 1), lastRow = word.RowOf(length - 1);
        // Keeping off the outermost cells lets the neighbour checks below stay inside the array
        // and not slip into the next row. A difference of 10 columns would already be a board 11
        // wide, hence >=.
        if (word.Column < 1 || word.Row < 1 || lastColumn >= Side - 1 || lastRow >= Side - 1
            || Math.Max(right, lastColumn) - Math.Min(left, word.Column) >= Board.Widest
            || Math.Max(bottom, lastRow) - Math.Min(top, word.Row) >= Board.Highest)
            return -1;
        // Index distances to the next letter and to the neighbour beside it: 1 and 24 for a word
        // across, the reverse for one down.
        int step = word.IsDown ? Side : 1, aside = word.IsDown ? 1 : Side;
        int at = word.Row * Side + word.Column;
        // A letter directly before or after would make the word read longer.
        if (cells[at - step] != 0 || cells[at + length * step] != 0)
            return -1;
        byte way = word.IsDown ? Down : Across;
        int crossings = 0;
        for (int i = 0; i < length; i++, at += step)
        {
            if (cells[at] == 0)
            {
                // Words side by side would read as nonsense the other way.
                if (cells[at - aside] != 0 || cells[at + aside] != 0)
                    return -1;
                continue;
            }
            // The letters must agree, and a second word in the same direction may not lie over the
            // first.
            if (cells[at] != word.Word.Text[i] || (ways[at] & way) != 0)
                return -1;
            crossings++;
        }
        return crossings;
    }

    /// <summary>
    /// Adds the new columns and rows to twice the growth in span. From 6 × 4 to 6 × 6 the span goes
    /// from 6 to 7.5, which gives 2 + 3 = 5; a word inside the bounds costs 0.
    /// </summary>
    double Growth(Placed word)
    {
        int width = Math.Max(right, word.ColumnOf(word.Length - 1)) - Math.Min(left, word.Column) + 1;
        int height = Math.Max(bottom, word.RowOf(word.Length - 1)) - Math.Min(top, word.Row) + 1;
        return width - (right - left + 1) + height - (bottom - top + 1) + 2 * (Board.Span(width, height) - Board.Span(right - left + 1, bottom - top + 1));
    }

    /// <summary>
    /// Checks nothing itself: the place must have passed Fit, or be the first on an empty grid.
    /// </summary>
    void Put(Placed word)
    {
        for (int i = 0; i < word.Length; i++)
        {
            int at = word.RowOf(i) * Side + word.ColumnOf(i);
            cells[at] = word.Word.Text[i];
            ways[at] |= word.IsDown ? Down : Across;
        }
        left = Math.Min(left, word.Column);
        top = Math.Min(top, word.Row);
        right = Math.Max(right, word.ColumnOf(word.Length - 1));
        bottom = Math.Max(bottom, word.RowOf(word.Length - 1));
        placed.Add(word);
    }
}
