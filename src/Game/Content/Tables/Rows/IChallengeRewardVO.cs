using QTK;

/// <summary>A chest of the challenge.</summary>
public sealed class IChallengeRewardVO : BaseVO
{
    public int id;
    public int type;
    public string unlockstep = "";
    public int version;
    [Picture] public string reward_ui = "";
    public string reward = "";
    public int need_num;
    /// <summary>The task that a costume waits for, if above 0.</summary>
    public int task_day;

    public List<ItemRewardVO> RewardList => field ??= RewardText.Prizes(reward, '|', ';');
    public List<ItemVO> Items => [.. RewardList.Where(static entry => entry.itemType == ItemRewardType.None).Select(Plain)];
    public ItemRewardVO Costume => RewardList.FindLast(static entry => entry.itemType == ItemRewardType.Cosplay);

    /// <summary>The step on whose path it stands and the level that earns it; null for the chests that medals earn.</summary>
    public (int Step, int Level)? Place => unlockstep.Split(';') is [var step, var level] ? (step.ToInt(), level.ToInt()) : null;

    static ItemVO Plain(ItemRewardVO entry) => new() { id = entry.id, num = entry.num };
}
