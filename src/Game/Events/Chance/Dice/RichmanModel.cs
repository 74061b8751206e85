using QTK;

/// <summary>The board game: won levels bring dice, and the cell on which the token stops pays. Dice that are left at the end are swapped.</summary>
public class RichmanModel : ActivityBaseDataModel, ILevelRewardSource
{
    public const string saveDataKey = "KEY_RICHMAN_DATA";
    public const int CellsOnPage = 30;
    const int GoldDice = (int)EItemID.GoldDice, Faces = 6;

    public RichmanModelDataVO modelDataVO = new();
    /// <summary>How far the token has been seen to walk.</summary>
    public int m_OldGridIdx;

    public static List<RichmanRewardVO> Cells => StaticDataManager.instance.RichmanRewardDataList.list;
    public static int LastCell => Cells.Count - 1;

    static ItemDataModel Items => Player.itemDataModel;
    static RichManGiftModel Gifts => Player.richManGiftModel;

    public override void InitData() => (activityTypeId, isUpdateDataSelf) = ("1023", true);

    public override void InitModel()
    {
        base.InitModel();
        modelDataVO = new();
        Restore(saveDataKey, modelDataVO);
        Mend(ref modelDataVO.countGeneral, 0, ItemDataModel.MostOfAnItem, "the number of dice");
        Mend(ref modelDataVO.currentIdx, 0, Math.Max(0, LastCell), "the token's cell");
    }

    public override void InitNewActivityData(ActivityVO modelData)
    {
        // A run that ended while the game was closed takes its board with it.
        GetStatus(false);
        ClearOldActivityData();
        InitCommonDataCoverage(modelData);
        if (GetParametersProperty("StartDice") is { Length: > 0 } dice)
            modelDataVO.countGeneral = Math.Max(0, dice.ToInt());
        if (GetParametersProperty("RichManC") is { Length: > 0 } videos)
            Gifts.OpenNewPeriedRichGift(videos, activityDataVo.activitySoleId);
        RichmanReports.Start();
    }

    /// <summary>Dice that are still there are swapped all the same: what they are worth comes by letter.</summary>
    public override void ClearOldActivityData()
    {
        if (activityDataVo.activitySoleId.IsNullOrEmpty())
            return;
        RichmanReports.End();
        if (GetOverConversionItemData() is { num: > 0 } item)
            PrizeMail.Send("Richman_title", [item]);
        modelDataVO.countGeneral = 0;
    }

    public override void ClearOldServerData()
    {
        modelDataVO = new();
        Gifts.ClearPeriedRichGiftData();
    }

    public override void SaveUserPBData()
    {
        base.SaveUserPBData();
        SaveItem(saveDataKey, modelDataVO.ToJson());
    }

    /// <summary>Levels still bring dice, or some are left to roll or to swap.</summary>
    public bool HasIcon => CheckOpen() && (MainLevel.IsLeft || GetOwnGeneralItemCount() > 0 || IsPlaying() && GetDiceGoldCount() > 0 && !IsAtPicnic);
    public bool IsAtPicnic => modelDataVO.currentIdx >= LastCell;
    public bool IsPlaying() => GetStatus(true) == ActivityStatus.PLAYING;
    public override int GetPassStageLimit() => Math.Max(1, GetParametersProperty("LevelLimit").ToInt());
    public bool CheckRedPointState() => IsPlaying() && GetOwnGeneralItemCount() > 0;

    public int GetOwnGeneralItemCount() => modelDataVO.countGeneral;

    public void AddOwnGeneralItemCount(int addNum)
    {
        modelDataVO.countGeneral = Math.Max(0, modelDataVO.countGeneral + addNum);
        SaveUserPBData();
    }

    public int GetDiceGoldCount() => Items.GetItemNum(GoldDice);

    /// <summary>Adds so many golden dice, or takes them.</summary>
    public void SetDiceGoldCount(int num)
    {
        if (num > 0)
            Items.Give(GoldDice, num, InfoReportSource.RichMan);
        else if (num < 0)
            Items.Spend(GoldDice, -num, InfoReportSource.RichMan);
    }

    /// <param name="isAnim">Where the token is seen, which may be on its way.</param>
    public int GetGirdIdx(bool isAnim) => isAnim ? Math.Min(m_OldGridIdx, modelDataVO.currentIdx) : modelDataVO.currentIdx;

    public void SetGirdIdx(int girdIdx)
    {
        modelDataVO.currentIdx = girdIdx;
        modelDataVO.recordList.Add(girdIdx);
        SaveUserPBData();
    }

    public bool CheckRecordListByIdx(int idx) => modelDataVO.recordList.Contains(idx);

    /// <returns>1 to 6, by the weights of the cells ahead; 0 on the last cell.</returns>
    public int GetRandomStepCount(int startStep)
    {
        var ahead = Cells.Skip(startStep + 1).Take(Faces).ToList();
        int drawn = Rng.Shared.Next(ahead.Sum(static cell => cell.Weight)), sum = 0;
        return ahead.FindIndex(cell => (sum += cell.Weight) >= drawn) + 1;
    }

    /// <summary>Spends a die, moves the token no further than the last cell, and pays that cell.</summary>
    /// <returns>What it paid.</returns>
    public List<ItemVO> Move(int steps, bool isGold)
    {
        m_OldGridIdx = modelDataVO.currentIdx;
        SetGirdIdx(Math.Min(m_OldGridIdx + steps, LastCell));
        var rewards = RewardsOf(Cells[modelDataVO.currentIdx]);
        rewards.ForEach(static item => Items.Give(item.id, item.num));
        if (isGold)
            SetDiceGoldCount(-1);
        else
        {
            AddOwnGeneralItemCount(-1);
            RichmanReports.DieUsed();
        }
        return rewards;
    }

    public static List<ItemVO> RewardsOf(RichmanRewardVO cell) => RewardText.Items(Gifts.HasGoldRoad() ? cell.GoldReward : cell.Reward, ',', '|');

    /// <summary>The dice for a won level, given at once; null for a level that doesn't count.</summary>
    public ItemVO GetSettlementNeedAddItemData(int levelNum)
    {
        if (!CountsWin)
            return null;
        int count = Gifts.GetDoubleDiceEndtime() > 0 ? 2 : 1;
        RichmanReports.DiceGained(count);
        AddOwnGeneralItemCount(count);
        return new() { id = (int)EItemID.RichManDice, num = count };
    }

    public ItemVO GiveLevelReward(int level) => GetSettlementNeedAddItemData(0);

    /// <summary>Counts a won level; after a few the board pops up until it has been opened.</summary>
    public bool CheckSettlementAutoPop()
    {
        if (!CheckOpen())
            return false;
        passStageAutoPopIdx = IsPlaying() ? passStageAutoPopIdx + 1 : 0;
        if (CheckPassStageAutoPopIdx())
            MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.RICHMAN, isForcePop = true });
        return true;
    }

    /// <summary>What the dice that are left are worth; an empty item when the run names no swap.</summary>
    public ItemVO GetOverConversionItemData()
        => RewardText.Numbers(GetParametersProperty("Conversion"), ';', '|') is [[> 0 and var ratio, > 0 and var item]]
            ? new() { id = item, num = (modelDataVO.countGeneral + ratio - 1) / ratio }
            : new();

    /// <summary>Swaps the dice that are left, and ends the run.</summary>
    public ItemVO ClaimConversion()
    {
        var item = GetOverConversionItemData();
        if (item.num > 0)
            ChancePrizes.GiveItem(item, InfoReportSource.RichMan);
        modelDataVO.countGeneral = 0;
        StopActivity("", false);
        return item;
    }

    /// <returns>Whether the player has the guide still before them.</returns>
    public bool CheckGuideRichman(bool isShow)
    {
        bool isDue = !GuideManager.Instance.mGuideModel.IsFinish("Guide_5_021");
        if (isDue && isShow)
            EventManager.Instance.DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, GuideNewFunctionType.Richman);
        return isDue;
    }
}
