using QTK;

/// <summary>A gift for players short of coins.</summary>
[StandIn]
public class SpecialGiftModel : BaseModel;
