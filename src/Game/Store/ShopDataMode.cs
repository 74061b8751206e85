/*
 * Holds the shop's product list, empty at first and handed out as it is; the lookup by id finds
 * nothing and ResetReload changes nothing.
 */
using QTK;

/// <summary>What the shop sells.</summary>
[StandIn]
public class ShopDataMode : BaseModel
{
    public void ResetReload() { }
    public List<ShopVO> allUserTagShopVOList = [];
    public List<ShopVO> GetUserTagShopVOList() => allUserTagShopVOList;
    public ShopVO GetShopVOById(int id, Predicate<ShopVO> match) => null;
}
