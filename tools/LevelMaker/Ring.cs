namespace LevelMaker;

/// <summary>Sets the letters on the wheel so that they invite and give nothing away.</summary>
static class Ring
{
    /// <returns>Null when every order reads as something offensive.</returns>
    public static string Of(Word lead, Board board, Chance chance)
    {
        var letters = lead.Text.ToCharArray();
        string best = null;
        double bestScore = double.MinValue;
        for (int i = 0; i < 200; i++)
        {
            chance.Shuffle(letters.AsSpan());
            var ring = new string(letters);
            double score = Score(ring, board) + chance.Next();
            if (score > bestScore && Offence(ring) is null)
                (best, bestScore) = (ring, score);
        }
        return best;
    }

    /// <summary>What can be read along a ring, from any letter and in either direction, and should not; null when there is nothing.</summary>
    public static string Offence(string ring)
    {
        foreach (string round in new[] { ring + ring, new([.. (ring + ring).Reverse()]) })
            for (int start = 0; start < ring.Length; start++)
                for (int length = RealWords.Shortest; length <= ring.Length; length++)
                    if (RealWords.IsOffensiveOnWheels(round.Substring(start, length)))
                        return round.Substring(start, length);
        return null;
    }

    /// <summary>Vowels spread out, equal letters apart, no word of the board to be read along the ring in either direction.</summary>
    static double Score(string ring, Board board)
    {
        double score = 0;
        for (int i = 0; i < ring.Length; i++)
        {
            char letter = ring[i], next = ring[(i + 1) % ring.Length];
            score -= letter == next ? 5 : IsVowel(letter) == IsVowel(next) ? 1 : 0;
        }
        if (ring.Length == 3)
            return score;
        string round = ring + ring, back = new([.. round.Reverse()]);
        foreach (var placed in board.Words)
            if (placed.Length > 3 && (round.Contains(placed.Word.Text) || back.Contains(placed.Word.Text)))
                score -= 10;
        return score;
    }

    static bool IsVowel(char letter) => "aeiou".Contains(letter);
}
