using QTK;

/// <summary>What every won level of the main line pays: a star, and a step towards the results' chest of coins.</summary>
public sealed class SuccessBoxModel : BaseModel
{
    const string idKey = "CurSuccessViewBoxIdKey";
    const string progressKey = "CurSuccessViewBoxProgressKey";
    const int FirstBox = 1001;

    /// <summary>The chest that is being filled. The id after the last one means that all are open.</summary>
    public int CurSuccessViewBoxId { get; private set; } = FirstBox;
    /// <summary>Wins so far for the present chest.</summary>
    public int CurSuccessViewBoxProgress { get; private set; }
    /// <summary>What the last win pays.</summary>
    public LevelReward LastLevelReward { get; private set; } = new();

    static SerializableDataMap<int, IStarBoxVO> Boxes => StaticDataManager.instance.StarBoxMap;

    public override void InitModel()
    {
        CurSuccessViewBoxId = GetItem(idKey) is { Length: > 0 } id ? id.ToInt() : FirstBox;
        CurSuccessViewBoxProgress = GetItem(progressKey).ToInt();
    }

    /// <summary>
    /// Books the star and the chest's step of a won level. To be called together with the line's step to the next level: both are saved at once,
    /// so that no end of the game loses the reward or gives it twice.
    /// </summary>
    public LevelReward OweLevelReward()
    {
        var items = Player.itemDataModel;
        var reward = LastLevelReward = new();
        // The package without a town has no use for stars, and a box of its own.
        if (GameViewLogicData.Instance.GameCsvType != GameCSVType.MainLine || GameConst.GAME_TYPE == GameConstType.SUB)
            return reward;
        reward.star = items.Owe((int)EItemID.Star, 1, EItemChgReason.None, InfoReportSource.UIResult);
        (reward.box, reward.boxProgress) = (Boxes.GetItem(CurSuccessViewBoxId), CurSuccessViewBoxProgress);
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
        SaveNumber(idKey, boxId);
        SaveNumber(progressKey, progress);
    }

    /// <summary>A chest that doesn't exist becomes the one that the player's wins have reached.</summary>
    public void MendChest(int wins)
    {
        if (Boxes.list is not [.., var last])
            return;
        var (id, steps) = (CurSuccessViewBoxId, CurSuccessViewBoxProgress);
        if (Boxes.GetItem(id) is { } chest)
            Mend(ref steps, 0, Math.Max(0, chest.Count - 1), "the chest's progress");
        else if (id != last.id + 1)
        {
            int reached = Boxes.list[0].id;
            for (steps = Math.Max(0, wins); Boxes.GetItem(reached) is { } next && steps >= next.Count; reached++)
                steps -= next.Count;
            Replace(ref id, reached, "the chest");
        }
        if ((id, steps) != (CurSuccessViewBoxId, CurSuccessViewBoxProgress))
            SaveSuccessViewBox(id, steps);
    }
}
