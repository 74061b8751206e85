namespace QTK;

/// <summary>Something that can be bought.</summary>
[StandIn]
public class ShopVO : BaseVO
{
    public ProductType type;
    public int id;
    public List<ItemRewardVO> getSpecialRewardList() => [];
}
