using QTK;

/// <summary>A gift for players short of stars. Closed for now.</summary>
public class StarGiftModel : BaseModel;
