using QTK;

/// <summary>All gifts on one page.</summary>
[StandIn]
public class GiftIntegrationModel : BaseModel
{
    /// <summary>Whether any of its gifts is on offer.</summary>
    public bool CheckGiftIntegrationOpen() => false;
}
