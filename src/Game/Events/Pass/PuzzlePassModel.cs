using QTK;

/// <summary>Rewards for levels won in a season.</summary>
[StandIn]
public class PuzzlePassModel : BaseModel, ILevelRewardSource
{
    /// <summary>Counts players whose pass has nothing more to collect.</summary>
    const int PassMarker = int.MaxValue;

    /// <summary>The next look at its icon shows something coming in.</summary>
    public bool playIconCollectAnim;

    /// <summary>Seconds to the end; 0 while there is none.</summary>
    public long GetCountDownTime(ActivityStatus status) => 0;

    /// <summary>What every won level brings; a count of 0 while there is no pass.</summary>
    public ItemVO GetPuzzlePassCollectItem() => new();

    public bool JudgeIsMaxLevel() => false;

    public ItemVO GiveLevelReward(int level)
    {
        var (item, items) = (GetPuzzlePassCollectItem(), ObjectManager.GetInstance().itemDataModel);
        bool isDone = JudgeIsMaxLevel();
        if (item.id == 0)
            return null;
        if (item.num < 1)
            items.GetItem(PassMarker, 1, EItemChgReason.RewardGameOver, InfoReportSource.UIGame);
        if (isDone)
            items.GetItem(PassMarker, 2, EItemChgReason.RewardGameOver, InfoReportSource.UIGame);
        if (item.num < 1 || isDone)
            return null;
        playIconCollectAnim = true;
        items.GetItem(item.id, 1, EItemChgReason.RewardGameOver, InfoReportSource.UIGame);
        items.ChangeItemNum(item.id, item.num, EItemChgReason.RewardGameOver, false);
        return item;
    }

    [StandIn] public int GetUserCurPuzzlePassLevel() => 0;
    [StandIn] public List<IPuzzlePassVO> GetPuzzlePassVOList() => [];
    [StandIn] public void ChangePuzzlePassLevel(int level) { }
    [StandIn] public int GetPuzzlePassCollectItemNum() => 0;
    [StandIn] public void VerifyOrderCallback(ShopVO shopVo) { }
}
