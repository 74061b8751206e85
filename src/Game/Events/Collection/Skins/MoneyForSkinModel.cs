using QTK;

/// <summary>The shop of looks for coins, diamonds and stars. It keeps nothing: the picker sells, and the town knows what is owned.</summary>
public class MoneyForSkinModel : BaseModel
{
    public const string Guide = "Guide_3_001";
    const int OpenCondition = 37;

    public List<MoneyForSkinVO> GetConfigDataList() => StaticDataManager.instance.MoneyForSkinDataList.list;
    public bool CheckOpen() => StaticDataManager.instance.IsLoadFinish(false) && ConditionCtrl.GetConditionById(OpenCondition);

    /// <summary>Groups with something to buy, then complete ones, then those still to come.</summary>
    public List<MoneyForSkinCellData> GetAllCellDataList(List<MoneyForSkinVO> dataList)
        => [.. dataList.Select(_GetCellData).OrderBy(static group => !group.IsUnlocked ? 2 : group.IsComplete ? 1 : 0).ThenBy(static group => group.dataVO.id)];

    public MoneyForSkinCellData _GetCellData(MoneyForSkinVO dataVo)
    {
        _GetRewardDataList(dataVo.reward, out var looks, out int owned);
        return new() { dataVO = dataVo, rewardList = looks, unLockCount = owned };
    }

    /// <param name="reward">"kind|slot|look,currency|price;…"</param>
    public void _GetRewardDataList(string reward, out List<MoneyForSkinSmallCellData> rewardList, out int unLockCount)
    {
        var looks = new List<MoneyForSkinSmallCellData>();
        foreach (var entry in RewardText.Numbers(reward?.Replace(',', '|'), ';', '|'))
            if (entry is [var kind, var slot, var look, var currency, var price])
                looks.Add(new() { rewardIdx = looks.Count, rewardType = kind, slotId = slot, skinId = look, needItemId = currency, price = price });
        rewardList = [.. looks.OrderBy(static look => look.State switch { LookState.Buyable => 1, LookState.Owned => 3, _ => 2 })];
        unLockCount = looks.Count(static look => look.State == LookState.Owned);
    }

    /// <summary>Introduces the shop, once. On the evening on which it opens the day's gift has the player.</summary>
    public void CheckMoneyForSkinGuide()
    {
        var guides = GuideManager.Instance;
        if (guides.IsPlayGuide() || !CheckOpen() || QZStoryManager.Instance.isStorying || guides.mGuideModel.IsFinish(Guide)
            || Player.townTaskModel.HasDayGift)
            return;
        guides.HasOpenGuide = true;
        EventManager.Instance.DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, (int)GuideNewFunctionType.MoneyForSkin);
    }
}
