/// <summary>The Halloween event.</summary>
[StandIn]
public class HalloweenModel : ActivityBaseDataModel;
