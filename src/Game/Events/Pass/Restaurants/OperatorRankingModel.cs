using System.Globalization;
using QTK;

/// <summary>Who runs the best restaurant, by prosperity and then by costumes. It never ends; every Monday the player's place is paid by mail.</summary>
public class OperatorRankingModel : BaseModel
{
    public const string operatorRankingDataModelKey = "OPERATOR_RANKING_DATA_KEY";
    public const int totalRobotNum = 50;

    const string Report = "g_ManagementRanking";
    const int Condition = 36, Ahead = 32, Fastest = 5, Step = 300, Day = 86400, Signs = 6, Houses = 48;
    /// <summary>The points of prosperity by which each rival ahead is better than the one before. A day's play brings more.</summary>
    const int Gap = 15;

    public OperatorRankingDataVO operatorRankingDataVo = new();

    readonly OperatorRankingPlayerVO localPlayerVO = new() { isLocal = true };

    static long Now => TimeManager.Instance.GetTimeStamp(true);
    OperatorRankingDataVO Record => operatorRankingDataVo;

    /// <summary>For the places 1, 2, 3, 4 to 10, 11 to 50 and 51.</summary>
    static string[] Bands => Constant("OperatorRankRewardConfig").Split('#');

    public override void InitModel() => Restore(operatorRankingDataModelKey, text => operatorRankingDataVo = Json.Read<OperatorRankingDataVO>(text) ?? new());
    public void SaveUserData() => SaveItem(operatorRankingDataModelKey, Json.Write(Record));

    /// <summary>The first yes founds the rivals.</summary>
    public bool JudgeOperatorRankingSysIsOpen()
    {
        if (!StaticDataManager.instance.IsLoadFinish(false) || !ConditionCtrl.GetConditionById(Condition))
            return false;
        if (Record is { lastOpenViewTime: >= 1, growsByTable: true })
            return true;
        operatorRankingDataVo = new() { lastOpenViewTime = Now, growsByTable = true };
        CreateOperatorRankingRobot();
        SaveUserData();
        return true;
    }

    public void CreateOperatorRankingRobot()
    {
        var own = GetLocalPlayerVo();
        var rivals = new OperatorRankingPlayerVO[totalRobotNum];
        for (int i = 0; i < rivals.Length; i++)
        {
            int behind = i < Ahead ? 0 : Rng.Shared.Next(1, 4);
            rivals[i] = new() { prosperityLevel = Math.Max(1, own.prosperityLevel - behind) };
            if (i < Ahead)
                rivals[i].Earn(Gap * (i + 1));
            rivals[i].InitSkinNum(own, GetSkinInitCoingNum());
        }
        string[] paces = (Constant("OperatorRankd2Config") + ";").Split(';');
        Rng.Shared.Shuffle(rivals);
        for (int i = 0; i < Fastest + Ahead; i++)
            rivals[i].constantD2 = AnyOf(paces[i < Fastest ? 0 : 1], ',');
        Record.robotPlayerList = [.. rivals];
        FindOwners();
    }

    /// <summary>
    /// New restaurants need somebody who runs them, and so do those whose owner now works for the player. In older saves the tale's own people had some,
    /// and others gave several their name.
    /// </summary>
    void FindOwners()
    {
        var namesakes = new HashSet<int>();
        var ownerless = Record.robotPlayerList.FindAll(rival => !Rivals.IsFree(rival.characterID)
            || BearsName(rival.characterID, rival.nickName) && !namesakes.Add(rival.characterID));
        if (ownerless.Count == 0)
            return;
        var taken = Record.robotPlayerList.Except(ownerless).Select(static rival => rival.nickName).ToHashSet();
        var places = Places(Array.FindAll(Rivals.Draw(), Rivals.IsFree))
            .Where(place => !taken.Contains(place.Name) && !(namesakes.Contains(place.Owner) && BearsName(place.Owner, place.Name)));
        foreach (var (rival, place) in ownerless.Zip(places))
            (rival.characterID, rival.nickName) = place;
        SaveUserData();
    }

    static bool BearsName(int owner, string restaurant) => restaurant.Contains(Rivals.NameOf(owner));

    /// <summary>Everybody gives one restaurant their own name. There are more restaurants than people: the others are called after a thing.</summary>
    static IEnumerable<(int Owner, string Name)> Places(int[] people) => people
        .Select(static person => (person, LocalizedLang.GetUIValueByKey($"Ranking_sign{person % Signs + 1}").Replace("{#1}", Rivals.NameOf(person))))
        .Concat(Enumerable.Range(0, Houses).Select(house => (people[house % people.Length], LocalizedLang.GetUIValueByKey($"Ranking_house{house + 1}"))));

    public int GetAddSkinNum() => (int)AnyOf(Constant("OperatorRankSkinConfig"), ';');
    public int GetSkinInitCoingNum() => (int)AnyOf(Constant("OperatorRankinitializationSkinConfig"), ';');

    /// <param name="timeStamp">Up to when the rivals grow; 0 for now.</param>
    public void UpdateOperatorRankingPlayerInfo(long timeStamp)
    {
        long elapsed = (timeStamp > 0 ? timeStamp : Now) - Record.lastOpenViewTime;
        if (elapsed < Step)
            return;
        Record.lastOpenViewTime += elapsed;
        foreach (var rival in Record.robotPlayerList)
        {
            rival.lastProsperityLevel = rival.prosperityLevel;
            rival.Earn(rival.constantD2 * elapsed / Day);
            rival.skinNum += GetAddSkinNum() * ((int)(rival.prosperityLevel * 10) - (int)(rival.lastProsperityLevel * 10));
        }
        SaveUserData();
    }

    public OperatorRankingPlayerVO GetLocalPlayerVo()
    {
        (localPlayerVO.nickName, localPlayerVO.characterID) = (Player.userDataModel.UserName, Player.userDataModel.CharacterID);
        localPlayerVO.prosperityLevel = ProsperityLevelManager.Instance.GetCurProsperityLevel();
        localPlayerVO.skinNum = Player.cosplayDataModel.GetAllCosplayUnLock();
        return localPlayerVO;
    }

    /// <summary>The best fifty of now.</summary>
    public List<OperatorRankingPlayerVO> GetViewShowPlayerList()
    {
        // A game that has stayed open over Monday settles the week before the rivals grow past it.
        SendOperatorRankingRewardEmail();
        FindOwners();
        return [.. OrderAt(Now).Take(totalRobotNum)];
    }

    public List<List<ItemVO>> GetOperatorRewardList() =>
    [
        .. Bands.Select(static band => RewardText.Mail(band).Where(static entry => entry.reward_Type == EMoreRewardType.Item)
            .Select(static entry => new ItemVO { id = entry.reward_id, num = entry.reward_num }).ToList()),
    ];

    /// <summary>Sends last week's prize, once.</summary>
    public void SendOperatorRankingRewardEmail()
    {
        int daysSince = ((int)WallClock.Today.DayOfWeek + 6) % 7;
        long monday = new DateTimeOffset(WallClock.Today.AddDays(-daysSince)).ToUnixTimeSeconds();
        // What was settled while the clock was ahead is still to come.
        if (TimeManager.BeginNow(ref Record.lastOpenViewTime) | TimeManager.BeginNow(ref Record.newSendEmailTime))
            SaveUserData();
        if (!JudgeOperatorRankingSysIsOpen() || Record.lastOpenViewTime >= monday || Record.newSendEmailTime >= monday)
            return;
        Record.newSendEmailTime = monday;
        SaveUserData();
        OrderAt(daysSince == 0 ? Now : monday);
        int rank = localPlayerVO.rankNum;
        if (Bands.ElementAtOrDefault(rank switch { <= 3 => rank - 1, <= 10 => 3, <= totalRobotNum => 4, _ => 5 }) is not { Length: > 0 } rewards)
            return;
        SendRewardEventDot(rank);
        PrizeMail.Send("Ranking", rewards);
    }

    /// <param name="viewId">1 the ranking, 2 its prizes.</param>
    public void OperatorViewOpenEventDot(int viewId) => AnalyticInit.Send(Report, new
    {
        interface_open_level_id = StoreReports.Level, interface_open_task_id = StoreReports.DoingTask, interface_open_coin_number = StoreReports.Coins,
        interface_open_diamonds_num = StoreReports.Diamonds, g_task_star = Player.itemDataModel.GetItemNum((int)EItemID.Star),
        interface_open_prosperity_level = GetLocalPlayerVo().ShownLevel(), interface_open_skin_num = localPlayerVO.skinNum,
        interface_open_user_ranking = localPlayerVO.rankNum, interface_open_id = viewId,
    });

    public void SendRewardEventDot(int rankNum) => AnalyticInit.Send(Report, new { get_award_num = rankNum });

    /// <summary>All that can be had without the seasons and races: whoever owns those too is ahead of every rival.</summary>
    static int EverydayLooks => StoryDataManager.Instance.GetAllCosplayList()?.Count(static look => look.id is > 0 and <= SlotBuilding.LastPlainCostume) ?? 0;

    static string Constant(string key) => StaticDataManager.instance.getConfigConstant(key, "");

    static float AnyOf(string list, char between)
    {
        string[] entries = list.Split(between);
        return float.TryParse(entries[Rng.Shared.Next(entries.Length)], CultureInfo.InvariantCulture, out float number) ? number : 0;
    }

    /// <summary>The player wins a tie.</summary>
    List<OperatorRankingPlayerVO> OrderAt(long time)
    {
        UpdateOperatorRankingPlayerInfo(time);
        int looks = EverydayLooks;
        Record.robotPlayerList.ForEach(rival => rival.skinNum = Math.Min(rival.skinNum, looks));
        var ordered = Record.robotPlayerList.Append(GetLocalPlayerVo()).OrderByDescending(static one => (one.ShownLevel(), one.skinNum, one.isLocal)).ToList();
        RankingPlayerVO.Number(ordered);
        return ordered;
    }
}
