using QTK;

/// <summary>The player's segments, by the names of <see cref="UserTag"/>.</summary>
[StandIn]
public class UserTagVO : BaseVO
{
    /// <summary>For those who pay: how much at a time.</summary>
    public string univalenceTag = "";

    public string sourceTag = nameof(UserTag.natural);
    public string switchTag = nameof(UserTag.natural);
    public string passStageTag = "";
    public string cosplayTag = "";
}
