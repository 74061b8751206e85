/// <summary>The lucky wheel. Closed for now.</summary>
public class WheelModel : ActivityBaseDataModel;
