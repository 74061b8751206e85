/// <summary>An offer of coins or diamonds, or a word about them. What is null stays as the view has it.</summary>
public sealed class AlertViewData
{
    public string title;
    public string content;
    public string btnStr;
    /// <summary>How many the video pays; when empty, as many as the tables say.</summary>
    public string adVideoRewardBtnStr;
    /// <summary>Coins or diamonds; the top bar shows how many the player has.</summary>
    public EItemID iconItemId;
    /// <summary>Called when the dialog has closed by its button.</summary>
    public Action callback;
    /// <summary>Offers a video instead of the button.</summary>
    public bool judgeAD;
    public bool needParticleCover;
    /// <summary>The video was watched to its end.</summary>
    public Action ADCallback;
    /// <summary>Called when the dialog has closed in any other way.</summary>
    public Action closeCallback;
    /// <summary>The place that the video is shown for.</summary>
    public string eventFrom;
    public bool showTopCoinMoney;
}
