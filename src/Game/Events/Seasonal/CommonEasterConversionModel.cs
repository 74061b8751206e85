/// <summary>The Easter event. Closed for now.</summary>
public class CommonEasterConversionModel : ActivityBaseDataModel;
