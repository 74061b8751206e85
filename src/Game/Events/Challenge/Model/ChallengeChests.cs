using QTK;

/// <summary>The chests of both maps, and which of them are earned and opened.</summary>
public sealed class ChallengeChests(ChallengeLevelModel challenge) : BaseModel
{
    public const int Closed = 0, Due = 1, Claimed = 2;
    public const int StarChest = 1, StepChest = 2;
    const string userChallengeRewardKey = "USER_CHALLENGE_REWARD_KEY";
    const string newChallengeRewardKey = "NEW_CHALLENGE_REWARD_KEY";

    public Dictionary<int, int> rewardStateDic = [], newRewardStateDic = [];
    /// <summary>The medals' chests of the older map, and of the one in steps.</summary>
    public List<IChallengeRewardVO> rewardVos = [], newRewardVos = [];
    /// <summary>The chests on the path, by step.</summary>
    public Dictionary<int, List<IChallengeRewardVO>> newStageRewards = [];
    public int max_star_num;

    /// <summary>On the map in steps.</summary>
    public bool AreAllOpen => OfSteppedMap.All(chest => GetRewardState(chest.id) == Claimed);

    IEnumerable<IChallengeRewardVO> OfSteppedMap => newRewardVos.Concat(newStageRewards.Values.SelectMany(static step => step));

    public void InitChallengeReward()
    {
        (rewardStateDic, newRewardStateDic, rewardVos, newRewardVos, newStageRewards) = ([], [], [], [], []);
        Restore(userChallengeRewardKey, text => rewardStateDic = DicFromJson<int, int>(text));
        Restore(newChallengeRewardKey, text => newRewardStateDic = DicFromJson<int, int>(text));
        foreach (var row in StaticDataManager.instance.challengeRewardMap.list)
        {
            if (row.version == 1)
                rewardVos.Add(row);
            else if (row is { version: 2, type: StarChest })
                newRewardVos.Add(row);
            else if (row is { version: 2, type: StepChest, Place: var (step, _) })
                newStageRewards[step] = [.. GetStageRewards(step), row];
            else
                continue;
            rewardStateDic.TryAdd(row.id, Closed);
        }
        max_star_num = rewardVos.Count > 0 ? rewardVos.Max(static row => row.need_num) : 0;
    }

    public void BeginAnew()
    {
        rewardStateDic = [];
        SaveRewardData();
        SaveItem(newChallengeRewardKey, DicToJson(newRewardStateDic));
    }

    public void CheckChallengeReward()
    {
        var record = challenge.challengeLevelVo;
        if (MarkEarned(record.isOpen ? rewardVos : record.newChallengeIsOpen ? OfSteppedMap : [], Due))
            SaveRewardData();
    }

    /// <summary>Progress has come from the server: the player opened these chests on the computer where he made it, so they pay nothing here.</summary>
    public void ClaimRestored()
    {
        MarkEarned(rewardVos.Concat(OfSteppedMap), Claimed);
        SaveRewardData();
    }

    /// <returns>A chest that waits to be opened, or null.</returns>
    public IChallengeRewardVO GetChallengeReward(int version, int type)
        => rewardStateDic.Where(static chest => chest.Value == Due).Select(static chest => StaticDataManager.instance.challengeRewardMap.GetItem(chest.Key))
            .FirstOrDefault(row => row?.version == version && row.type == type);

    public int GetRewardState(int _id) => rewardStateDic.GetValueOrDefault(_id);

    public void SetRewardState(int _id)
    {
        if (rewardStateDic.ContainsKey(_id))
            rewardStateDic[_id] = Claimed;
        SaveRewardData();
    }

    /// <summary>Pays a chest's items and marks it, in one tick. Whoever shows them lets the counters rise, and gives its costume.</summary>
    public void Claim(IChallengeRewardVO chest)
    {
        foreach (var item in chest.Items)
            Player.itemDataModel.Give(item.id, item.num, needNotice: false);
        SetRewardState(chest.id);
        ChallengeReport.ChallengeAnalytic(ChallengeReport.Claimed, chest.id);
    }

    /// <summary>The first that is not opened; the last when all are.</summary>
    public IChallengeRewardVO GetNextRewardVo() => newRewardVos.Find(row => GetRewardState(row.id) != Claimed) ?? newRewardVos.LastOrDefault();

    /// <summary>The medals that the chests before this one took.</summary>
    public int GetCostStar(IChallengeRewardVO vo) => newRewardVos.TakeWhile(row => row.id != vo.id).Select(static row => row.need_num).DefaultIfEmpty().Max();

    public List<IChallengeRewardVO> GetStageRewards(int step) => newStageRewards.GetValueOrDefault(step) ?? [];

    void SaveRewardData() => SaveItem(userChallengeRewardKey, DicToJson(rewardStateDic));

    bool MarkEarned(IEnumerable<IChallengeRewardVO> chests, int state)
    {
        bool hasChanged = false;
        foreach (var chest in chests)
        {
            hasChanged |= rewardStateDic.TryAdd(chest.id, Closed);
            bool isEarned = chest is { version: 2, type: StepChest, Place: var (_, level) }
                ? challenge.challengeLevelVo.maxChallengeLevelId >= level
                : challenge.CollectStarNum >= chest.need_num;
            if (isEarned && rewardStateDic[chest.id] == Closed)
                (rewardStateDic[chest.id], hasChanged) = (state, true);
        }
        return hasChanged;
    }
}
