using QTK;

/// <summary>Rewards for levels won in a season.</summary>
[StandIn]
public class PuzzlePassModel : BaseModel
{
    /// <summary>The next look at its icon shows something coming in.</summary>
    public bool playIconCollectAnim;

    /// <summary>Seconds to the end; 0 while there is none.</summary>
    public long GetCountDownTime(ActivityStatus status) => 0;

    /// <summary>What every won level brings; a count of 0 while there is no pass.</summary>
    public ItemVO GetPuzzlePassCollectItem() => new();

    public bool JudgeIsMaxLevel() => false;
}
