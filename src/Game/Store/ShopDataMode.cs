using QTK;

/// <summary>What the shop sells. It is closed for now.</summary>
public class ShopDataMode : BaseModel;
