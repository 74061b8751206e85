using QTK;

/// <summary>Dice to buy. Closed for now.</summary>
public class RichManGiftModel : BaseModel;
