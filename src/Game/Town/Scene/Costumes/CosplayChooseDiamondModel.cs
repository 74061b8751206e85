using QTK;

/// <summary>Diamonds for those who choose costumes. Closed for now.</summary>
public class CosplayChooseDiamondModel : BaseModel
{
    [StandIn] public void ResetDinmondProduct() { }
}
