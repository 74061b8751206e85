using QTK;

/// <summary>
/// Rewards. Some are shown long after they were earned: those are owed from the step that earns them, and paid when they are shown, or at the
/// next start when the game ends before that.
/// </summary>
public sealed partial class ItemDataModel
{
    const string owedItemsKey = "OWED_ITEM_DATA";
    const int NoStarBoxLeft = int.MaxValue;

    List<OwedItemVO> owedItems = [];

    /// <summary>To be called in the same step that earns the item: both are saved together.</summary>
    /// <param name="itemID">For recipes the item "recipe", with the recipe as the number.</param>
    /// <returns>What to <see cref="Pay"/>. Until then it may still be changed, such as doubled.</returns>
    public OwedItemVO Owe(int itemID, int num, EItemChgReason reason = EItemChgReason.None, InfoReportSource source = InfoReportSource.None)
    {
        var owed = new OwedItemVO { id = itemID, num = num, reason = reason, source = source };
        owedItems.Add(owed);
        SaveItem(owedItemsKey, ListToJson(owedItems));
        return owed;
    }

    /// <summary>Gives the player what is owed, and books it.</summary>
    /// <returns>False when it has been paid before: nothing is paid twice.</returns>
    public bool Pay(OwedItemVO owed, bool needNotice = false)
    {
        if (owed is null || GetIItemVOById(owed.id) is null || !owedItems.Remove(owed))
            return false;
        SaveItem(owedItemsKey, ListToJson(owedItems));
        if (ItemVO.GetItemType(owed.id) == EItemType.Cookbook)
        {
            Player.cookBookModel.AddCookBook(owed.num, true);
            return true;
        }
        if (!Give(owed.id, owed.num, owed.source, owed.reason, needNotice: false))
            return false;
        if (needNotice)
            NotifyChanged(owed.id);
        return true;
    }

    /// <summary>Strikes out what the player has no longer a claim to.</summary>
    public void Forgo(OwedItemVO owed)
    {
        if (owedItems.Remove(owed))
            SaveItem(owedItemsKey, ListToJson(owedItems));
    }

    /// <summary>Pays all that is still open, such as what the last run of the game has left.</summary>
    /// <param name="later">Something that the player still has to ask for.</param>
    public void PayAllOwed(OwedItemVO later = null)
    {
        foreach (var owed in owedItems.ToArray())
            if (owed != later)
                Pay(owed);
    }

    /// <summary>Pays a star box and goes on to the next one.</summary>
    public void OpenStarBox(int boxId)
    {
        var boxes = StaticDataManager.instance.StarBoxMap;
        var progress = Player.gameDataModel;
        bool isPaid = false;
        if (boxes.GetItem(boxId) is { } box)
        {
            foreach (var reward in box.GetRewardList())
                if (reward.id != 0 && reward.num > 0)
                    Give(reward.id, reward.num, InfoReportSource.UIResult, needNotice: false);
            isPaid = Spend((int)EItemID.ComboStar, box.Count, needNotice: false);
        }
        else
            Log.I("OpenStarBox Error! " + boxId);
        progress.gameDataVO.StarBoxId = boxes.GetItem(boxId + 1) is null ? NoStarBoxLeft : boxId + 1;
        progress.SaveGameData(GameCSVType.MainLine);
        if (isPaid)
            NotifyChanged((int)EItemID.ComboStar);
    }

    /// <summary>Lets a reward fly to its counter. It must have been given already.</summary>
    public void OpenRewardView(
        ItemVO itemVo, Action callBack = null, Transform starTrans = null, Transform endTrans = null, RewardType type = RewardType.SingleCoin,
        params object[] args)
        => OpenRewardView(itemVo, starTrans.Exists() ? starTrans.Position : default, callBack, endTrans, type, args);

    public void OpenRewardView(
        ItemVO itemVo, Vector3 startPos, Action callBack = null, Transform endTrans = null, RewardType type = RewardType.SingleCoin,
        params object[] args)
    {
        var data = DataOf(itemVo, startPos, callBack, endTrans, type, args);
        data.endTrans = endTrans;
        ShowReward(data);
    }

    /// <summary>The same on a curve that bends one way or the other, always to the top bar's counter.</summary>
    public void OpenRewardViewDirect(
        ItemVO itemVo, Action callBack = null, Transform starTrans = null, Transform endTrans = null, RewardType type = RewardType.SingleCoin,
        bool isClockwise = true, params object[] args)
    {
        var data = DataOf(itemVo, starTrans.Exists() ? starTrans.Position : default, callBack, endTrans, type, args);
        data.isClockwise = isClockwise;
        ShowReward(data);
    }

    static CommonRewardViewData DataOf(ItemVO itemVo, Vector3 start, Action callBack, Transform endTrans, RewardType type, object[] args) => new()
    {
        rewardVo = itemVo,
        callBack = callBack,
        posStar = start,
        posEnd = endTrans.Exists() ? endTrans.Position : default,
        rewardType = type,
        paramsArgs = args,
    };

    static void ShowReward(CommonRewardViewData data) => ViewManager.Instance.ShowView<CommonRewardViewLogic>(data, ViewManager.ViewLayer.POP, false);
}
