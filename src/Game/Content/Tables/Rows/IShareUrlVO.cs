/// <summary>Where friends find the game.</summary>
public sealed class IShareUrlVO
{
    public int id;
    /// <summary>1 for Android, 2 for the iPhone.</summary>
    public int Type;
    public string packageName = "";
    public string shareUrl = "";
}
