/*
 * Passes the store's requests to the phone's billing bridge and turns its answers into game
 * events. Purchase only starts an order; the outcome comes in through PurchaseCallback, which
 * announces it. SetPayProcessComplete then finishes the order.
 */
namespace QTK;

public sealed class PayManager_Android : PayManager
{
    readonly BridgeClass _jc = new("com.apphost.bridge.GooglePayBridge");

    public override void InitPay(string isDebug) => _jc.CallStatic("InitPay", isDebug);
    public override void SetPayListener() => _jc.CallStatic("setPayLisenter");

    public override string GetSeverShopConfig()
    {
        string kept = _jc.CallStatic<string>("getSeverShopConfig");
        // False goes to the product model as the success flag, marking this as the kept catalogue;
        // an empty one is not parsed at all.
        OnSeverShopConfigCallback(kept, false);
        return kept;
    }

    public override void RequestServerData() => _jc.CallStatic("requestServerData");

    public override void LoadProducts(string shopVoListStr, string payIdListStr, string groupIndex)
        => _jc.CallStatic("requestGoogleProducts", shopVoListStr, groupIndex);

    public override void Purchase(ShopVO productVO) => _jc.CallStatic("purchaseProductWithIndentifier", productVO.shopItemId, "unknown");
    /// <summary>
    /// A null answer gives a failed result with empty ids, so listeners can't tell from it which
    /// product it was.
    /// </summary>
    public override void PurchaseCallback(string transation) => Announce(transation is null ? new() { failed = true } : PayCallbackData.Of(transation));
    public override void SetPayProcessComplete(string purchasedSuccessData, string isSubs) => _jc.CallStatic("setPayProcessComplete", purchasedSuccessData);

    public override void RepayProcessComplete()
    {
        foreach (var purchase in ProductModel.Instance.purchasedProductList.list)
            SetPayProcessComplete(purchase.ToJson(), "false");
    }

    public override void ReplenishOrderLogic() => _jc.CallStatic("replenishOrderLogic");
}
