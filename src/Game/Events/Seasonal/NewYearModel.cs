/// <summary>The New Year event. Closed for now.</summary>
public class NewYearModel : ActivityBaseDataModel;
