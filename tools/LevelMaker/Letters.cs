using System.Runtime.Intrinsics;

namespace LevelMaker;

/// <summary>How many there are of each letter, in whatever order.</summary>
readonly record struct Letters
{
    readonly Vector256<byte> counts;

    public Letters(string text)
    {
        Span<byte> each = stackalloc byte[32];
        foreach (char letter in text)
            each[letter - 'a']++;
        counts = Vector256.Create<byte>(each);
    }

    /// <summary>Whether a word can be swiped on a wheel with these letters.</summary>
    public bool Spell(Letters word) => Vector256.LessThanOrEqualAll(word.counts, counts);

    public int Shared(Letters other) => Vector256.Sum(Vector256.Min(counts, other.counts));
}
