using QTK;

/// <summary>Costumes for diamonds.</summary>
[StandIn]
public class MoneyForSkinModel : BaseModel
{
    public bool CheckOpen() => false;

    /// <summary>Introduces the offer, once.</summary>
    public void CheckMoneyForSkinGuide() { }
}
