namespace LevelMaker;

/// <summary>What a level is to be like, before it has any words.</summary>
/// <param name="Letters">On each wheel.</param>
/// <param name="Words">On each board.</param>
/// <param name="Rarest">The rarity that its words may have.</param>
sealed record LevelPlan(int Level, Mood Mood, int Letters, int Words, double Rarest)
{
    public Twist Twist { get; init; }
    public int Boards { get; init; } = 1;
    /// <summary>The combo opens a box.</summary>
    public bool HasBox { get; init; }
    /// <summary>Its longest word is one of the favourites.</summary>
    public bool IsThemed { get; init; }
    /// <summary>The items that a collecting level hides.</summary>
    public IReadOnlyList<int> Items { get; init; } = [];
    /// <summary>A rare thing on a letter: the item and how many, or which recipe.</summary>
    public (int Item, int Count)? Find { get; init; }
    /// <summary>The win pays so many diamonds in place of coins.</summary>
    public int Diamonds { get; init; }
    /// <summary>A board made by hand: its wheel, a space, and its words as the level files have them.</summary>
    public string Given { get; init; }

    public bool Has(Twist twist) => (Twist & twist) != 0;
}
