namespace QTK;

/// <summary>How far the player is with the boxes that decorating earns: two for each step, which the table calls an area.</summary>
public sealed class CosplayRewardDataVO : BaseVO
{
    const int BoxesPerArea = 2;

    public int cAreaID = 1;
    /// <summary>The boxes of this area that have been opened, separated by ';'.</summary>
    public string rewardPro = "";

    [NonSerialized] public UserTag userTag;
    /// <summary>The rows for this kind of player, or else the usual ones; null when there are none.</summary>
    [NonSerialized] public List<CosplayRewardVO> curCosplayRewardList;

    readonly Dictionary<UserTag, List<CosplayRewardVO>> cosplayRewardDic =
        StaticDataManager.instance.CosplayReward.list.GroupBy(static row => row.UserTag).ToDictionary(static rows => rows.Key, static rows => rows.ToList());

    public CosplayRewardDataVO() => SwitchCosplayRewardVOByUserTag();

    public void SwitchCosplayRewardVOByUserTag()
    {
        if (Enum.TryParse(Player.userTagModel.GetUserTag(), out UserTag tag))
            (userTag, curCosplayRewardList) = (tag, cosplayRewardDic.GetValueOrDefault(tag) ?? cosplayRewardDic.GetValueOrDefault(UserTag.natural));
    }

    public CosplayRewardVO GetCosplayRewardVOByAreaId(int areaID) => curCosplayRewardList?.Find(row => row.areaID == areaID);

    /// <summary>How many dressed slots the areas before this one have asked for.</summary>
    public int TotalPreMaxPro(int areaID) => curCosplayRewardList?.Where(row => row.areaID < areaID).Sum(static row => row.needNumber2) ?? 0;

    public List<string> GetReward() => [.. rewardPro.Split(';', StringSplitOptions.RemoveEmptyEntries)];
    public bool IsGotted(int idx) => IdList.Read(rewardPro, ';').Contains(idx);

    /// <summary>With the second box the next area begins.</summary>
    public void AddReward(int idx)
    {
        if (IsGotted(idx))
            return;
        rewardPro += rewardPro.Length == 0 ? $"{idx}" : $";{idx}";
        if (GetReward().Count >= BoxesPerArea)
            (cAreaID, rewardPro) = (cAreaID + 1, "");
    }
}
