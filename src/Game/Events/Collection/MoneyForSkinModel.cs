using QTK;

/// <summary>Costumes for diamonds. Closed for now.</summary>
public class MoneyForSkinModel : BaseModel;
