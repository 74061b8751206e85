using System.Globalization;
using QTK;

/// <summary>
/// The challenge: a second line of levels, played for a ticket each, for a score and for medals. Its map in steps opens once and stays; the older
/// map, which runs for some days, only comes back with a game from the server.
/// </summary>
public class ChallengeLevelModel : BaseModel
{
    public const string userChallengeLevelKey = "USER_CHALLENGE_LEVEL_KEY";
    public const string userChallengeStarKey = "USER_CHALLENGE_STAR_KEY";
    public const string ChallengeStageScoreKey = "CHALLENGE_STAGE_SCORE_KEY";
    const int OpeningCondition = 42, UsualOpeningLevel = 20, UsualStepLength = 30, LastStep = 99;
    const int Ticket = (int)EItemID.ChallengeTicket;

    public ChallengeLevelVO challengeLevelVo = new();
    /// <summary>The best of every level.</summary>
    public Dictionary<int, int> stageStarDic = [], stageScoreDic = [];
    /// <summary>The main line's level at which each step opens.</summary>
    public Dictionary<int, int> challengeStageOpenDic = [];
    public int MaxChallengeStage = -1;
    public int MaxChallengeLevel = 300;

    // Changes of the last win that the map has not shown yet; -1 for none.
    public int UnlockStageId = -1, StarChangeStageId = -1, OldStarValue = -1;

    /// <summary>A map is on the screen.</summary>
    public bool ChallengeIsOpen;
    /// <summary>The step of the next level, as last looked at.</summary>
    public int currentChallengeStage;
    /// <summary>Days that the older map runs, the hour at which tickets come, how many are free and can be got each day, and their price.</summary>
    public int challenge_version, challenge_time, reset_time, free_times, ad_times, coin_times, coin_cost;
    /// <summary>A step has opened, and the player has not been on the map since.</summary>
    public bool NewStepUnlock;
    /// <summary>A step has opened, and its dialog is due.</summary>
    public bool IsUnlockStep;
    public bool ChallengeIsNewOpen;

    bool conditionAttain;
    OwedItemVO ticketInPlay;
    Dictionary<int, GameCsvData> mChallengeDic = [];
    /// <summary>The level file that the index was built from.</summary>
    string indexedFile;

    public ChallengeChests Chests => field ??= new(this);
    public ChallengeRivals Rivals { get; } = new();

    public bool IsStepped => challengeLevelVo.challengeVersion == 2;
    public int Tickets => Items.GetItemNum(Ticket);
    public int CollectStarNum => stageStarDic.Values.Sum();
    public int ChallengeDurationTime => challenge_time * 86400;
    public int ChallengeResetTime => reset_time;

    /// <summary>Of the older map. A clock that is set back gains nothing.</summary>
    public long SecondsLeft => challengeLevelVo.openTime + ChallengeDurationTime - Math.Max(WallClock.UnixSeconds, challengeLevelVo.lastResetTime);

    public int LastOpenStageId
    {
        get => challengeLevelVo.LastOpenStageId;
        set
        {
            challengeLevelVo.LastOpenStageId = value;
            SaveData();
        }
    }

    static GameDataModel Progress => Player.gameDataModel;
    static ItemDataModel Items => Player.itemDataModel;
    DateTime NextReset => TimeManager.Instance.GetDateTimeByTimeSpan(challengeLevelVo.lastResetTime, true).Date.AddDays(1).AddHours(ChallengeResetTime);

    public override void InitModel()
    {
        (challengeLevelVo, stageStarDic, stageScoreDic) = (new(), [], []);
        Restore(userChallengeLevelKey, challengeLevelVo);
        Restore(userChallengeStarKey, text => stageStarDic = DicFromJson<int, int>(text));
        Restore(ChallengeStageScoreKey, text => stageScoreDic = DicFromJson<int, int>(text));
        MendRecord();
        Rivals.AnalysisRankData();
        InitChallengeInfo();
        Chests.InitChallengeReward();
        InitStageOpenDic();
        EventManager.Instance.AddEventListener(UserEventType.STAGE_UPDATE, OnStageUpdate);
        EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, TodayRefresh);
        CheckChallengeStageOpen();
        Chests.CheckChallengeReward();
        CheckChallengeDataReset();
        if (GetChallengeOpenState())
            Log.I("跨天刷新时间间隔：" + (long)(NextReset - WallClock.Now).TotalSeconds + " (seconds until tickets are refilled)");
    }

    public bool judgeChallengeLevelOpen() => StaticDataManager.instance.IsLoadFinish(false) && challengeLevelVo.isOpen;
    public bool ChallengeLevelIsOpen() => StaticDataManager.instance.IsLoadFinish(false) && challengeLevelVo.newChallengeIsOpen;
    public bool GetChallengeOpenState() => challengeLevelVo.isOpen || challengeLevelVo.newChallengeIsOpen;

    public bool GetConditionAttain()
    {
        if (ABTestManager.Instance.ChallengeABTestTag == 0)
            return false;
        conditionAttain = conditionAttain || ConditionCtrl.GetConditionById(OpeningCondition);
        Log.I("[ChallengeLevelModel] 挑战关活动开启条件：" + conditionAttain + " (whether the challenge may open)");
        return conditionAttain;
    }

    /// <summary>Opens the map in steps when its time has come, with levels that suit the player.</summary>
    public void CheckNewChallengeOpen()
    {
        if (GetChallengeOpenState() || !GetConditionAttain())
            return;
        string skill = Player.userTagModel.userTagVO.passStageTag ?? "";
        Progress.ChallengeDifficulty = skill.Contains(nameof(UserTag.highCompetence)) ? "hard" : skill.Contains(nameof(UserTag.lowCompetence)) ? "easy" : "";
        Log.I("[ChallengeLevelModel] 挑战关活动开启成功 (the challenge has opened)");
        var record = challengeLevelVo;
        (record.newChallengeIsOpen, record.lastResetTime, record.challengeVersion, record.challengeStage) = (true, WallClock.UnixSeconds, 2, ReachedStep(1));
        record.maxChallengeLevelId = record.adGettimes = record.coinGettimes = 0;
        (ChallengeIsNewOpen, stageStarDic, stageScoreDic) = (true, [], []);
        GiveFreeTickets(free_times - Tickets);
        SaveRecord();
        SaveStars();
        SaveScoreData();
        Chests.BeginAnew();
    }

    /// <summary>Opens the steps that the main line has reached.</summary>
    public void CheckChallengeStageOpen()
    {
        if (!challengeLevelVo.newChallengeIsOpen || Progress.gameDataVO is null)
            return;
        int reached = ReachedStep(challengeLevelVo.challengeStage);
        currentChallengeStage = GetStageByLevelId(challengeLevelVo.maxChallengeLevelId + 1);
        if (reached == challengeLevelVo.challengeStage)
            return;
        // Nobody is called to a step that has no levels, and only who has finished the steps before it is told at once.
        if (challengeLevelVo.challengeStage < MaxChallengeStage)
            (NewStepUnlock, IsUnlockStep) = (true, IsUnlockStep || currentChallengeStage > challengeLevelVo.challengeStage);
        challengeLevelVo.challengeStage = reached;
        SaveData();
    }

    /// <summary>A level is still to be won, or a chest to be opened.</summary>
    public bool HasMore()
    {
        LoadDefaultStage();
        return challengeLevelVo.maxChallengeLevelId < MaxChallengeLevel || !Chests.AreAllOpen;
    }

    public int GetStepOpenLv(int step) => challengeStageOpenDic.GetValueOrDefault(step);

    public void CloseChallengeLevel()
    {
        if (!challengeLevelVo.isOpen)
            return;
        (challengeLevelVo.isOpen, challengeLevelVo.lastResetTime) = (false, WallClock.UnixSeconds);
        SaveRecord();
    }

    /// <param name="hasloading">Behind the curtain.</param>
    public void OpenChallengeView(bool hasloading)
    {
        bool isOlder = challengeLevelVo.isOpen;
        bool isOver = isOlder && challengeLevelVo.openTime + ChallengeDurationTime - WallClock.UnixSeconds < 1;
        if (isOver)
            CloseChallengeLevel();
        if (isOver || !GetChallengeOpenState())
            GameConst.GAME_SCENE = GameSceneType.MainScene;
        else if (hasloading)
            UILOGO2Logic.Show(new(), ShowMap);
        else
            ShowMap();

        void ShowMap()
        {
            if (ChallengeIsOpen)
                return;
            GameConst.GAME_SCENE = GameSceneType.ChallengeScene;
            PlaceChange.To(CurrentSceneType.None);
            if (isOlder)
                ViewManager.Instance.ShowView<ChallengeLevelViewLogic>(null, ViewManager.ViewLayer.BACKGROUND, true);
            else
                ViewManager.Instance.ShowView<ChallengeLevelNewViewLogic>(null, ViewManager.ViewLayer.BACKGROUND, true);
        }
    }

    /// <summary>Back to the map, after it has sent the player to the town.</summary>
    public void AutoOpenChallengeView()
    {
        GameConst.GAME_SCENE = GameSceneType.ChallengeScene;
        OpenChallengeView(true);
    }

    public void CheckChallengeDataReset()
    {
        if (IsStepped && TimeManager.BeginNow(ref challengeLevelVo.lastResetTime))
            SaveRecord();
        if (!GetChallengeOpenState() || WallClock.Now < NextReset)
            return;
        Log.I("刷新挑战关挑战次数 (tickets refilled)");
        ResetChallengeData();
    }

    public void ResetChallengeData()
    {
        (challengeLevelVo.adGettimes, challengeLevelVo.coinGettimes, challengeLevelVo.lastResetTime) = (0, 0, WallClock.UnixSeconds);
        GiveFreeTickets(Math.Max(0, free_times - Tickets));
        SaveRecord();
    }

    public int GetADtimes() => ad_times - challengeLevelVo.adGettimes;
    public int GetCointimes() => coin_times - challengeLevelVo.coinGettimes;
    public bool CostADGetTimes() => CountPurchase(ref challengeLevelVo.adGettimes, ad_times);
    public bool CostCoinGetTimes() => CountPurchase(ref challengeLevelVo.coinGettimes, coin_times);

    /// <returns>False when the coins don't suffice; nothing has changed then.</returns>
    public bool BuyTicket(int price)
    {
        if (Items.GetItemNum((int)EItemID.Coin) < price)
            return false;
        Items.Spend((int)EItemID.Coin, price, InfoReportSource.BuyChallengeTicket);
        CostCoinGetTimes();
        Items.Give(Ticket, 1, InfoReportSource.ChallengeCoin);
        return true;
    }

    public void TakeVideoTicket()
    {
        CostADGetTimes();
        Items.Give(Ticket, 1, InfoReportSource.ChallengeAd);
    }

    /// <summary>Takes a ticket for a level. It is owed until the level ends, so that whoever closes the game meanwhile finds it again.</summary>
    /// <returns>False when the player has none.</returns>
    public bool TakeTicket()
    {
        if (!Items.Spend(Ticket, 1, InfoReportSource.EnterChallenge))
            return false;
        ticketInPlay = Items.Owe(Ticket, 1, source: InfoReportSource.EnterChallenge);
        return true;
    }

    /// <summary>The level was won or given up.</summary>
    public void UseUpTicket() => Items.Forgo(ticketInPlay);

    /// <summary>The levels of the player's map, read anew if they are no longer at hand.</summary>
    public List<GameCsvData> GetLevels()
    {
        string file = Progress.ChallengeFileName;
        CsvDataCached.CachedCsvFile<GameCsvData>(file);
        CsvDataCached.CachedCsvFile<GamePlayCsvData>(file.Replace("stage", "gameplay"));
        return CsvDataCached.GetChallengeCSVDataList(file, challengeLevelVo.challengeVersion);
    }

    public void LoadDefaultStage()
    {
        if (indexedFile != Progress.ChallengeFileName)
            ReloadChallenge();
    }

    /// <summary>Reads the levels of another language or map.</summary>
    public void ReloadChallenge()
    {
        (indexedFile, mChallengeDic, MaxChallengeStage) = (Progress.ChallengeFileName, [], -1);
        foreach (var row in GetLevels())
        {
            mChallengeDic.TryAdd(row.level_id, row);
            MaxChallengeStage = Math.Max(MaxChallengeStage, row.unlockStep);
        }
        MaxChallengeLevel = CsvDataCached.GetCsvLineData<GameCsvData>(indexedFile, 1)?.level_id ?? MaxChallengeLevel;
    }

    public int GetChallengeMaxStage() => MaxChallengeStage;
    public int GetStageByLevelId(int levelid) => RowOf(levelid)?.unlockStep ?? 1;
    public int GetStageIdByLevelId(int levelid) => RowOf(levelid)?.stage ?? 1;
    public int GetStageStar(int _id) => stageStarDic.GetValueOrDefault(_id);
    public int GetStageScore(int _id) => stageScoreDic.GetValueOrDefault(_id);

    /// <summary>A level is won. Only more medals than before count.</summary>
    public void SetChallengeStar(int _id, int _star)
    {
        bool isFurther = challengeLevelVo.maxChallengeLevelId < _id;
        if (isFurther)
            challengeLevelVo.maxChallengeLevelId = UnlockStageId = _id;
        if (stageStarDic.TryGetValue(_id, out int before) && before >= _star && !isFurther)
            return;
        // A dish that lands after the win may add a medal to those that the map has still to show.
        if (_star > before && StarChangeStageId != _id)
            (StarChangeStageId, OldStarValue) = (_id, before);
        stageStarDic[_id] = Math.Max(before, _star);
        SaveRecord();
        SaveStars();
        Chests.CheckChallengeReward();
        AnalyticInit.OnUserSet("g_challenge_medal", CollectStarNum);
    }

    public void SetChallengeScore(int id, int score)
    {
        if (stageScoreDic.TryGetValue(id, out int best) && best >= score)
            return;
        stageScoreDic[id] = score;
        SaveScoreData();
    }

    /// <summary>For developers: wins all levels up to this one.</summary>
    public void SetChallengeGM(int level, int star)
    {
        LoadDefaultStage();
        for (int id = 1; id <= Math.Min(level, MaxChallengeLevel); id++)
        {
            SetChallengeStar(id, Math.Max(0, star));
            SetChallengeScore(id, 1000);
        }
    }

    public void SyncChallengeByServer()
    {
        var record = challengeLevelVo;
        if (ServerManager.Instance.GetServerItem(ServerKey.challengeLevelServerKey)?.Split('|') is [var version, var level, var opened, var reset])
        {
            (record.challengeVersion, record.maxChallengeLevelId) = (version.ToInt(), level.ToInt());
            (record.openTime, record.lastResetTime) = (long.TryParse(opened, out long begin) ? begin : 0, long.TryParse(reset, out long last) ? last : 0);
            MendRecord();
            if (IsStepped)
                record.newChallengeIsOpen = true;
            else
                record.isOpen = record.openTime + ChallengeDurationTime >= WallClock.UnixSeconds;
            CheckChallengeStageOpen();
            SaveData();
        }
        if (ServerManager.Instance.GetServerItem(ServerKey.challengeStarServerKey) is { Length: > 0 } stars)
        {
            stageStarDic = DicFromJson<int, int>(stars);
            SaveItem(userChallengeStarKey, stars);
        }
        Chests.ClaimRestored();
    }

    public void SaveData() => SaveItem(userChallengeLevelKey, challengeLevelVo.ToJson());

    /// <summary>Here and on the server.</summary>
    void SaveRecord()
    {
        SaveData();
        var record = challengeLevelVo;
        ServerManager.Instance.SaveServerItem(ServerKey.challengeLevelServerKey,
            string.Create(CultureInfo.InvariantCulture, $"{record.challengeVersion}|{record.maxChallengeLevelId}|{record.openTime}|{record.lastResetTime}"));
    }

    void SaveStars()
    {
        string stars = DicToJson(stageStarDic);
        SaveItem(userChallengeStarKey, stars);
        ServerManager.Instance.SaveServerItem(ServerKey.challengeStarServerKey, stars);
    }

    void SaveScoreData() => SaveItem(ChallengeStageScoreKey, DicToJson(stageScoreDic));

    void MendRecord()
    {
        Mend(ref challengeLevelVo.challengeVersion, 1, 2, "The challenge's version");
        Mend(ref challengeLevelVo.challengeStage, 1, LastStep, "The challenge's step");
        Mend(ref challengeLevelVo.maxChallengeLevelId, 0, 99999, "The challenge's level");
        if (challengeLevelVo.lastResetTime is < -1 or > 100_000_000_000)
            challengeLevelVo.lastResetTime = -1;
    }

    void InitChallengeInfo()
    {
        var fields = RewardText.Numbers(StaticDataManager.instance.getConfigConstant("Challenge", null), '|', ';');
        (challenge_version, challenge_time, reset_time, free_times) = (At(0), At(1), At(2), At(3));
        (ad_times, coin_times, coin_cost) = (At(4), At(5), At(5, 1));

        int At(int field, int part = 0) => fields.ElementAtOrDefault(field)?.ElementAtOrDefault(part) ?? 0;
    }

    void InitStageOpenDic()
    {
        challengeStageOpenDic = [];
        if (ConditionCtrl.GetConditionConentListById(OpeningCondition) is not { Count: > 0 } tests)
            return;
        int level = tests.Find(static test => (int)test.ConditionType == 1)?.Param ?? UsualOpeningLevel;
        string[] lengths = StaticDataManager.instance.getConfigConstant("ChallengeUnlockLevel", "15;20;25;30;35").Split(';');
        for (int step = 1; step <= LastStep + 1; step++)
        {
            challengeStageOpenDic[step] = level;
            level += lengths is [""] ? UsualStepLength : lengths[Math.Min(step, lengths.Length) - 1].ToInt();
        }
    }

    void OnStageUpdate(int tag, object data) => CheckChallengeStageOpen();

    /// <summary>Looks at the clock every second, so that the tickets are on time also after the machine has slept.</summary>
    void TodayRefresh(int tag, object data) => CheckChallengeDataReset();

    /// <param name="count">Below 0 to take surplus tickets away.</param>
    static void GiveFreeTickets(int count)
    {
        if (count == 0)
            return;
        Items.Give(Ticket, count, InfoReportSource.ChallengeNatural);
    }

    bool CountPurchase(ref int today, int most)
    {
        if (today >= most)
            return false;
        today++;
        SaveData();
        return true;
    }

    /// <summary>The last step that the main line has opened.</summary>
    int ReachedStep(int from)
    {
        int level = Progress.GetStageId(GameCSVType.MainLine);
        while (from < LastStep && challengeStageOpenDic.TryGetValue(from + 1, out int opening) && opening <= level)
            from++;
        return from;
    }

    GameCsvData RowOf(int level)
    {
        LoadDefaultStage();
        return mChallengeDic.GetValueOrDefault(Math.Min(level, MaxChallengeLevel));
    }
}
