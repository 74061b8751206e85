using System.Globalization;

namespace QTK;

/// <summary>The store's way to the till. Without a phone there is none, and every purchase fails at once.</summary>
public class PayManager
{
    public virtual void InitPay(string isDebug) { }
    /// <summary>Wants to hear of purchases.</summary>
    public virtual void SetPayListener() { }

    /// <summary>The catalogue that the till has at hand; the product model gets it too.</summary>
    public virtual string GetSeverShopConfig() => "{}";
    /// <summary>Asks for a fresh catalogue, which comes later.</summary>
    public virtual void RequestServerData() { }

    public virtual void OnSeverShopConfigCallback(string data, bool success)
    {
        if (data.IsNotNullAndEmpty())
            ProductModel.Instance.ParseDataFromServer(RecordJson.Read<ProductModel.ServerShopConfig>(data), success);
    }

    /// <summary>Asks for the prices, which come later.</summary>
    public virtual void LoadProducts(string shopVoListStr, string payIdListStr, string groupIndex) { }
    public virtual void LoadProductsCallback(string data) { }

    /// <summary>How it ends comes as EVENT_NATIVE_PURCHASE_COMPLETE.</summary>
    public virtual void Purchase(ShopVO productVO)
    {
        var purchase = new PurchaseData
        {
            productId = productVO.payId,
            name = productVO.name,
            time = TimeManager.Instance.GetTimeStamp(true),
            group = ABTestManager.Instance.GetCosplayABTestTag.ToString(CultureInfo.InvariantCulture),
            shopItemId = productVO.shopItemId,
            consumable = productVO.consumable.ToString(CultureInfo.InvariantCulture),
            id = productVO.id,
        };
        Announce(new() { failed = true, productId = purchase.productId, developerPayload = Json.Write(purchase) });
    }

    /// <param name="transation">The till's answer; null when the purchase has failed or was cancelled.</param>
    public virtual void PurchaseCallback(string transation) { }

    /// <summary>The order has been granted. Until then the till reports it again whenever it is asked.</summary>
    public virtual void SetPayProcessComplete(string purchasedSuccessData, string isSubs) { }
    public virtual void RepayProcessComplete() { }
    public virtual void RestoreProducts() { }
    /// <summary>Asks for the orders that were paid but never finished.</summary>
    public virtual void ReplenishOrderLogic() { }

    protected static void Announce(PayCallbackData result) => EventManager.Instance.DispatchEvent(EventManager.EVENT_NATIVE_PURCHASE_COMPLETE, result);
}
