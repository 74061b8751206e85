using QTK;

/// <summary>Why the store opens, and what becomes of the screen that opened it.</summary>
public sealed class ShopViewData
{
    public EnterShopViewWay enterWay = EnterShopViewWay.Initiative_Enter;
    /// <summary>Usually hidden meanwhile. It is shown again after a purchase, and closed without one.</summary>
    public BaseViewLogic fromViewLogic;
    /// <summary>In place of closing <see cref="fromViewLogic"/>.</summary>
    public Action closeFormViewCallback;
    /// <summary>Likewise, with 1 when something else opens next.</summary>
    public Action<int> closeViewParamsCallback;
}
