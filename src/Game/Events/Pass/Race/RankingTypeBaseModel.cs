using System.Globalization;
using QTK;

/// <summary>A race of some days against the town's people: the player scores with won levels, the rivals with the clock.</summary>
public class RankingTypeBaseModel : ActivityBaseDataModel
{
    const int CoinsForOwnedLook = 100;

    public string rankingDataModelKey = "RANKING_DATA_KEY";
    public List<RankingPlayerVO> rankingPlayerVoList = [];
    public RankingPlayerVO localPlayerVO = new();
    /// <summary>By place.</summary>
    public List<List<ItemVO>> allRankNumRewardList = [];
    public RankingModelDataVO rankingModelData = new();

    public virtual LangTypeKey Title => LangTypeKey.Rank_Title;

    /// <summary>The closing day has come, and the player's place has a prize that waits.</summary>
    public bool IsRewardDue => GetStatus(true) == ActivityStatus.SHOW && OwedPrize is not null;

    /// <summary>The race is run, and the player has nothing to fetch.</summary>
    public bool IsSettled => GetStatus(true) == ActivityStatus.SHOW && OwedPrize is null;

    /// <summary>The player stands elsewhere than the list has last shown.</summary>
    public bool HasMoved => GetStatus(true) == ActivityStatus.PLAYING && localPlayerVO.rankNum > 0 && PlaceNow != localPlayerVO.rankNum;

    /// <summary>The server's races aren't shown without it.</summary>
    public bool LacksConnection => SDKManager.Instance.nativeManager.GetNetWorkStatus() == 0 && !CheckIsLocalContent();

    /// <summary>The player wins a tie.</summary>
    int PlaceNow
    {
        get
        {
            UpdatePlayerTotalScore();
            return 1 + rankingPlayerVoList.Count(player => player.totalScore > localPlayerVO.totalScore);
        }
    }

    /// <summary>Null without one, and once it is paid. Nobody wins by staying away.</summary>
    List<ItemVO> OwedPrize => rankingModelData is { hadGetReward: false, localPlayerScore: > 0 } ? GetRewardList(PlaceNow) : null;

    public override void InitModel()
    {
        base.InitModel();
        if (Restore(rankingDataModelKey, rankingModelData))
            TakeField();
    }

    public override void InitNewActivityData()
    {
        int[] people = Rivals.Draw();
        List<RankingPlayerVO> field = [new() { isLocal = true }];
        foreach (string group in GetParametersProperty("robotConfig").Split(';'))
            if (group.Split('|') is [var pace, var count] && float.TryParse(pace, CultureInfo.InvariantCulture, out float speed))
                for (int i = count.ToInt(0); i > 0; i--)
                {
                    int person = people[field.Count % people.Length];
                    field.Add(new() { id = field.Count, characterID = person, nickName = Rivals.NameOf(person), updateSpeed = speed });
                }
        rankingModelData = new() { playerVOList = field, maxPlayerNum = field.Count, lastEnterShowViewTime = activityDataVo.beginTime };
        TakeField();
    }

    /// <summary>A prize that nobody has fetched by now comes by letter.</summary>
    public override void ClearOldActivityData()
    {
        if (activityDataVo.activitySoleId.IsNotNullAndEmpty() && Now >= activityDataVo.endTime && OwedPrize is { } prize)
        {
            rankingModelData.hadGetReward = true;
            PrizeMail.Send($"{Title}", prize);
        }
        rankingPlayerVoList = [];
    }

    public override void SaveUserPBData()
    {
        base.SaveUserPBData();
        SaveItem(rankingDataModelKey, rankingModelData.ToJson());
    }

    /// <summary>After a look at the prize.</summary>
    public virtual void openRankingShowView() { }

    public bool judgeRankingIsOpen() => GetStatus(true) is ActivityStatus.PLAYING or ActivityStatus.SHOW;
    /// <summary>Who has won every level can still watch a race that he is in, but can't enter a new one.</summary>
    public bool HasIcon => judgeRankingIsOpen() && (MainLevel.IsLeft || GetLocalPlayerScore() > 0);
    public int GetLocalPlayerScore() => rankingModelData.localPlayerScore;

    /// <summary>Counts while the race is on, and for a level that was begun then. Once the prize is paid, the places stay as they are.</summary>
    public void AddLocalPlayerScore(int value)
    {
        if (!CountsWin || rankingModelData.hadGetReward)
            return;
        rankingModelData.localPlayerScore += value;
        SaveUserPBData();
    }

    /// <summary>Lets the rivals run up to now, or to the race's end.</summary>
    public void UpdatePlayerTotalScore()
    {
        localPlayerVO.totalScore = rankingModelData.localPlayerScore;
        long until = Math.Min(Now, activityDataVo.endTime);
        float hours = (until - rankingModelData.lastEnterShowViewTime) / 3600f;
        if (hours <= 0)
            return;
        rankingModelData.lastEnterShowViewTime = until;
        foreach (var rival in rankingPlayerVoList.Where(static player => !player.isLocal))
            rival.GetCurScore(hours);
        SaveUserPBData();
    }

    /// <summary>The field as it stands now. The player wins a tie.</summary>
    public List<RankingPlayerVO> GetViewShowList()
    {
        UpdatePlayerTotalScore();
        rankingPlayerVoList.Sort(static (a, b) => (b.totalScore, b.isLocal, b.id).CompareTo((a.totalScore, a.isLocal, a.id)));
        RankingPlayerVO.Number(rankingPlayerVoList);
        (localPlayerVO.nickName, localPlayerVO.characterID) = (Player.userDataModel.UserName, Player.userDataModel.CharacterID);
        return rankingPlayerVoList;
    }

    /// <param name="normal">When it last popped up: a sign of <see cref="MainPopModel"/>.</param>
    public ActivityPopType GetActivityPopType(int normal) => GetStatus(true) switch
    {
        ActivityStatus.PLAYING when !MainLevel.IsLeft => ActivityPopType.None,
        ActivityStatus.PLAYING when normal != MainPopModel.ShownToday => ActivityPopType.Normal,
        ActivityStatus.PLAYING when !GetBeginHadPopStatus() => ActivityPopType.Begin,
        ActivityStatus.SHOW when !GetEndHadPopStatus() && !IsSettled => ActivityPopType.End,
        _ => ActivityPopType.None,
    };

    /// <summary>Null for a place without a prize. Who wins again has the look already, and gets coins for it.</summary>
    public List<ItemVO> GetRewardList(int rankNum)
    {
        if (allRankNumRewardList.ElementAtOrDefault(rankNum - 1) is not { Count: > 0 } rewards)
            return null;
        var prize = rewards.FindAll(static reward => !EventPrizes.IsOwnedLook(reward));
        if (prize.Count < rewards.Count)
            PuzzlePassModel.MergeNormalReward(prize = prize.ConvertAll(static reward => reward.Copy()), EventPrizes.CoinsInstead(CoinsForOwnedLook));
        return prize;
    }

    /// <summary>The winner's costume, or null.</summary>
    public ItemRewardVO GetFirstSlotReward() => (ItemRewardVO)GetRewardList(1)?.Find(RewardPicture.IsCostume);

    public Dictionary<string, object> GetRankStartAnalyticData() => new()
    {
        ["g_level_id"] = StoreReports.Level, ["g_task_id"] = StoreReports.DoingTask, ["g_coin_num"] = StoreReports.Coins,
        ["g_diamonds_num"] = StoreReports.Diamonds, ["g_task_star"] = CountOf((int)EItemID.Star),
    };

    public Dictionary<string, object> GetRankEndAnalyticData() => new(GetRankStartAnalyticData())
    {
        ["g_bulb_num"] = CountOf(2002), ["g_firecracker_num"] = CountOf(2003), ["g_lightning_num"] = CountOf(2001), ["g_rank_num"] = localPlayerVO.rankNum,
    };

    protected static int CountOf(int item) => Player.itemDataModel.GetItemNum(item);

    void TakeField()
    {
        rankingPlayerVoList = rankingModelData.playerVOList;
        localPlayerVO = rankingPlayerVoList.Find(static player => player.isLocal) ?? new();
        allRankNumRewardList = [.. GetParametersProperty("rankReward").Split(';').Select(static place => new List<ItemVO>(RewardText.Prizes(place, ',', '|')))];
    }
}
