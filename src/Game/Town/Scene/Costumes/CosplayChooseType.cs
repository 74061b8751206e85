/// <summary>The event for which the town is dressed up.</summary>
public enum CosplayChooseType
{
    None, Normal, Ranking, IsExchange, Prosperity, Furniture, PuzzlePass, HalloweenGift, Halloween, Christmas, MoneyForSkin, Easter, NewYear,
}
