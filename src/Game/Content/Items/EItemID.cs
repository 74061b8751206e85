/// <summary>Items that code knows by name. Others exist only as rows of the item table.</summary>
public enum EItemID
{
    None = 0,
    Coin = 1001,
    /// <summary>Pay for the town.</summary>
    Star = 1002,
    Sun = 1003,
    /// <summary>Diamonds.</summary>
    Money = 1004,
    /// <summary>Open the star box.</summary>
    ComboStar = 1006,
    /// <summary>Unlock colour themes.</summary>
    ThemeChip = 1007,
    ComboExtraWord = 1008,
    ProsperousNums = 1011,
    Energy = 1012,
    Puzzle_1 = 1013,
    EasterEgg = 1014,
    Puzzle_2 = 1015,
    TakeawayPizza = 1016,
    ChallengeTicket = 1017,
    GoldDice = 1019,
    RichManDice = 1021,
    AD_Star = 1050,
    Combo = 2000,
    Lightning = 2001,
    Hint = 2002,
    Finger = 2003,
    CookBook = 3000,
    ChallengeDishes = 4011,
}
