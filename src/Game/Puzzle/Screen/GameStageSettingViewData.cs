public sealed class GameStageSettingViewData
{
    /// <summary>Called when the dialog closes, and once more with true when the player goes home.</summary>
    public Action<bool> action;
}
