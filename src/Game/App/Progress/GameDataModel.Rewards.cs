using QTK;

/// <summary>What won levels pay: a star, and a step towards a chest of coins.</summary>
public sealed partial class GameDataModel
{
    const string successBoxIdKey = "CurSuccessViewBoxIdKey";
    const string successBoxProgressKey = "CurSuccessViewBoxProgressKey";
    const int FirstSuccessBox = 1001;

    public int CurSuccessViewBoxId = FirstSuccessBox;
    /// <summary>Wins so far for the present chest.</summary>
    public int CurSuccessViewBoxProgress;

    /// <summary>What the last win pays.</summary>
    public LevelReward LastLevelReward { get; private set; } = new();

    /// <summary>
    /// Books the star and the chest's step of a won level. To be called together with the line's step to the next level: both are saved at once,
    /// so that no end of the game loses the reward or gives it twice.
    /// </summary>
    public LevelReward OweLevelReward()
    {
        var items = ObjectManager.GetInstance().itemDataModel;
        var reward = LastLevelReward = new();
        // The package without a town has no use for stars, and a box of its own.
        if (Line != GameCSVType.MainLine || GameConst.GAME_TYPE == GameConstType.SUB)
            return reward;
        reward.star = items.Owe((int)EItemID.Star, 1, EItemChgReason.None, InfoReportSource.UIResult);
        (reward.box, reward.boxProgress) = (StaticDataManager.instance.StarBoxMap.GetItem(CurSuccessViewBoxId), CurSuccessViewBoxProgress);
        if (reward.box is null)
            return reward;
        if (CurSuccessViewBoxProgress + 1 < reward.box.Count)
        {
            SaveSuccessViewBox(CurSuccessViewBoxId, CurSuccessViewBoxProgress + 1);
            return reward;
        }
        SaveSuccessViewBox(CurSuccessViewBoxId + 1, 0);
        if (reward.box.GetRewardList() is [{ num: > 0 } coins, ..])
            reward.boxCoins = items.Owe((int)EItemID.Coin, coins.num, EItemChgReason.SuccessBox, InfoReportSource.UIGame);
        return reward;
    }

    public void SaveSuccessViewBox(int boxId, int progress)
    {
        (CurSuccessViewBoxId, CurSuccessViewBoxProgress) = (boxId, progress);
        SaveNumber(successBoxIdKey, boxId);
        SaveNumber(successBoxProgressKey, progress);
    }

    void InitSuccessBox()
    {
        CurSuccessViewBoxId = GetItem(successBoxIdKey) is { Length: > 0 } id ? id.ToInt() : FirstSuccessBox;
        CurSuccessViewBoxProgress = GetItem(successBoxProgressKey).ToInt();
    }
}
