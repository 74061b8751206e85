/// <summary>The Christmas event.</summary>
[StandIn]
public class ChristmasModel : ActivityBaseDataModel;
