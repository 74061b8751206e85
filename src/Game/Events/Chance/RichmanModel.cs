/// <summary>The board game with dice. Closed for now.</summary>
public class RichmanModel : ActivityBaseDataModel;
