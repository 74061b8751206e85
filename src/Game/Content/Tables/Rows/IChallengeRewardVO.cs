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
    public int task_day;
}
