public sealed class BuffTipsViewData
{
    /// <summary>Otherwise it speaks of the time.</summary>
    public bool isProsperityReward = true;
    public int buff_cosplay, buff_map, buff_npc;
}
