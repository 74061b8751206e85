/// <summary>The player's running season, or the last one.</summary>
public sealed class UserPuzzlePassDataVO : QTK.BaseVO
{
    public int userPuzzlePassLevel;
    /// <summary>What every won level brings; all 0 between seasons.</summary>
    public ItemVO puzzlePassCollectItem = new();
    public int puzzlePassID = -1;
    /// <summary>1 for each level whose reward was claimed.</summary>
    public List<int> freeRewardClaimStatusList = [];
    public List<int> goldenRewardClaimStatusList = [];
    public long startTime;
    public long endTime;
    /// <summary>The earliest date before the start that the clock has shown since it was put back; 0 while it is right.</summary>
    public long earlyStart;
    /// <summary>The pieces that the bar showed last.</summary>
    public int lastTimeCollectItemNum;
    /// <summary>The track and its help have been shown, in any season.</summary>
    public bool isHadJudgePuzlePassView;
    public int getPermit;
}
