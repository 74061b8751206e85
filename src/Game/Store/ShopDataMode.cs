using QTK;

/// <summary>What the shop sells.</summary>
[StandIn]
public class ShopDataMode : BaseModel
{
    public void ResetReload() { }
}
