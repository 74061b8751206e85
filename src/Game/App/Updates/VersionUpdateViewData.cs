public sealed class VersionUpdateViewData
{
    /// <summary>The new version is here and its present is paid; otherwise the player is invited to get it.</summary>
    public bool isReward;
}
