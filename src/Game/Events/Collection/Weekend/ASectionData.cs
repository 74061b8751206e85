using QTK;

/// <summary>A milestone of the weekend race.</summary>
public sealed class ASectionData
{
    /// <summary>The won levels that reach it.</summary>
    public int stage = 1;
    public List<ItemVO> rewardList = [];

    /// <param name="text">"target,item;count|item;count". Anything else is a milestone at 1 that pays nothing.</param>
    public static ASectionData Parse(string text)
        => text.Split(',') is [var target, var rewards] ? new() { stage = target.ToInt(1), rewardList = RewardText.Items(rewards, '|', ';') } : new();
}
