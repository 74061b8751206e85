public sealed class FacebookLoginFailViewLogicData
{
    /// <summary>The game's tables are not there yet.</summary>
    public bool UnHotUpdatedTipsView;
}
