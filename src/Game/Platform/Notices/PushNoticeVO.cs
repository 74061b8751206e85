/// <summary>The constant "PushNoticeConfig", part by part.</summary>
public sealed class PushNoticeVO
{
    /// <summary>How often the question may pop up by itself.</summary>
    public int MaxNum;
    public int ConditionID;
    /// <summary>Wins between two askings.</summary>
    public int TriggerLevel;
    /// <summary>Seconds in a level after which a player counts as stuck.</summary>
    public int levelPlayOverTime;
    public int levelOpenOverTime;
    /// <summary>Seconds until the missing word is told.</summary>
    public int offlineTimePushWord;
    /// <summary>"item:count" for allowing notices.</summary>
    public string notificationReward = "";
}
