namespace QTK;

/// <summary>Something that can be bought.</summary>
[StandIn]
public class ShopVO : BaseVO
{
    public ProductType type;
}
