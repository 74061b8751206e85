using QTK;

/// <summary>When each screen last popped up by itself. None does yet.</summary>
[StandIn]
public class MainPopModel : BaseModel;
