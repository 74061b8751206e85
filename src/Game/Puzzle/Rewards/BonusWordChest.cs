using QTK;

/// <summary>Every so many bonus words fill a chest. It stays full until it is claimed, however often the game ends before that.</summary>
public static class BonusWordChest
{
    static GameDataModel Progress => Player.gameDataModel;
    static GameDataVO Record => Progress.GetGameDataVO(GameCSVType.MainLine);

    public static List<ItemVO> Rewards => StaticDataManager.instance.GetExtraWordReward(Record.extraWordRewardNum);

    /// <summary>Without a target or a reward there is no chest.</summary>
    public static bool IsFull => Record.extraWordTargetNum > 0 && Record.extraWordCount >= Record.extraWordTargetNum && Rewards.Count > 0;

    public static void OpenIfFull()
    {
        if (IsFull && !RobotPassLevelController.IsAutoPassLevel && GameObject.FindComponent<ExtraWordAwardViewLogic>() is null)
            ViewManager.Instance.ShowView<ExtraWordAwardViewLogic>(new ExtraWordAwardViewData { rewardList = Rewards }, ViewManager.ViewLayer.NORMAL, true);
    }

    /// <summary>Pays the rewards and begins the count for the next chest.</summary>
    /// <returns>The coins among them.</returns>
    public static int Claim(List<ItemVO> rewards, bool isDoubled)
    {
        var items = Player.itemDataModel;
        var (times, reason) = isDoubled ? (2, EItemChgReason.WatchAD) : (1, EItemChgReason.None);
        foreach (var reward in rewards)
            items.Give(reward.id, reward.num * times, InfoReportSource.ExtraBox, reason, needNotice: reward.id != (int)EItemID.Coin);
        Progress.AddExtraWordRewardCount();
        Progress.ResetExtraWordCount();
        Progress.SetExtraWordTargetNum();
        EventManager.Instance.DispatchEvent(UserEventType.UPDATE_EXTRAWORD_INFO, null);
        return times * rewards.Where(static reward => reward.id == (int)EItemID.Coin).Sum(static reward => reward.num);
    }
}
