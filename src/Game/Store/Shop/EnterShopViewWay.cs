/// <summary>
/// Tells why the store opens; the numbers, 1 to 3, go into the entry report as "way".
/// </summary>
public enum EnterShopViewWay { Initiative_Enter = 1, MoneyNotEnough, CoinNotEnough }
