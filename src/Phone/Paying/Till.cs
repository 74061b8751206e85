using System.Globalization;

namespace Phone;

/// <summary>Sells the game's products for nothing, by the same steps as a real till.</summary>
public sealed class Till(Handset phone) : Service(phone)
{
    const string Table = "shop", Currency = "USD";

    /// <summary>The products whose prices the game has asked for.</summary>
    JArray offered = [];
    long catalogueSentAt = -1, pricesSentAt = -1;

    public OrderBook Book { get; } = new();

    static JArray Catalogue
        => Assets.Has<TextAsset>(Table) && Json.Parse(Assets.Load<TextAsset>(Table).Text)["list"] is JArray rows
            ? [.. rows.Where(static row => (string)row["device"] == "android")]
            : [];

    static string Config => Json.Write(new { inAppProductInfo = Catalogue, groupIndex = "" });

    internal override object Call(string method, object[] arguments)
    {
        switch (method)
        {
            // It is open, and answers the game's receiver, from the start.
            case "InitPay" or "setPayLisenter": break;
            case "getSeverShopConfig": return Config;
            case "requestServerData": SendCatalogue(); break;
            case "requestGoogleProducts": SendPrices(Json.Read<JArray>(TextAt(arguments, 0))); break;
            case "purchaseProductWithIndentifier": Sell(TextAt(arguments, 0)); break;
            case "setPayProcessComplete": Finish(Json.Read<JObject>(TextAt(arguments, 0))); break;
            case "replenishOrderLogic": SendUnfinished(); break;
            default: throw Unknown(method);
        }
        return null;
    }

    /// <summary>The store asks at every look at its shelves until it has been answered; once a tick is enough.</summary>
    void SendCatalogue()
    {
        if (catalogueSentAt == Clock.Tick || Trouble == Trouble.Absent)
            return;
        catalogueSentAt = Clock.Tick;
        Answer(Trouble == Trouble.Fail ? "OnPurchaseConfigDataFailed" : "OnPurchaseConfigDataSucess", Config);
    }

    void SendPrices(JArray products)
    {
        if (pricesSentAt == Clock.Tick && JToken.DeepEquals(products, offered))
            return;
        (offered, pricesSentAt) = (products ?? [], Clock.Tick);
        Answer("OnRequestProductsComplete", Json.Write(offered.Select(static product => new
        {
            productId = (string)product["payId"],
            price = PriceTag(product),
            price_currency_code = Currency,
            price_amount_micros = (PriceOf(product) * 1_000_000).ToString("0", CultureInfo.InvariantCulture),
            title = NameOf(product),
        })));
    }

    void Sell(string shopItemId)
    {
        // A second tap on Buy must not end the purchase that the first has begun.
        if (Handset.Sheet is PaySheet)
            return;
        if (Trouble is Trouble.Fail or Trouble.Absent || (Find(offered, shopItemId) ?? Find(Catalogue, shopItemId)) is not { } product)
        {
            Answer("OnPurchaseFail");
            return;
        }
        string details = (string)product["desc"] ?? "";
        Handset.Show<PaySheet>("PhonePaySheet", isConfirmed =>
        {
            if (!isConfirmed)
                Answer("OnPurchaseCancel");
            else if (OrderFor(product) is var order && Book.Add(order))
                Answer("OnPurchaseComplete", Json.Write(order));
            else
                Answer("OnPurchaseFail");
        }).Fill(NameOf(product), Handset.Word(details) ?? details, PriceTag(product));
    }

    /// <summary>By its number, not its text: an order that comes back has been written anew.</summary>
    void Finish(JObject order) => Book.Finish((string)order?["orderId"], (string)order?["purchaseToken"]);

    void SendUnfinished()
    {
        if (Book.Unfinished is { Count: > 0 } orders)
            Answer("OnReplenishOrderLogic", Json.Write(orders));
    }

    static Order OrderFor(JToken product) => new()
    {
        orderId = $"order-{Guid.NewGuid():N}",
        purchaseToken = Guid.NewGuid().ToString("N"),
        productId = (string)product["payId"],
        purchaseTime = WallClock.UnixMilliseconds,
        developerPayload = Json.Write(new
        {
            name = (string)product["name"],
            productId = (string)product["payId"],
            time = WallClock.UnixSeconds,
            group = (string)product["groupIndex"] ?? "",
            shopItemId = (string)product["shopItemId"],
            consumable = (string)product["consumable"] ?? "0",
            id = (int?)product["id"] ?? 0,
        }),
    };

    static JToken Find(JArray products, string shopItemId) => products.FirstOrDefault(product => (string)product["shopItemId"] == shopItemId);

    static string NameOf(JToken product) => (string)product["name"] is { } name ? Handset.Word(name) ?? name : "";
    static decimal PriceOf(JToken product) => decimal.TryParse((string)product["price"], CultureInfo.InvariantCulture, out decimal price) ? price : 0;
    static string PriceTag(JToken product) => "$" + PriceOf(product).ToString("0.00", CultureInfo.InvariantCulture);
}
