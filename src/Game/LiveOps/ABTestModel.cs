using QTK;

/// <summary>The groups that the player was drawn into. None so far.</summary>
[StandIn]
public class ABTestModel : BaseModel;
