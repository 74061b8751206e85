/// <summary>The kinds of products, as the column "type" of the catalogue numbers them.</summary>
public enum ProductType
{
    /// <summary>Never offered.</summary>
    DISCARD = -1,
    /// <summary>The ice gift.</summary>
    LIMITEDTIME = 1,
    /// <summary>Coins or diamonds.</summary>
    GOLD = 2,
    GIFTPACK = 3,
    REMOVEAD = 4,
    PIGGYBANK = 5,
    FURNITURE = 6,
    EVERYDAY = 7,
    HALLOWEEN_GIFT = 9,
    CHRISTMAS = 11,
    WHEEL_PRODUCT = 12,
    PUZZLE_PASS = 14,
    PREFERENTIAL_GIFT_GOLD = 15,
    PREFERENTIAL_GIFT_GEM = 16,
    MONTH_CARD = 17,
    LIMITED_REMOVEAD = 18,
    RICHMAC_GOLDROAD = 19,
    RICHMAC_GOLDDICE = 20,
    STAR_GIFT = 22,
    COSPLAYCHOSE_GIFT = 23,
}
