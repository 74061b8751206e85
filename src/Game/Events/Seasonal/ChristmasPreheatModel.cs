/// <summary>The days before Christmas. Closed for now.</summary>
public class ChristmasPreheatModel : ActivityBaseDataModel;
