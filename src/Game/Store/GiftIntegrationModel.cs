using QTK;

/// <summary>All gifts on one page. Closed for now.</summary>
public class GiftIntegrationModel : BaseModel;
