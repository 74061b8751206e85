/// <summary>A page of the banner for players who see the second layout of the cards.</summary>
public sealed class MonthCardShopItem2Logic : MonthCardShopItemLogic;
