/*
 * Runs the ice cream event from letter to chest. Level events bring letters into EventAddItem;
 * OnekeyCompose turns them into portions, and a completed order pays coins and adds one to the
 * progress that opens chests. Customers are stored in modelDataVO, while letters, progress and
 * chest states lie under three server keys tied to the run's id. CheckOpen guards the entrances
 * and may itself start the player's first run or hold one off for the exchange.
 * ClearOldActivityData must settle an old run before a new one replaces it.
 */
using QTK;
using static IceCreamElement;

/// <summary>The ice cream van: vowels found in levels become ice creams for three customers, and served customers open chests.</summary>
public class DiningCarModel : OrderEventModel
{
    public const int Places = 3;
    const string saveDataKey = "KEY_DINING_CAR_DATA", saveProgressKey = "KEY_DINING_CAR__PRO";
    const string saveOwnItemKey = "KEY_DINING_CAR__OWN", saveBoxStateKey = "KEY_DINING_CAR__BOX";
    /// <summary>
    /// Ids up to 999 are the player's own runs and those from 1001 the calendar's;
    /// InitNewActivityData tells them apart by these bounds.
    /// </summary>
    const int LastLocalId = 999, FirstServerId = 1001, MostKinds = 3, MostPortions = 3, LevelsToWait = 8, LettersForACoin = 5;
    /// <summary>The players who get the car first and the exchange after it, and those who get only one of the two.</summary>
    const int ChainTag = 3, SingleTag = 2;

    /// <summary>
    /// This is the order in which the kinds fly. TurnOf reads it to find whose ice cream arrives
    /// last.
    /// </summary>
    [SurvivesReset] public static readonly IReadOnlyList<IceCreamElement> IceCreamFlyList = [element_U, element_E, element_A, element_I, element_O];

    public DiningCarModelDataVO modelDataVO = new();

    /// <summary>
    /// These costs hold until GetIceCreamNeedDic writes over them; a kind for which a band gives no
    /// cost keeps the number it has.
    /// </summary>
    readonly Dictionary<IceCreamElement, int> IceCreamNeetElementDic =
        new() { [element_A] = 2, [element_E] = 1, [element_I] = 1, [element_O] = 2, [element_U] = 2 };
    DiningCarConfig config;

    /// <summary>
    /// During play there is work when something can be made; afterwards, when letters are left to
    /// swap. An unopened chest counts in both.
    /// </summary>
    protected override bool HasWork => HasReadyChest || (IsPlaying ? IsCheckCompose() : GetOwnData().Values.Any(static letters => letters > 0));

    /// <summary>What the letters that are left are worth.</summary>
    public int CoinsForLetters => (GetOwnData().Values.Sum() + LettersForACoin - 1) / LettersForACoin;

    bool HasReadyChest => ReadyChests(GetFoodConfigList(), GetDiningCarProgressNum(), GetBoxState()).Any();

    static int Tag => ABTestManager.Instance.GetActivityTag();
    static bool ExchangeHasRun => Player.exchangeModel.GetOpenLocalMark() != 0;
    static List<ActivityNPCNameVO> Names => StaticDataManager.instance.ActivityNPCNameList.list;
    /// <summary>
    /// TakeOver carries these keys to a new id and ClearOldServerData wipes them, so a further key
    /// of the run belongs in this list.
    /// </summary>
    static string[] ServerKeys => [saveProgressKey, saveOwnItemKey, saveBoxStateKey];

    /// <summary>
    /// Kept until the run or the language changes, so the parameters aren't parsed at every
    /// question.
    /// </summary>
    DiningCarConfig Config => config?.Run == activityDataVo && config.Language == GameConst.GetLanguage(false) ? config : config = new(this);

    public override void InitModel()
    {
        base.InitModel();
        Restore(saveDataKey, text => modelDataVO = Json.Read<DiningCarModelDataVO>(text) ?? new());
        // Saved text may leave either collection null, and the code below counts on both.
        modelDataVO.mNpcDic ??= [];
        modelDataVO.mNpcShowList ??= [];
        InitPeopleData();
        EventManager.Instance.AddEventListener(CustomEvent.EventTypeVal.UploadCollectLetter, EventAddItem);
        EventManager.Instance.AddEventListener(UserEventType.SCENE_CLICK_EVENT, EventOnTouchMould);
    }

    public override void InitData() => (activityTypeId, saveLocalMarkKey) = ("1015", "LocalActivityMark_dinner");

    public override void SaveUserPBData()
    {
        base.SaveUserPBData();
        // Holds only the customers; letters, progress and chest states are written by their own
        // setters.
        SaveItem(saveDataKey, Json.Write(modelDataVO));
    }

    /// <summary>The calendar's runs only come to those who have had their own first run, and the exchange's after it.</summary>
    public override void InitNewActivityData(ActivityVO modelData)
    {
        // A calendar run is turned away until both first runs are behind the player. If the van's
        // own mark is missing too, what is left of an older run is settled; if only the exchange
        // is missing, nothing changes.
        if (ActivityVO.NumberOf(modelData.id) >= FirstServerId && !(GetOpenLocalMark() != 0 && ExchangeHasRun))
        {
            if (GetOpenLocalMark() == 0)
                ClearOldActivityData();
            return;
        }
        // A player's own run isn't replaced but prolonged, so letters and customers stay.
        if (RunId.Length > 0 && ActivityVO.NumberOf(RunId) <= LastLocalId)
        {
            TakeOver(modelData);
            return;
        }
        // Must come before the new data is copied in, because it pays out under the old run's id
        // and settings.
        ClearOldActivityData();
        InitCommonDataCoverage(modelData);
        InitPeopleData();
        SetDiningCarProgressNum(GetDiningCarProgressNum());
        EventDotDiningCarMethon(DiningCarReport.Started);
    }

    /// <summary>Chests that nobody opened and coins that nobody fetched come by letter.</summary>
    public override void ClearOldActivityData()
    {
        if (RunId.Length > 0)
        {
            EventDotDiningCarMethon(DiningCarReport.Ended);
            // The list is fixed before the next line changes the chest states that it was picked
            // by.
            var chests = ReadyChests(GetFoodConfigList(), GetDiningCarProgressNum(), GetBoxState()).ToList();
            // Marked as opened before they are sent, so they can't be paid twice. Chests count
            // from 0 here, but their states are keyed from 1.
            chests.ForEach(chest => SetDiningCarBoxState(chest + 1, 1));
            SendMissed("ice_cream", [.. chests.SelectMany(chest => GetFoodRewardList()[chest]), SwapLetters()]);
        }
        modelDataVO = new();
    }

    public override void ClearOldServerData() => ClearOnServer(ServerKeys);

    public override void SaveCurrentLocalMark()
    {
        if (RunId.Length > 0 && GetOpenLocalMark() == 0)
            SetOpenLocalMark(1);
    }

    /// <summary>
    /// The argument isn't used: the base is always asked with true. Tag 3 gets the base's answer;
    /// tag 2 gets it only once the player has come far enough and while the exchange has not run;
    /// the rest get NONE.
    /// </summary>
    public override ActivityStatus GetStatus(bool judgeLoadFinish)
        => Tag == ChainTag || Tag == SingleTag && IsReached && !ExchangeHasRun ? base.GetStatus(true) : activityStatus = ActivityStatus.NONE;

    /// <summary>Asking may start the player's first run, or hold a run off while the exchange is on.</summary>
    public override bool CheckOpen()
    {
        // Without a town there is nowhere to serve what the levels bring.
        if (GameConst.GAME_TYPE != GameConstType.MAIN)
            return false;
        if (Tag != ChainTag)
            return CheckOpenAlone();
        // On tag 3 the first run doesn't wait for the exchange; the checks below apply once that
        // run has been started.
        if (GetOpenLocalMark() == 0)
        {
            if (IsReached)
                _InitLocalActivityData(1);
            return base.CheckOpen();
        }
        if (RunId.Length > 0 && Player.exchangeModel.GetStatus(true) is ActivityStatus.PLAYING or ActivityStatus.SHOW or ActivityStatus.REWARD)
        {
            HoldOff(1);
            return false;
        }
        // A run that was held off and has less than a day of play left is stopped rather than
        // resumed.
        if (modelDataVO.mForceDisable == 1 && IsPlaying && GetCountDown(ActivityStatus.PLAYING) < TimeSpan.SecondsPerDay)
        {
            StopActivity(RunId, true);
            return false;
        }
        HoldOff(0);
        return base.CheckOpen();
    }

    /// <summary>Starts the player's first run when it is due.</summary>
    public void UpdateLocalMarkData(bool isForcedOpen)
    {
        // A forced opening skips the test of whether the player has come far enough, but not the
        // mark that allows one first run.
        if (Tag == ChainTag && RunId.Length == 0 && (isForcedOpen || IsReached))
            _InitLocalActivityData(1);
    }

    public void _InitLocalActivityData(int idx)
    {
        // The mark makes this happen once per player, so callers may repeat the call. Row 1 serves
        // tag 3 and row 0 tag 2.
        if (GetOpenLocalMark() != 0 || StaticDataManager.instance.IcecreamDataList.list.ElementAtOrDefault(idx) is not { } row)
            return;
        // Takes just one group of two numbers, in seconds: "172800|86400" means two days of play
        // and one more day of showing, so showTime is the start plus 259200.
        if (RewardText.Numbers(row.durationTime, ';', '|') is not [[> 0 and var play, >= 0 and var show]])
        {
            Log.E($"[DiningCar] The run {row.icecreamID} has no sound duration.");
            return;
        }
        // The parameters get the names that DiningCarConfig looks up.
        SetNewActivityData(new()
        {
            id = OrderScreenLogic.Digits(row.icecreamID), activityId = activityTypeId, show = 1, countdown = 1,
            beginTime = Now, endTime = Now + play, showTime = Now + play + show,
            parameters = Newtonsoft.Json.Linq.JObject.FromObject(new
            {
                row.levellimit, row.FoodConfig, row.FoodReward, row.WordLetter, row.OrderReward,
                row.StageConfig, row.StageConfig_de, row.StageConfig_fr, row.StageConfig_ja,
            }),
        });
        SetOpenLocalMark(1);
    }

    /// <summary>After some won levels the car pops up, if there is something to make.</summary>
    public void CheckSettlementAutoPop()
    {
        if (!CheckOpen() || GameConst.GAME_SCENE == GameSceneType.ChallengeScene)
            return;
        if (!IsPlaying)
        {
            // Levels won outside the playing time don't count towards the next pop-up.
            ResetAutoPopIdx();
            return;
        }
        AddAutoPopIdx(1);
        // Both must hold: enough levels since the last time, and letters for at least one portion
        // that a customer still wants.
        if (CheckAutoPopIdx() && IsCheckCompose())
            MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.DINING_CAR, other = (int)DiningCarViewShowType.SETTLEMENT, isForcePop = true }, 0);
    }

    public List<int> GetFoodConfigList() => Config.Thresholds;
    public List<List<ItemVO>> GetFoodRewardList() => Config.ChestRewards;
    public ItemVO GetItemReward() => Config.OrderReward;
    public override int GetLevelLimit() => Config.LevelLimit;
    public List<string> GetWordLetterIdList() => [.. Config.LetterIds];
    public List<string> GetWordLetterIconNameList() => Config.LetterIds.ConvertAll(id => $"ui_dining_car_letter_{id}_{Config.Language}");

    /// <summary>The letters that count in a level.</summary>
    public List<string> GetWordLetterKeyList() => Config.LetterIds.ConvertAll(id => CrossTools.GetLetterTextById(id.ToInt(0)));

    /// <summary>Letters for one ice cream of each kind. Later levels have more letters, and ask for more.</summary>
    public Dictionary<IceCreamElement, int> GetIceCreamNeedDic()
    {
        int stage = StoreReports.Level;
        // The first band that fits wins. With bands for 1 to 50 and from 51 on, level 60 takes the
        // second; if none fits, the costs stay as they are.
        var costs = Config.Bands.Find(band => stage >= band.Stages[0] && (band.Stages.Length == 1 || stage <= band.Stages[1])).Costs ?? [];
        // Position in the list is the kind's number. The floor of 1 keeps PortionsFor from
        // dividing by zero.
        for (int kind = 0; kind < Math.Min(costs.Length, IceCreamFlyList.Count); kind++)
            IceCreamNeetElementDic[(IceCreamElement)kind] = Math.Max(1, costs[kind]);
        return IceCreamNeetElementDic;
    }

    /// <summary>Takes the letters that are left.</summary>
    /// <returns>The coins for them, which are still to be paid.</returns>
    public ItemVO SwapLetters()
    {
        // Counted before the letters are wiped below. Each started five earns a coin: 0 letters
        // give 0, 5 give 1 and 6 give 2.
        var coins = new ItemVO { id = (int)EItemID.Coin, num = CoinsForLetters };
        WriteOfRun(saveOwnItemKey, "");
        return coins;
    }

    public Dictionary<int, int> GetOwnData() => ReadPairs(saveOwnItemKey);
    public int GetOwnDataByIdx(int idx) => GetOwnData().GetValueOrDefault(idx);
    /// <summary>
    /// A negative number spends letters, as Serve does.
    /// </summary>
    public void AddOwnDataByIdx(int idx, int addNum) => WritePair(saveOwnItemKey, idx, GetOwnDataByIdx(idx) + addNum);
    public int GetDiningCarProgressNum() => ReadCount(saveProgressKey);
    public void SetDiningCarProgressNum(int num) => WriteCount(saveProgressKey, num);
    public Dictionary<int, int> GetBoxState() => ReadPairs(saveBoxStateKey);
    public void SetDiningCarBoxState(int key, int value) => WritePair(saveBoxStateKey, key, value);

    /// <summary>The chests come anew. Orders beyond the last one count towards them.</summary>
    public void ResetDiningCarBoxState()
    {
        WriteOfRun(saveBoxStateKey, "");
        // Takes off the highest threshold, so with 5, 10 and 15 a count of 17 starts again at 2.
        // The added 1 keeps Max from failing on an empty list.
        SetDiningCarProgressNum(GetDiningCarProgressNum() - Config.Thresholds.Append(1).Max());
    }

    public DiningCarModelDataVO GetData() => modelDataVO;
    public string GetNpcPeopleName(int id) => Names.Find(row => row.id == id)?.name ?? "";

    /// <summary>A new customer steps up to a place.</summary>
    public DiningCarNpcData UpdateNpcData(int idx, bool needSave)
    {
        var seen = modelDataVO.mNpcShowList;
        // When everyone has had a turn the round starts anew; until then no name comes up twice.
        if (Names.TrueForAll(row => seen.Contains(row.id)))
            seen.Clear();
        var waiting = Names.FindAll(row => !seen.Contains(row.id));
        // At the turn of the round, nobody should stand in the queue twice.
        if (waiting.FindAll(row => modelDataVO.mNpcDic.Values.All(other => other?.nameId != row.id)) is { Count: > 0 } absent)
            waiting = absent;
        // Without any names the customer gets id 0, for which GetNpcPeopleName gives an empty
        // text.
        var customer = new DiningCarNpcData { nameId = waiting.Count == 0 ? 0 : waiting[Rng.Shared.Next(waiting.Count)].id };
        seen.Add(customer.nameId);
        var kinds = Enum.GetValues<IceCreamElement>();
        Rng.Shared.Shuffle(kinds);
        // Nobody should wait for a letter that no level holds for long.
        string coming = string.Concat(Player.gameDataModel.NextWheels(LevelsToWait));
        var letters = GetWordLetterKeyList();
        // False sorts before true, so kinds whose letter occurs in the next eight levels come
        // first. The sort is stable and keeps the shuffle within each group; then one to three
        // kinds are taken. If no coming letters are known, the shuffle alone decides.
        foreach (var kind in kinds.OrderBy(kind => coming.Length > 0 && !coming.Contains(letters.ElementAtOrDefault((int)kind) ?? "")).Take(Rng.Shared.Next(1, MostKinds + 1)))
        {
            // The three lists share one index, the row of the order, which the rest of the class
            // passes around as item.
            customer.needList.Add((int)kind);
            customer.needNumList.Add(Rng.Shared.Next(1, MostPortions + 1));
            customer.haveNumList.Add(0);
        }
        modelDataVO.mNpcDic[idx] = customer;
        if (needSave)
            SaveUserPBData();
        return customer;
    }

    /// <summary>Customers who have been served make room, and empty places are taken.</summary>
    public void InitPeopleData()
    {
        // Places count from 1. A place is refilled if it is empty or its customer is unsound or
        // complete; without a run nobody is called.
        for (int place = 1; place <= Places && RunId.Length > 0; place++)
            if (modelDataVO.mNpcDic.GetValueOrDefault(place) is not { IsSound: true, IsComplete: false })
                UpdateNpcData(place, true);
    }

    public bool IsCheckCompose()
        => modelDataVO.mNpcDic.Values.Any(customer => Enumerable.Range(0, customer.needList.Count).Any(item => PortionsFor(customer, item) > 0));

    /// <summary>Makes all that the letters allow, the last place first, and pays for each order that this completes.</summary>
    public DiningCarComposeReturenData OnekeyCompose()
    {
        DiningCarComposeReturenData made = new();
        // Places share one stock of letters, so place 3 is served in full before place 2 gets what
        // is left.
        for (int place = Places; place >= 1; place--)
        {
            // A customer who was complete before is passed over, so an order is paid only in the
            // press that completes it.
            if (modelDataVO.mNpcDic.GetValueOrDefault(place) is not { IsComplete: false } customer)
                continue;
            for (int item = 0; item < customer.needList.Count; item++)
                Serve(place, customer, item, made);
            if (customer.IsComplete)
                PayOrder();
        }
        // Letters and progress are already written by their setters; this stores what the
        // customers have received.
        if (made.npcList.Count > 0)
            SaveUserPBData();
        return made;
    }

    public static void EventDotDiningCarMethon(DiningCarReport dotType, int uiType = 0, int dotValue1 = 0)
    {
        (string, int)[] values = dotType switch
        {
            DiningCarReport.Started => Standing("start", "level_id"),
            DiningCarReport.Ended => Standing("end", "levelid"),
            DiningCarReport.Opened =>
            [
                ("interface_open_id", uiType), ("interface_open_way", dotValue1), ("interface_open_schedule", Player.diningCarModel.GetDiningCarProgressNum()),
            ],
            DiningCarReport.Paid => [("reward_id", uiType)],
            DiningCarReport.Made => [("make_icecream", uiType)],
            _ => [("enter_level", 1)],
        };
        AnalyticInit.Send("g_IcecreamActivity", values.ToDictionary(value => "IcecreamActivity_" + value.Item1, value => value.Item2));

        // The start and the end spell their level key differently, "start_level_id" and
        // "end_levelid", so the caller passes that part in.
        static (string, int)[] Standing(string moment, string level) =>
        [
            (moment, 1), ($"{moment}_{level}", StoreReports.Level), (moment + "_task_id", StoreReports.ReceivedTask),
            (moment + "_coin_num", StoreReports.Coins), (moment + "_diamonds_num", StoreReports.Diamonds),
        ];
    }

    /// <summary>Older saves wrote their counts without a run id.</summary>
    protected override string ReadOfRun(string key)
    {
        string text = ServerManager.Instance.GetServerItem(key) ?? "";
        // A progress without a semicolon, or pairs whose first part holds a comma, such as
        // "0,3;1,2", carry no run id and are returned whole. The rest goes to the base.
        return (key == saveProgressKey ? !text.Contains(';') : text.Split(';')[0].Contains(',')) ? text : base.ReadOfRun(key);
    }

    bool CheckOpenAlone()
    {
        if (ExchangeHasRun)
        {
            // On these tags the exchange rules the van out for good. With tag 2 the mark is set as
            // well, so that a first run can't begin later.
            HoldOff(1);
            if (Tag == SingleTag && GetOpenLocalMark() == 0)
                SetOpenLocalMark(1);
            return false;
        }
        if (Tag != SingleTag || !IsReached)
            return false;
        _InitLocalActivityData(0);
        return base.CheckOpen();
    }

    void HoldOff(int mark)
    {
        // Saves only on a change, because CheckOpen comes by here often, for instance with each
        // letter.
        if (RunId.Length == 0 || modelDataVO.mForceDisable == mark)
            return;
        modelDataVO.mForceDisable = mark;
        SaveUserPBData();
    }

    /// <summary>The calendar's run continues the player's own: letters, orders and chests move to its id.</summary>
    void TakeOver(ActivityVO entry)
    {
        // The values are read out while the run still has its old id, then written back under the
        // new one. Times can only grow, and the entry's own parameters aren't taken over.
        var (run, kept) = (activityDataVo, ServerKeys.ToDictionary(key => key, ReadOfRun));
        (run.endTime, run.showTime, run.activitySoleId) = (Math.Max(run.endTime, entry.endTime), Math.Max(run.showTime, entry.showTime), entry.id);
        foreach (var (key, value) in kept)
            WriteOfRun(key, value);
    }

    int CostOf(int kind) => GetIceCreamNeedDic()[(IceCreamElement)kind];

    /// <summary>
    /// Limited by what the customer lacks and by whole portions: 7 letters at a cost of 2 allow 3,
    /// but a customer who lacks 2 gets 2.
    /// </summary>
    int PortionsFor(DiningCarNpcData customer, int item)
        => Math.Min(customer.Missing(item), GetOwnDataByIdx(customer.needList[item]) / CostOf(customer.needList[item]));

    void Serve(int place, DiningCarNpcData customer, int item, DiningCarComposeReturenData made)
    {
        // Worked out before the lines below change the customer's row and the stock, on which it
        // depends.
        int kind = customer.needList[item], portions = PortionsFor(customer, item);
        if (portions < 1)
            return;
        customer.haveNumList[item] += portions;
        AddOwnDataByIdx(kind, -portions * CostOf(kind));
        // One batch per kind gathers all places that got some of it in this press.
        if (!made.npcList.Exists(batch => batch.itemId == kind))
            made.npcList.Add(new(kind, []));
        made.npcList.Find(batch => batch.itemId == kind).npcList.Add(new(place, item));
        // Keeps the row that flies last: with element_U at turn 0 and element_A at turn 2, the row
        // of element_A stays, in whichever order the two were served.
        if (!made.npcFinishDic.TryGetValue(place, out int last) || TurnOf(kind) > TurnOf(customer.needList[last]))
            made.npcFinishDic[place] = item;
    }

    /// <summary>When a kind flies, among the five.</summary>
    internal static int TurnOf(int kind) => IceCreamFlyList.TakeWhile(other => (int)other != kind).Count();

    /// <summary>Swaps the letters that are left.</summary>
    /// <returns>What has been paid; its counter hears of it when it has flown there.</returns>
    public ItemVO PayLeftOver()
    {
        var coins = SwapLetters();
        if (coins.num > 0)
            Player.itemDataModel.Give(coins.id, coins.num, needNotice: false);
        return coins;
    }

    void PayOrder()
    {
        // The order counts towards the chests even when the run sets no reward for it.
        SetDiningCarProgressNum(GetDiningCarProgressNum() + 1);
        if (GetItemReward() is not { } reward)
            return;
        Player.itemDataModel.Give(reward.id, reward.num, InfoReportSource.DiningCar, needNotice: false);
        EventDotDiningCarMethon(DiningCarReport.Paid, 1);
    }

    void EventAddItem(int tag, object data)
    {
        // The letter arrives as the number of its kind; other data is ignored. CheckOpen may start
        // the first run here, and the letter then already counts for it.
        if (data is int kind && CheckOpen())
            AddOwnDataByIdx(kind, 1);
    }

    void EventOnTouchMould(int tag, object data)
    {
        if (data is SimplePolygonTouchMono { MonoType: SimplePolygonTouchMonoType.DiningCar } && CheckOpen())
            DiningCarViewLogic.Open(DiningCarViewData.FromTown);
    }
}
