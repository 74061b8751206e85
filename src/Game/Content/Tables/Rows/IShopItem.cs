namespace QTK;

/// <summary>An offer of the shop.</summary>
public sealed class IShopItem : ProductColumns
{
    public string packageName = "";
}
