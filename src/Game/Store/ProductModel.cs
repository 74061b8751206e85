namespace QTK;

/// <summary>All that can be bought, and what was. Nothing for now.</summary>
[StandIn]
public class ProductModel : BaseModel
{
    static ProductModel() => Frame.Resetting += static () => Instance = new();

    public static ProductModel Instance { get; private set; } = new();
    public bool isProductPurchasedByShopId(int shopId) => false;
}
