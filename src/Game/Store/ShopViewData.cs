/// <summary>
/// Carries the reason for opening the store, Initiative_Enter unless the caller sets another.
/// </summary>
[StandIn]
public sealed class ShopViewData
{
    public EnterShopViewWay enterWay = EnterShopViewWay.Initiative_Enter;
}
