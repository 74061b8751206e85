using QTK;

/// <summary>The player's account. Saved whole: names and order are part of the save.</summary>
public sealed class FacebookVO : BaseVO
{
    /// <summary>The account that the player has signed in to on this device.</summary>
    public string facebookLoginID = "";
    /// <summary>The account that the server has tied this game to.</summary>
    public string facebookBindSuccessID = "";
    public bool isBudingReward;
    public int popLoginViewCount;
    public string lastAutoPopLoginDayID = "";
    public bool waitClaimFirstBinding;
    public ThirdLoginType thirdLoginType;
    /// <summary>Proves to the server that the account is the player's. Locked with the device's secret.</summary>
    public string token = "";
}
