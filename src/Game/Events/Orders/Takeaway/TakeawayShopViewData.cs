public sealed class TakeawayShopViewData
{
    /// <summary>Called when the pack has been bought.</summary>
    public Action callBack;
}
