/// <summary>The Halloween event. Closed for now.</summary>
public class HalloweenModel : ActivityBaseDataModel;
