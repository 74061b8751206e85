namespace QTK;

/// <summary>What makes an order pay once, and pay what was promised. It is saved in the same tick as the goods.</summary>
public sealed class OrderLedger : BaseVO
{
    public const string Key = "USER_ORDER_LEDGER";
    const int MostPromises = 16;

    /// <summary>The goods of a product whose contents change, as they were when its purchase began.</summary>
    public sealed class Promise
    {
        public int id;
        /// <summary>Seconds since 1970 by the device's clock, as orders are stamped.</summary>
        public long time;
        public string obtain = "";
    }

    /// <summary>The orders that have been handed out.</summary>
    public List<string> granted = [];
    /// <summary>Their prices together, in hundredths.</summary>
    public long cents;
    public List<Promise> promises = [];

    public bool IsGranted(PayCallbackData order) => order.OrderKey() is { Length: > 0 } name && granted.Contains(name);

    public void Book(PayCallbackData order, ShopVO product)
    {
        granted.Add(order.OrderKey());
        cents += (long)(100 * product.PriceNumber ?? 0);
        Store.Set(Key, ToJson());
    }

    public void MakePromise(ShopVO product)
    {
        promises.RemoveRange(0, Math.Max(0, promises.Count - MostPromises + 1));
        promises.Add(new() { id = product.id, time = TimeUtils.GetTimeSeconds(), obtain = product.obtain });
        Store.Set(Key, ToJson());
    }

    /// <summary>The product as it was offered last before the order was made.</summary>
    public ShopVO AsPromised(ShopVO product, long orderTime)
        => (promises.FindLast(made => made.id == product.id && made.time <= orderTime) ?? promises.FindLast(made => made.id == product.id)) is { } promise
            ? product.With(promise.obtain)
            : product;
}
