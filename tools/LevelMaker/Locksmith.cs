namespace LevelMaker;

/// <summary>Puts the letters of a word out of place, where they stand clear of the other words and the board stays as small as it can.</summary>
static class Locksmith
{
    /// <returns>Null when the board has no room for what the plan asks.</returns>
    public static Board Lock(Board board, LevelPlan plan)
    {
        if (plan.Has(Twist.Turning))
            board = Best(board, Swings);
        if (plan.Has(Twist.Moving))
            board = Best(board, Walks);
        return plan.Has(Twist.MovingTwice) ? Best(board, Walks) : board;
    }

    static Board Best(Board board, Func<Board, Placed, Word, IEnumerable<Locked>> ways)
    {
        if (board is null)
            return null;
        var free = board.Words.Where(word => board.Locks.All(other => other.Word != word.Word && other.Key != word.Word)).ToList();
        return free.SelectMany(word => KeyFor(word, free) is { } key ? ways(board, word, key).Where(way => IsClear(board, word, way)) : [])
            .Select(way => new Board(board.Words, board.Hidden, [.. board.Locks, way]))
            .Where(locked => locked.Width <= Board.Widest && locked.Height <= Board.Highest)
            .MaxBy(locked => locked.Beauty() + 2 * locked.Locks[^1].Ways.Count);
    }

    /// <summary>A word that is soon found, if possible one that lies elsewhere.</summary>
    static Word KeyFor(Placed word, List<Placed> free) => free.Where(other => other != word)
        .OrderBy(other => other.Word.Rarity + 0.2 * Math.Abs(other.Length - 4) + (other.Cells.Intersect(word.Cells).Any() ? 1 : 0))
        .Select(other => other.Word).FirstOrDefault();

    /// <summary>The letters that cross nothing, if they stand together, take the same step or two.</summary>
    static IEnumerable<Locked> Walks(Board board, Placed word, Word key)
    {
        var own = board.OwnLetters(word);
        if (own.Count < 2 || own[^1] - own[0] >= own.Count)
            yield break;
        foreach (var step in Cell.Steps)
            for (int far = 1; far <= 2; far++)
                yield return new(word.Word, key,
                    [.. own.Select(i => (i, Enumerable.Range(0, far + 1).Select(n => word.CellOf(i) - word.CellOf(0) + step * n).ToArray()))]);
    }

    /// <summary>A word that hangs on the board by one end swings around that by a quarter turn.</summary>
    static IEnumerable<Locked> Swings(Board board, Placed word, Word key)
    {
        var own = board.OwnLetters(word);
        int pivot = own.Contains(0) ? word.Length - 1 : 0;
        if (own.Count != word.Length - 1 || own.Contains(pivot))
            yield break;
        foreach (bool isClockwise in new[] { true, false })
            yield return new(word.Word, key, [.. own.Select(i => (i, Way(i, isClockwise)))], pivot, isClockwise);

        Cell[] Way(int letter, bool isClockwise)
        {
            var arm = word.CellOf(letter) - word.CellOf(pivot);
            var turned = new Cell(arm.Row, -arm.Column) * (isClockwise ? 1 : -1);
            return [word.CellOf(letter) - word.CellOf(0), word.CellOf(pivot) - word.CellOf(0) + turned];
        }
    }

    /// <summary>No letter passes over another word's, and none waits beside one, where it would seem to belong to that.</summary>
    static bool IsClear(Board board, Placed word, Locked locked)
    {
        var homes = locked.Ways.Select(letter => word.CellOf(letter.Letter)).ToList();
        return locked.Ways.All(letter => letter.Way.Select(cell => cell + word.CellOf(0)).All(cell => !board.IsTaken(cell) || homes.Contains(cell)))
            && locked.Waiting(word).All(cell => !board.IsTaken(cell)
                && Cell.Steps.All(step => !board.IsTaken(cell + step) || word.Cells.Contains(cell + step)));
    }
}
