using QTK;

/// <summary>A gift for players short of coins. Closed for now.</summary>
public class SpecialGiftModel : BaseModel;
