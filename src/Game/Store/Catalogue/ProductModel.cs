/*
 * Holds the catalogue, the purchase history and the order ledger, and turns billing answers into
 * game events. A catalogue enters through ParseDataFromServer or InitModelWithShopConfig and
 * becomes shopList; loadProducts then asks for prices, which updateLocalPrice writes into the same
 * products. A billing answer reaches OnPurchaseComplete, which reports a failure, finishes a
 * repeated order, parks one without a product, or passes it on as EVENT_PURCHASE_COMPLETE. Whoever
 * grants the goods books the order in Ledger and then calls Finish. InitModel has to run before
 * orders come in, since it restores the ledger against which they are checked.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace QTK;

/// <summary>All that can be bought and what it costs here, what has been bought, and the paid orders that still wait to be handed out.</summary>
public sealed class ProductModel : BaseModel
{
    public const string purchasedProductKey = "PurchasedProduct";
    public const string purchasedProductIdListKey = "PurchasedIdList";
    public const string purchasedShopIdListKey = "PurchasedShopIdList";
    public const string DBShopVOListKey = "DBShopVOList";

    /// <summary>A catalogue as the billing service sends it.</summary>
    public sealed class ServerShopConfig
    {
        public List<IShopItem> inAppProductInfo = [];
        public string groupIndex = "";
    }

    /// <summary>An entry of the billing service's price list.</summary>
    public sealed class ProductLocalization
    {
        public string productId = "", price = "", currencyCode = "", localizedDescription = "", localizedTitle = "", priceLocale = "", type = "";
        public string price_currency_code = "", price_amount_micros = "", title = "", description = "";
    }

    static ProductModel _instance;

    /// <summary>False once the review catalogue is in force.</summary>
    public bool canUseServerShop = true;
    /// <summary>
    /// A new catalogue replaces this list instead of filling it, so a reference kept from before
    /// goes on showing the old products.
    /// </summary>
    public List<ShopVO> shopList = [];
    /// <summary>The last catalogue that the billing service sent, in this run or before it.</summary>
    public readonly SerializableDataList<ShopVO> DbShopList = new();
    public readonly SerializableDataList<PurchasedProductVO> purchasedProductList = new();
    public readonly SerializableDataList<string> purchasedIdList = new();
    public readonly SerializableDataList<int> purchasedShopIdList = new();
    public bool isInitServerShop;
    public bool isInitLocalPrice;
    /// <summary>A kept catalogue has been taken while the fresh one is awaited.</summary>
    public bool isSeverConfigDataFailedStatus;
    /// <summary>Paid orders that wait for a login, or for their product. Add to it through <see cref="Park"/>.</summary>
    public readonly List<PayCallbackData> noConsumeCacheData = [];
    public readonly OrderLedger Ledger = new();

    /// <summary>
    /// After a reset the next use of Instance makes a new model with empty lists, and InitModel has
    /// to load them again.
    /// </summary>
    static ProductModel() => Frame.Resetting += static () => _instance = null;

    /// <summary>
    /// Listening begins with the first use of Instance; a native purchase answer sent before that
    /// does not reach this model.
    /// </summary>
    ProductModel() => EventManager.Instance.AddEventListener(EventManager.EVENT_NATIVE_PURCHASE_COMPLETE, OnPurchaseComplete);

    public static ProductModel Instance => _instance ??= new();

    static SDKManager Phone => SDKManager.Instance;

    public override void InitModel()
    {
        Load(purchasedProductKey, purchasedProductList);
        Load(purchasedProductIdListKey, purchasedIdList);
        Load(purchasedShopIdListKey, purchasedShopIdList);
        Load(DBShopVOListKey, DbShopList);
        Load(OrderLedger.Key, Ledger);
    }

    /// <param name="success">False for a kept catalogue, which serves only until the fresh one comes.</param>
    public void ParseDataFromServer(ServerShopConfig data, bool success)
    {
        // The first fresh catalogue is final for the run. A kept one is taken once at most and can
        // still be replaced by a fresh one. Null or empty data changes nothing, so the list at
        // hand stays in use.
        if (!canUseServerShop || isInitServerShop || !success && isSeverConfigDataFailedStatus || data?.inAppProductInfo is not { Count: > 0 } rows)
            return;
        shopList = rows.ConvertAll(ShopVO.Of);
        // loadProducts sends the group index of the first product, so it must be set before that
        // call.
        shopList.ForEach(product => product.groupIndex = data.groupIndex);
        // Only a fresh catalogue is saved for later runs. DbShopList and shopList then share one
        // list, so prices set later show in both.
        if (success)
        {
            (isInitServerShop, DbShopList.list) = (true, shopList);
            SaveItem(DBShopVOListKey, DbShopList.ToJson());
        }
        else
            isSeverConfigDataFailedStatus = true;
        loadProducts();
        EventManager.Instance.DispatchEvent(EventManager.EVENT_UPDATE_SERVER_SHOP_PRO_LIST, null);
    }

    public void InitModelWithShopConfig(SerializableDataList<IShopItem> localShopList) => ParseDataFromDBWithShopConfig(localShopList);

    /// <summary>
    /// Rows for other platforms are dropped here. ParseDataFromServer keeps them, and
    /// ShopDataMode.GetShopList filters them out later.
    /// </summary>
    public void ParseDataFromDBWithShopConfig(SerializableDataList<IShopItem> localShopList)
        => shopList = [.. localShopList.list.Where(row => row.device == Phone.platform).Select(ShopVO.Of)];

    public void setShopVOProperties(ShopVO shopVO, IShopItem localShop) => shopVO?.parseLocalData(localShop);

    /// <summary>Asks what the products cost in the player's currency.</summary>
    public void loadProducts()
    {
        // The check also keeps shopList[0] valid. Several products may share a payId, so each
        // payId is sent once.
        if (shopList.Count > 0)
            Phone.payManager.LoadProducts($"[{string.Join(',', shopList.Select(product => product.ToJson()))}]",
                string.Join(';', shopList.Select(product => product.payId).Distinct()), shopList[0].groupIndex);
    }

    public void updateLocalPrice(SerializableDataList<ProductLocalization> data)
    {
        // Products that share a payId get the same price, and one without an entry keeps what it
        // had. On iOS the price is read in whole units, elsewhere in millionths: 1990000 becomes
        // 1.99.
        foreach (var product in shopList)
            if (data.list.Find(entry => entry.productId == product.payId) is { } local)
                (product.localPrice, product.currencyCode, product.price_amount_micros) = Phone.platform == "ios"
                    ? (local.priceLocale, local.currencyCode, (float)Number(local.price))
                    : (local.price, local.price_currency_code, (float)(Number(local.price_amount_micros) / 1_000_000));
        // Set even when no entry has matched, so that GetAllShopList stops asking for prices.
        isInitLocalPrice = true;
    }

    /// <summary>Finds the product of what the billing service has answered, and tells the game.</summary>
    public void OnPurchaseComplete(int tag, object data)
    {
        if (data is not PayCallbackData order)
            return;
        if (order.failed)
        {
            EventManager.Instance.DispatchEvent(EventManager.EVENT_PURCHASE_COMPLETE, new PayEventData());
            return;
        }
        // A booked order has had its goods already and is merely reported again, for example
        // because the last run ended before Finish could answer. It is finished without a second
        // grant.
        if (Ledger.IsGranted(order))
        {
            Finish(order);
            return;
        }
        // One payId can belong to several products, so the most exact name is tried first: the
        // payload's shopItemId, then payId together with the payload's id, then payId alone.
        // Without a readable payload the id is -1.
        var payload = PayloadOf(order);
        var named = payload is { shopItemId.Length: > 0 } ? getShopLocalInfoByShopItemId(payload.shopItemId) : null;
        if ((named ?? getShopLocalInfoByProductId(order.productId, payload?.id ?? -1)) is not { } product)
        {
            // The order stays unfinished and waits until ShopDataMode.dealNoConsumeOrder sends it
            // through here again, when the catalogue may hold its product.
            Park(order);
            return;
        }
        // Recorded before the event goes out, so that getPurchaseTimes already counts this
        // purchase when ShopDataMode reports it.
        addPurchasedProduct(new()
        {
            packageName = order.packageName, productId = order.productId, purchaseState = order.purchaseState, developerPayload = order.developerPayload,
            purchaseToken = order.purchaseToken, purchaseTime = order.purchaseTime.ToString(CultureInfo.InvariantCulture),
        });
        addPurchasedShopId(product.id);
        // The goods are those of the promise that was in force: for an order begun at 1000, with
        // promises made at 900 and 1100, the one of 900 counts. Without a payload the time is 0,
        // which no promise precedes, so the product's latest promise is taken.
        EventManager.Instance.DispatchEvent(EventManager.EVENT_PURCHASE_COMPLETE,
            new PayEventData { shopVO = Ledger.AsPromised(product, payload?.time ?? 0), isSuccess = true, payCallbackData = order });
    }

    /// <summary>Keeps an order for later, once however often it is reported.</summary>
    public void Park(PayCallbackData order)
    {
        if (!noConsumeCacheData.Exists(parked => IsSame(parked, order)))
            noConsumeCacheData.Add(order);
    }

    /// <summary>Tells the billing service that an order is done, but only when its goods are on disk: until then it would report the order again.</summary>
    public void Finish(PayCallbackData order)
    {
        // The order leaves the waiting list at once, whatever becomes of the saving, so a later
        // login does not send it round again.
        noConsumeCacheData.RemoveAll(parked => IsSame(parked, order));
        var saving = Store.Flush();
        // Looks again until the flush is over; the flush object is also the key by which the
        // schedule is cleared. If saving fails, the billing service is not told.
        TimeManager.Instance.Schedule(saving, _ =>
        {
            if (!saving.IsDone)
                return;
            TimeManager.Instance.ClearSchedule(saving);
            if (saving.IsSaved)
                Phone.payManager.SetPayProcessComplete(order.paySuccessReturnData, "false");
        }, 0, -1, -1);
    }

    public ShopVO getShopLocalInfoByShopItemId(string shopItemId) => shopList.Find(product => product.shopItemId == shopItemId);

    public ShopVO getShopLocalInfoByProductId(string productId, int id)
        => shopList.Find(product => product.payId == productId && product.id == id) ?? shopList.Find(product => product.payId == productId);

    public ShopVO getShopLocalInfoByCountVal(int count) => shopList.Find(product => product.count == count);

    public void addPurchasedProduct(PurchasedProductVO productVO)
    {
        if (productVO is null)
            return;
        // The new entry takes the next place: after three entries it gets 4.
        productVO.id = purchasedProductList.list.Count + 1;
        purchasedProductList.list.Add(productVO);
        addPurchaseId(productVO.productId);
        savePurchasedProductList();
    }

    public void savePurchasedProductList()
    {
        // An empty history removes its key, and Load then skips it at the next start.
        if (purchasedProductList.list.Count == 0)
            RemoveItem(purchasedProductKey);
        else
            SaveItem(purchasedProductKey, purchasedProductList.ToJson());
    }

    /// <summary>
    /// Changes only the list in memory; savePurchasedProductList writes it to disk. A time that is
    /// blank or not found removes nothing.
    /// </summary>
    public void removePurchasedProductByPurchaseTime(string purchaseTime)
    {
        if (!string.IsNullOrWhiteSpace(purchaseTime))
            purchasedProductList.list.Remove(purchasedProductList.list.Find(entry => entry.purchaseTime == purchaseTime));
    }

    public void addPurchaseId(string payId) => AddOnce(purchasedProductIdListKey, purchasedIdList, payId);
    public void addPurchasedShopId(int id) => AddOnce(purchasedShopIdListKey, purchasedShopIdList, id);

    /// <summary>Offers a one-time product again.</summary>
    public void removePurchasedShopId(int id)
    {
        if (purchasedShopIdList.list.Remove(id))
            SaveItem(purchasedShopIdListKey, purchasedShopIdList.ToJson());
    }

    public bool isProductPurchased(string payId) => purchasedIdList.list.Contains(payId);
    public bool isProductPurchasedByShopId(int id) => purchasedShopIdList.list.Contains(id);
    public int getPurchaseTimes() => purchasedProductList.list.Count;
    public bool isInitServerShopInfo() => isInitServerShop;
    public bool isLocalPriceInit() => isInitLocalPrice;
    public List<ShopVO> GetShopList() => shopList;

    void Load(string key, object record)
    {
        // A key without text is not restored, so at a first start the record keeps its empty
        // defaults.
        if (!string.IsNullOrWhiteSpace(GetItem(key)))
            Restore(key, record);
    }

    void AddOnce<T>(string key, SerializableDataList<T> ids, T id)
    {
        // An id that is already known causes no write, and the list never gets it twice through
        // here.
        if (ids.list.Contains(id))
            return;
        ids.list.Add(id);
        SaveItem(key, ids.ToJson());
    }

    /// <summary>
    /// Two reports are the same order if they are one object or share a key that is not empty.
    /// Orders without a key are therefore not taken for one another.
    /// </summary>
    static bool IsSame(PayCallbackData one, PayCallbackData other)
        => one == other || one.OrderKey() is { Length: > 0 } name && name == other.OrderKey();

    /// <summary>Null when there is none, or none that can be read.</summary>
    static PurchaseData PayloadOf(PayCallbackData order)
    {
        // An unreadable payload must not stop a paid order: null lets OnPurchaseComplete go on and
        // search by productId.
        try
        {
            return string.IsNullOrEmpty(order.developerPayload) ? null : Json.Read<PurchaseData>(order.developerPayload);
        }
        catch (JsonException fault)
        {
            Log.W($"[Shop] the payload of order {order.orderId} can't be read: {fault.Message}");
            return null;
        }
    }

    /// <summary>
    /// Read with a decimal point whatever the device's language, so "1.99" gives 1.99 everywhere.
    /// Text that does not parse gives 0, and so does a number with thousands separators.
    /// </summary>
    static double Number(string text) => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) ? number : 0;
}
