using QTK;

/// <summary>A letter to the player.</summary>
public sealed class IMailVO : BaseVO
{
    public long MailID;
    public int TriggerType;
    public string StartTime = "";
    /// <summary>Days.</summary>
    public int DurationTime = -1;
    public int TriggerTaskID;
    public int TriggerLevel;
    /// <summary>A text key, or the text itself.</summary>
    [TextKey] public string Content = "";
    [TextKey] public string Content_from = "";
    public string RewardObtain = "";
    public int rewardSource = -1;
    public bool cosplayCanUnlockSlot;
    public bool isReplacementOrder;
    public bool isServer;
    /// <summary>Read from <see cref="RewardObtain"/> when it is first needed.</summary>
    [NonSerialized] public List<AMoreRewardData> rewardList;
}
