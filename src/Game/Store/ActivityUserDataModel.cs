using QTK;

/// <summary>Which gifts are offered to whom, and how often. None are for now.</summary>
public class ActivityUserDataModel : BaseModel;
