namespace QTK;

/// <summary>What the player has set on this device.</summary>
public sealed class UserVO : BaseVO
{
    public bool isMusicOn = true;
    public bool isEffectOn = true;
    public bool isNoticeOn = true;
    public string userId = "";
    public string openId = "";
    /// <summary>Empty until one was chosen.</summary>
    public string language = "";
    public string ABTestGroup = "default";
}
