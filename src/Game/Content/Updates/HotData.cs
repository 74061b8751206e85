namespace QTK;

/// <summary>What an update tells the player, and what it pays once for each version.</summary>
public sealed class HotData
{
    public string Version;
    /// <summary>A text key.</summary>
    public string Content = "";
    public string Reward = "";
}
