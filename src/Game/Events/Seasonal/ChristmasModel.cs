/// <summary>The Christmas event. Closed for now.</summary>
public class ChristmasModel : ActivityBaseDataModel;
