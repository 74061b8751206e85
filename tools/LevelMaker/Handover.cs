namespace LevelMaker;

/// <summary>Letters that travel from a word of one board into a word of the next.</summary>
sealed record Handover(Word Giver, Word Taker, IReadOnlyList<(char Letter, int From, int To)> Letters)
{
    /// <summary>The longest word of the next board gets a start. Null when the boards have too little in common.</summary>
    public static Handover Between(Board board, Board next)
    {
        var taker = Longest(next);
        var own = next.OwnLetters(taker);
        // A word either takes or gives.
        return board.Words.Where(giver => giver != Longest(board))
            .Select(giver => new Handover(giver.Word, taker.Word, [.. own.Select(to => (Letter: taker.Word.Text[to], To: to)).DistinctBy(pit => pit.Letter)
                .Select(pit => (pit.Letter, From: giver.Word.Text.IndexOf(pit.Letter), pit.To)).Where(letter => letter.From >= 0).Take(2)]))
            .FirstOrDefault(handover => handover.Letters.Count == 2);
    }

    static Placed Longest(Board board) => board.Words.MaxBy(word => word.Length);
}
