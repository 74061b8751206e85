using QTK;

/// <summary>Which gifts are offered to whom, and how often. None are for now.</summary>
[StandIn]
public class ActivityUserDataModel : BaseModel;
