public sealed class ChallengeSlotLockViewData
{
    public List<ItemRewardVO> itemRewardList = [];
    public string Text = "";
    /// <summary>When the dialog closes.</summary>
    public Action Callback;
}
