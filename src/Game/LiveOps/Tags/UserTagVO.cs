using QTK;

/// <summary>The player's segments, by the names of <see cref="UserTag"/>, and the counts that they come from.</summary>
public class UserTagVO : BaseVO
{
    public bool setDeeplink;
    public bool setOnelink;
    /// <summary>Where the player came from.</summary>
    public string sourceTag = nameof(UserTag.natural);
    /// <summary>Whether the player watches videos, or pays.</summary>
    public string switchTag = nameof(UserTag.natural);
    /// <summary>How often the player is faster than a level expects.</summary>
    public string passStageTag = "";
    public int passStageTag_passNum;
    public int passStageTag_fastPassNum;
    /// <summary>How many costumes the player buys.</summary>
    public string cosplayTag = "";
    public int cosplayTag_buyNum;
    /// <summary>For those who pay: how much at a time.</summary>
    public string univalenceTag = "";
    /// <summary>Videos since the last level at which they were counted.</summary>
    public int sectionVideoNum;
    /// <summary>Videos since the last change of <see cref="switchTag"/>.</summary>
    public int videoNum;
    public double userAmount;
    public bool setUserPropertySourceTag;
}
