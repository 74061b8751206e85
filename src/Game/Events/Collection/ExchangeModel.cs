using QTK;

/// <summary>The exchange event, which is closed.</summary>
public class ExchangeModel : BaseModel
{
    /// <summary>The event's token and how many of it a level hides; all 0 while the event is closed.</summary>
    public void GetGameParams(out int itemId, out int numMin, out int numMax) => itemId = numMin = numMax = 0;
}
