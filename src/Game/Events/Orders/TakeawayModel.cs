/// <summary>The pizza delivery event. Closed for now.</summary>
public class TakeawayModel : ActivityBaseDataModel;
