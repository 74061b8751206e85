/*
 * Runs a reward track season by season: won levels bring pieces, pieces buy levels, and a reached
 * level opens a free reward and, with the permit, a golden one. OpenPuzzlePassActivityLogic closes
 * an expired season through GetStatus, picks an entry with NextSeason and lets Begin build a new
 * record or take over the server's progress. Progress goes both to the local save and to server
 * items. Static data must be loaded and the server compared before a season is opened or closed
 * this way. Rewards left unclaimed at the end are mailed before the season is cleared.
 */
using QTK;
using static ServerKey;

/// <summary>Rewards for levels won in a season. One season follows another; the server's save keeps enough to go on with it on another device.</summary>
public class PuzzlePassModel : BaseModel, ILevelRewardSource
{
    public const int buyPermitProductID = 67, buyOneLevelProductID = 68, buyAllLevelProductID = 69;
    public const string userPuzzlePassDataKey = "PUZZLE_PASS_Activity_Data_Key";

    /// <summary>
    /// IosIds is how far shop ids on iOS lie above the product ids here; VerifyOrderCallback takes
    /// it off, so 1068 becomes 68.
    /// </summary>
    const int Condition = 39, Skins = 4, SecondsPerDay = 86400, IosIds = 1000;
    /// <summary>Counts players whose pass has nothing more to collect.</summary>
    const int PassMarker = int.MaxValue;

    /// <summary>
    /// Begin and SyncSeasonByServer put a new object here, so a reference held across a season
    /// change points at the old record.
    /// </summary>
    public UserPuzzlePassDataVO userPuzzlePassDataVO = new();
    public GameObject puzzlePassView;
    /// <summary>The next look at its icon shows something coming in.</summary>
    public bool playIconCollectAnim;
    /// <summary>A costume of the track is being looked at.</summary>
    public bool singlePreviewEvent;

    (int Id, List<IPuzzlePassVO> Rows) track = (0, []);

    /// <summary>1 to 4: the skins take turns.</summary>
    public int Skin => (Math.Max(1, Record.puzzlePassID) - 1) % Skins + 1;

    static ServerManager Server => ServerManager.Instance;
    static long Now => TimeManager.Instance.GetTimeStamp(true);
    UserPuzzlePassDataVO Record => userPuzzlePassDataVO;
    /// <summary>
    /// Relies on the rows standing in level order from 1: at level 3 the first three rows are the
    /// reached ones.
    /// </summary>
    IEnumerable<IPuzzlePassVO> Reached => GetPuzzlePassVOList().Take(Record.userPuzzlePassLevel);

    public override void InitModel() => Restore(userPuzzlePassDataKey, userPuzzlePassDataVO);
    public void SaveUserData() => SaveItem(userPuzzlePassDataKey, Record.ToJson());

    /// <summary>Starts the next season if none is running.</summary>
    public void OpenPuzzlePassActivityLogic()
    {
        if (!StaticDataManager.instance.IsLoadFinish(false) || !ConditionCtrl.GetConditionById(Condition) || !ProductModel.Instance.canUseServerShop
            || !Server.IsCompared)
            return;
        InitNewActivityData();
        EventManager.Instance.DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_PuzzlePassBtn);
    }

    /// <summary>
    /// GetStatus comes first because it also closes an expired season and empties its server entry,
    /// which NextSeason would otherwise read.
    /// </summary>
    public void InitNewActivityData()
    {
        // A season lives on won levels: without any left there is nothing to collect, and a golden ticket would be paid for in vain.
        if (GetStatus() == ActivityStatus.PLAYING || !MainLevel.IsLeft || NextSeason() is not { } entry || !Begin(entry))
            return;
        // Written only after Begin, which compares the server's note with the new id: an earlier
        // write would make another season's leftover marks look like this one's.
        Server.SaveServerItem(puzzlePassStartTimeKey, $"{Record.puzzlePassID};{Record.startTime}");
        Server.SaveServerItem(puzzlePassConfigKey, entry);
        // A season taken over from another device may already have run out, so the status is asked
        // again.
        if (!Record.isHadJudgePuzlePassView && GetStatus() == ActivityStatus.PLAYING)
            PuzzlePassPop.Ask();
        SaveUserData();
    }

    /// <summary>The player has taken the server's game: its season takes the place of ours, or the end of its last one.</summary>
    public void SyncSeasonByServer()
    {
        if (StartOnServer() is not { Id: > 0 and var id })
            return;
        // A matching entry means the season is still open there, and Begin loads its progress. A
        // closed season has had its entry emptied, so a bare record keeps its id: with both times
        // 0 the status is NONE, and the next season is id + 1.
        if (IdOf(Server.GetServerItem(puzzlePassConfigKey)) != id || !Begin(Server.GetServerItem(puzzlePassConfigKey)))
            userPuzzlePassDataVO = new() { isHadJudgePuzlePassView = Record.isHadJudgePuzlePassView, puzzlePassID = id };
        SaveUserData();
    }

    /// <summary>This call also ends a season whose time is over, once it is known that no other computer has done so.</summary>
    public virtual ActivityStatus GetStatus()
    {
        // Both times are 0 before the first season and after ClearOldActivityData, which keeps a
        // finished season from being closed twice.
        if (!StaticDataManager.instance.IsLoadFinish(false) || Record is { startTime: 0, endTime: 0 })
            return ActivityStatus.NONE;
        if (SecondsLeft() > 0)
            return ActivityStatus.PLAYING;
        // Without the comparison the season reads as END but stays unclosed, and a later call
        // closes it.
        if (Server.IsCompared)
            ClearOldActivityData();
        return ActivityStatus.END;
    }

    /// <summary>Seconds to the end; 0 while there is none.</summary>
    public long GetCountDownTime(ActivityStatus status = ActivityStatus.DEFAULE_PARAM)
        => (status == ActivityStatus.DEFAULE_PARAM ? GetStatus() : status) == ActivityStatus.PLAYING ? SecondsLeft() : 0;

    public List<IPuzzlePassVO> GetPuzzlePassVOList() => RowsOf(Record.puzzlePassID);
    public int GetUserCurPuzzlePassLevel() => Record.userPuzzlePassLevel;
    public bool JudgeIsMaxLevel() => Record.userPuzzlePassLevel >= GetPuzzlePassVOList().Count;
    public IPuzzlePassVO GetMaxPazzlePassLevelVO() => GetPuzzlePassVOList().LastOrDefault();

    /// <summary>Null at the top.</summary>
    /// <param name="curLevel">Below 0 the player's.</param>
    public IPuzzlePassVO GetNextPuzzlePassVO(int curLevel = -1)
        => GetPuzzlePassVOList().ElementAtOrDefault(curLevel < 0 ? Record.userPuzzlePassLevel : curLevel);

    /// <summary>
    /// Looks strictly above the level: with big rewards at 10 and 20, level 10 gives 20. Past the
    /// last one the final row stands in, so null comes only from an empty track.
    /// </summary>
    public IPuzzlePassVO GetNextBigRewardVO(int level)
        => GetPuzzlePassVOList().Find(row => row.level > level && row.is_special == 1) ?? GetMaxPazzlePassLevelVO();

    /// <summary>What every won level brings; a count of 0 while there is no pass.</summary>
    public ItemVO GetPuzzlePassCollectItem() => Record.puzzlePassCollectItem;

    public int GetPuzzlePassCollectItemNum() => Record.puzzlePassCollectItem.id < 1 ? 0 : Player.itemDataModel.GetItemNum(Record.puzzlePassCollectItem.id);
    public bool JedgeCanUpgrade() => GetPuzzlePassCollectItemNum() is >= 1 and var pieces && pieces >= GetNextPuzzlePassVO()?.exp;

    /// <summary>
    /// Gives null when there is no season item, when a win brings no pieces or when the track is
    /// finished; the last two are counted under PassMarker. The pieces given here raise no level
    /// until PuzzlePassUpgradeLogic spends them.
    /// </summary>
    public ItemVO GiveLevelReward(int level)
    {
        var (item, items) = (GetPuzzlePassCollectItem(), Player.itemDataModel);
        bool isDone = JudgeIsMaxLevel();
        if (item.id == 0)
            return null;
        if (item.num < 1)
            items.GetItem(PassMarker, 1, EItemChgReason.RewardGameOver, InfoReportSource.UIGame);
        if (isDone)
            items.GetItem(PassMarker, 2, EItemChgReason.RewardGameOver, InfoReportSource.UIGame);
        if (item.num < 1 || isDone)
            return null;
        playIconCollectAnim = true;
        items.GetItem(item.id, 1, EItemChgReason.RewardGameOver, InfoReportSource.UIGame);
        items.Give(item.id, item.num, needNotice: false);
        return item.Copy();
    }

    /// <summary>Spends pieces on as many levels as they pay for.</summary>
    public bool PuzzlePassUpgradeLogic()
    {
        // Climbs in a local variable and stores the result once. With 25 pieces at level 3 and
        // steps of 10, it spends 10 twice, ends at level 5 and leaves 5 pieces. At the top the
        // next row is null and the loop stops.
        int level = Record.userPuzzlePassLevel, item = Record.puzzlePassCollectItem.id;
        for (; item >= 1 && GetNextPuzzlePassVO(level) is { } next && GetPuzzlePassCollectItemNum() >= next.exp; level++)
            Player.itemDataModel.Spend(item, next.exp);
        if (level == Record.userPuzzlePassLevel)
            return false;
        ChangePuzzlePassLevel(level);
        return true;
    }

    public void ChangePuzzlePassLevel(int level)
    {
        // The clamp lets a caller pass any number: buying all levels sends int.MaxValue, and a
        // single level bought at the top changes nothing.
        Record.userPuzzlePassLevel = Math.Clamp(level, 0, GetPuzzlePassVOList().Count);
        Server.SaveServerItem(puzzlePassLevelKey, Record.userPuzzlePassLevel.ToString());
        SaveUserData();
    }

    public void SetSurplusCollectItemNum()
    {
        Record.lastTimeCollectItemNum = GetPuzzlePassCollectItemNum();
        SaveUserData();
    }

    public bool IsReached(IPuzzlePassVO row, bool golden) => row.level <= Record.userPuzzlePassLevel && (!golden || JudgeIsGetPuzzlePassPermit());
    /// <summary>
    /// The list may be shorter than the track; a missing mark reads as 0, not claimed. Level 1
    /// stands at index 0.
    /// </summary>
    public bool IsClaimed(IPuzzlePassVO row, bool golden) => ClaimsOf(golden).ElementAtOrDefault(row.level - 1) == 1;
    public bool CanClaim(IPuzzlePassVO row, bool golden) => row.HasReward(golden) && IsReached(row, golden) && !IsClaimed(row, golden);
    /// <summary>
    /// Levels still bring pieces, or something waits on the track. Whoever has paid for the golden pass can still buy the steps that no level reaches.
    /// </summary>
    public bool HasIcon => GetCountDownTime(ActivityStatus.DEFAULE_PARAM) > 0
        && (MainLevel.IsLeft || JudgeIsHadNotClaimReward() || JedgeCanUpgrade() || JudgeIsGetPuzzlePassPermit() && !JudgeIsMaxLevel());
    public bool JudgeIsHadNotClaimReward() => Reached.Any(row => CanClaim(row, false) || CanClaim(row, true));

    /// <summary>Marks a reward and pays it. False when it isn't due: after the season's end it has gone by mail.</summary>
    public bool Claim(IPuzzlePassVO row, bool golden)
    {
        // GetStatus must run before the reward is judged: if time is up it may mail the open
        // rewards now, and paying here as well would give them twice.
        if (GetStatus() != ActivityStatus.PLAYING || !CanClaim(row, golden))
            return false;
        // Marked before it is paid, so that a repeated call during the payment finds it claimed.
        SetRewardGetStatus(row.level - 1, golden);
        if (row.GetItemReward(golden) is { } item)
            Player.itemDataModel.Give(item.id, item.num, Skin == 2 ? InfoReportSource.PuzzlePass2 : InfoReportSource.PuzzlePass);
        if (row.GetCostume(golden) is var (slot, costume))
            Player.cosplayDataModel.Give(slot, costume);
        PuzzlePassEventDot(("g_claim_num", row.NumberOf(golden)), ("g_claim_type", golden ? 2 : 1), ("g_claim_id", row.level));
        return true;
    }

    public void SetRewardGetStatus(int index, bool golden)
    {
        var claims = ClaimsOf(golden);
        // A fresh list is empty, so zeros fill it to the track's length first: on 30 levels, index
        // 2 gives 30 entries with a 1 in third place. An index beyond the track marks nothing.
        while (claims.Count < GetPuzzlePassVOList().Count)
            claims.Add(0);
        if (index < claims.Count)
            claims[index] = 1;
        Server.SaveServerItem(golden ? puzzlePassGoldenRewardGetStatusKey : puzzlePassFreeRewardGetStatusKey, Json.Write(claims));
        SaveUserData();
    }

    public ShopVO GetPermitProduct() => Player.shopDataModel.GetShopVOById(buyPermitProductID);
    public ShopVO GetBuyOneLevelProduct() => Player.shopDataModel.GetShopVOById(buyOneLevelProductID);
    public ShopVO GetBuyAllLevelProduct() => Player.shopDataModel.GetShopVOById(buyAllLevelProductID);

    /// <summary>
    /// Two sources count: the flag, which also comes back from the server, and the shop's purchase
    /// record, which ClearOldActivityData removes so that it does not open the next season's golden
    /// side.
    /// </summary>
    public bool JudgeIsGetPuzzlePassPermit()
        => Record.getPermit == 1 || GetPermitProduct() is { } permit && ProductModel.Instance.isProductPurchasedByShopId(permit.id);

    public void VerifyOrderCallback(ShopVO shopInfo)
    {
        switch (shopInfo.id - (SDKManager.Instance.platform == "ios" ? IosIds : 0))
        {
            case buyOneLevelProductID:
                ChangePuzzlePassLevel(Record.userPuzzlePassLevel + 1);
                break;
            case buyAllLevelProductID:
                ChangePuzzlePassLevel(int.MaxValue);
                break;
            case buyPermitProductID:
                Record.getPermit = 1;
                Server.SaveServerItem(puzzlePassGetPermitKey, "1");
                SaveUserData();
                break;
        }
    }

    /// <summary>The season's costumes by their slots.</summary>
    public Dictionary<int, int> GetAllCosplayDic()
    {
        // A slot holds one costume: a later row replaces an earlier one, and within a row the
        // golden side wins because it is visited second.
        Dictionary<int, int> looks = [];
        foreach (var row in GetPuzzlePassVOList())
            foreach (bool golden in (bool[])[false, true])
                if (row.GetCostume(golden) is var (slot, costume))
                    looks[slot] = costume;
        return looks;
    }

    /// <summary>A text that every skin has of its own: "Name" is "PuzzlePass_Name" in the first and "PuzzlePass2_Name" in the second.</summary>
    public string SkinText(string name) => LocalizedLang.GetUIValueByKey($"PuzzlePass{(Skin == 1 ? "" : Skin)}_{name}");

    public void ShowPuzzlePassView(PuzzlePassViewData viewData)
    {
        var (views, layer) = (ViewManager.Instance, ViewManager.ViewLayer.NORMAL);
        puzzlePassView = Skin switch
        {
            2 => views.ShowView<PuzzlePassView2Logic>(viewData, layer, true),
            3 => views.ShowView<PuzzlePassView3Logic>(viewData, layer, true),
            4 => views.ShowView<PuzzlePassView4Logic>(viewData, layer, true),
            _ => views.ShowView<PuzzlePassViewLogic>(viewData, layer, true),
        };
    }

    /// <summary>The track makes way for a look at the town, and comes back.</summary>
    public void SetPuzzlePassVis(bool visible)
    {
        if (!puzzlePassView.Exists())
            return;
        var view = puzzlePassView.GetComponent<PuzzlePassViewLogic>();
        view.SetViewVisible(visible);
        if (visible)
            view.EnterAnimation(null);
    }

    public void OnCloseCosplayEvent()
    {
        if (singlePreviewEvent)
            PuzzlePassEventDot(("g_pp_preview_close", 0));
        singlePreviewEvent = false;
        SetPuzzlePassVis(true);
    }

    public void PuzzlePassEventDot(params (string Key, object Value)[] parameters)
    {
        Dictionary<string, object> values = new()
        {
            ["g_pp_id"] = Record.puzzlePassID, ["g_pp_level"] = Record.userPuzzlePassLevel, ["g_coin_num"] = StoreReports.Coins,
            ["g_diamond_num"] = StoreReports.Diamonds, ["g_pp_reward_list"] = _canGetRewardList(),
        };
        foreach (var (key, value) in parameters)
            values.TryAdd(key, value);
        AnalyticInit.Send("g_puzzlepass", values);
    }

    public static void MergeNormalReward(List<ItemVO> rewardList, ItemVO itemVo)
    {
        if (itemVo is null)
            return;
        // Costumes stay apart because their id names a slot, not an item. The first of a kind gets
        // a new entry, so that later sums do not alter the track's own row.
        if (rewardList.Find(entry => entry.id == itemVo.id && !RewardPicture.IsCostume(entry)) is { } same)
            same.num += itemVo.num;
        else
            rewardList.Add(new() { id = itemVo.id, num = itemVo.num });
    }

    static int[] FieldsOf(string entry) => RewardText.Numbers(entry, '|', ';') is [var fields] ? fields : [];
    /// <summary>
    /// A season entry has five fields: one that is ignored, then id, collect item, pieces per win
    /// and days. In "1;7;30;2;28" the id is 7; any other number of fields gives 0.
    /// </summary>
    static int IdOf(string entry) => FieldsOf(entry) is [_, var id, _, _, _] ? id : 0;

    List<int> ClaimsOf(bool golden) => golden ? Record.goldenRewardClaimStatusList : Record.freeRewardClaimStatusList;

    List<IPuzzlePassVO> RowsOf(int id)
    {
        // An empty result is not taken from the cache, so a lookup made before the table had rows
        // is repeated.
        if (track.Id == id && track.Rows.Count > 0)
            return track.Rows;
        var table = StaticDataManager.instance.PuzzlePassList.list;
        // The track is the one with the highest type not above the season's id, so it serves until
        // a later one begins: with types 1 and 5, season 4 uses 1 and season 7 uses 5.
        int type = table.Select(static row => row.type).Where(first => first <= id).DefaultIfEmpty().Max();
        track = (id, table.FindAll(row => row.type == type));
        return track.Rows;
    }

    /// <summary>One that has begun on another device, or else the one after the last. Null when there is no more.</summary>
    string NextSeason()
    {
        // Only an id above our last one counts, so a season already closed here is not begun
        // again.
        if (Server.GetServerItem(puzzlePassConfigKey) is { } running && IdOf(running) > Math.Max(0, Record.puzzlePassID))
            return running;
        // The server's note is missing for a season that began while uploading was off.
        int last = Math.Max(StartOnServer().Id, Record.puzzlePassID);
        // With no season so far the first configured entry starts; after season 7 only an entry
        // with id 8 will do, and a gap in the ids ends the series.
        return StaticDataManager.instance.getConfigConstant("PuzzlePass", "").Split('|').FirstOrDefault(entry => last < 1 || IdOf(entry) == last + 1);
    }

    static (int Id, long Time) StartOnServer()
        => Server.GetServerItem(puzzlePassStartTimeKey)?.Split(';') is [var id, var time] ? (id.ToInt(0), ActivityVO.NumberOf(time)) : default;

    /// <returns>False for a season that the tables don't know.</returns>
    bool Begin(string entry)
    {
        if (FieldsOf(entry) is not [_, var id, var item, var perWin, var days] || RowsOf(id).Count == 0)
            return false;
        userPuzzlePassDataVO = new()
        {
            isHadJudgePuzlePassView = Record.isHadJudgePuzlePassView, puzzlePassID = id, puzzlePassCollectItem = new() { id = item, num = perWin },
            startTime = Now,
        };
        // May move startTime back to the server's, so endTime has to be worked out afterwards. A
        // season of 28 days then ends 2,419,200 seconds after its first start, whichever device
        // asks.
        parseDataFromServer();
        Record.endTime = Record.startTime + (long)days * SecondsPerDay;
        return true;
    }

    /// <summary>If the clock was set back to before the season's start, the season lasts its full length from that date.</summary>
    long SecondsLeft()
    {
        long now = Now;
        bool isEarly = now < Record.startTime;
        // earlyStart holds the lowest clock seen before the start and returns to 0 once the clock
        // has reached it. With start 1000 and end 1600, a clock at 400 leaves 600 seconds, at 500
        // it leaves 500, and at 1000 the real end counts again.
        if (isEarly ? Record.earlyStart == 0 || now < Record.earlyStart : Record.earlyStart != 0)
        {
            Record.earlyStart = isEarly ? now : 0;
            SaveUserData();
        }
        return (isEarly ? Record.earlyStart + Record.endTime - Record.startTime : Record.endTime) - now;
    }

    void parseDataFromServer()
    {
        var (id, time) = StartOnServer();
        // Marks under another id belong to another season and must not be carried over; startTime
        // then stays at the present.
        if (id != Record.puzzlePassID)
        {
            ClearProgressOnServer();
            return;
        }
        Record.startTime = time;
        Record.freeRewardClaimStatusList = Claims(puzzlePassFreeRewardGetStatusKey);
        Record.goldenRewardClaimStatusList = Claims(puzzlePassGoldenRewardGetStatusKey);
        Record.userPuzzlePassLevel = Math.Clamp(Kept(puzzlePassLevelKey).ToInt(0), 0, GetPuzzlePassVOList().Count);
        Record.getPermit = Kept(puzzlePassGetPermitKey).ToInt(0);

        static string Kept(string key) => Server.GetServerItem(key) ?? "";
        static List<int> Claims(string key) => [.. Kept(key).Trim('[', ']').Split(',', StringSplitOptions.RemoveEmptyEntries).Select(mark => mark.ToInt(0))];
    }

    /// <summary>
    /// The start note is left alone, because NextSeason takes the last id from it.
    /// </summary>
    static void ClearProgressOnServer()
    {
        foreach (string key in (string[])[puzzlePassFreeRewardGetStatusKey, puzzlePassGoldenRewardGetStatusKey, puzzlePassGetPermitKey, puzzlePassLevelKey])
            Server.SaveServerItem(key, "");
    }

    /// <summary>
    /// The order matters: reports and mail need the piece item, the level, the marks and the
    /// permit, so they come before these are cleared. puzzlePassID stays, as the next season
    /// follows from it.
    /// </summary>
    void ClearOldActivityData()
    {
        PuzzlePassEventDot(("g_pp_level_sum", Record.puzzlePassCollectItem.num));
        PuzzlePassEventDot(("g_pp_unreceived_reward", _canGetRewardList()));
        SendPuzzlePassEmail();
        (Record.puzzlePassCollectItem, Record.startTime, Record.endTime) = (new(), 0, 0);
        if (GetPermitProduct() is { } permit)
            ProductModel.Instance.removePurchasedShopId(permit.id);
        SaveUserData();
        Server.SaveServerItem(puzzlePassFinishedIdListKey, $"{Server.GetServerItem(puzzlePassFinishedIdListKey)};{Record.puzzlePassID}".TrimStart(';'));
        ClearProgressOnServer();
        Server.SaveServerItem(puzzlePassConfigKey, "");
        Server.SendServerVoToServer();
    }

    void SendPuzzlePassEmail()
    {
        // The last pieces may never have been taken to the track.
        PuzzlePassUpgradeLogic();
        PrizeMail.Send(SkinText("Name"), _mergeNotGotRewardList());
    }

    /// <summary>
    /// Does not mark what it collects: once the times are cleared, Claim refuses because the season
    /// is no longer playing.
    /// </summary>
    List<ItemVO> _mergeNotGotRewardList()
    {
        List<ItemVO> rewards = [];
        foreach (var row in Reached)
            foreach (bool golden in (bool[])[false, true])
            {
                if (!CanClaim(row, golden))
                    continue;
                MergeNormalReward(rewards, row.GetItemReward(golden));
                if (row.GetCostume(golden) is var (slot, costume))
                    rewards.Add(new ItemRewardVO { itemType = ItemRewardType.Cosplay, id = slot, itemValue = costume, num = 1 });
            }
        return rewards;
    }

    string _canGetRewardList()
    {
        // State 0 is out of reach, 1 ready, 2 taken. A level leaves the list once both sides are
        // claimed; without the permit it stays, as in level_id:3;free_state:2;golden_state:0.
        return string.Join(',', Reached.Where(row => !IsClaimed(row, false) || !IsClaimed(row, true))
            .Select(row => $"level_id:{row.level};free_state:{State(row, false)};golden_state:{State(row, true)}"));

        int State(IPuzzlePassVO row, bool golden) => !IsReached(row, golden) ? 0 : IsClaimed(row, golden) ? 2 : 1;
    }
}
