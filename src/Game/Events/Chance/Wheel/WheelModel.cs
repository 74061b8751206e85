using QTK;

/// <summary>The lucky wheel: a few spins a day while its event is on, and a small free one for a player who is stuck in a level.</summary>
public class WheelModel : ActivityBaseDataModel
{
    public const string wheelDataModelKey = "WHEEL_DATA_KEY", LevelWheelSaveKey = "LevelWheelData";
    public const int OpenCondition = 12;

    /// <summary>Where the level's wheel stops, for testers; -1 leaves it to chance.</summary>
    public static int DebugWheelIndex = -1;
    /// <summary>A level may offer the wheel.</summary>
    public static bool CanCheckWheel = true;
    /// <summary>By the game's clock.</summary>
    public static long LastShowGameWheelBtnTime;

    public WheelDataVO wheelDataVo = new();
    public int maxWheelNumEveryDay;
    /// <summary>Every day has one of these wheels.</summary>
    public List<List<WheelVO>> allRewardList = [];
    public List<WheelVO> wheelItemVOList = [];
    /// <summary>For each spin of a day its price, and its weights.</summary>
    public List<ItemVO> priceItemVOList = [];
    public List<int[]> allRateList = [];
    /// <summary>A segment, counted from 1, and its weight in the next draw: for testers.</summary>
    public List<int> RateTest;

    public GameWheelCondition wheelCondition = new();
    public GameWheelData wheelSaveData = new();
    public List<WheelVO> gameWheelData = [];
    /// <summary>The rocket's cells can be closed without picking one.</summary>
    public bool ShowFingerClose = true;
    /// <summary>Wrong words since the last one of the board.</summary>
    public int ErrorTime;

    static WheelModel() => Frame.Resetting += static () => (DebugWheelIndex, CanCheckWheel, LastShowGameWheelBtnTime) = (-1, true, 0);

    public bool HasSpinLeft => getCurSpinNum() < maxWheelNumEveryDay && getPriceItemVO() is not null && wheelItemVOList.Count > 0;

    protected override bool IsReached => ConditionCtrl.GetConditionById(OpenCondition);

    static string PlayerTag => Player.userTagModel.GetUserTag();

    public override void InitData() => activityTypeId = "1005";

    public override void InitModel()
    {
        base.InitModel();
        if (Restore(wheelDataModelKey, text => wheelDataVo = Json.Read<WheelDataVO>(text) ?? new()))
        {
            Mend(ref wheelDataVo.intradayWheelCount, 0, int.MaxValue, "the number of today's spins");
            _initLocalData();
        }
        InitGameWheel();
    }

    public override void InitNewActivityData() => _initLocalData();

    public override void ClearOldActivityData() => (allRewardList, wheelItemVOList, priceItemVOList, allRateList) = ([], [], [], []);

    public override void SaveUserPBData()
    {
        base.SaveUserPBData();
        SaveItem(wheelDataModelKey, Json.Write(wheelDataVo));
    }

    public bool judgeWheelIsOpen()
    {
        judgeNewDay();
        bool isOn = GetStatus(true) is ActivityStatus.PLAYING or ActivityStatus.SHOW;
        return isOn && HasSpinLeft && IsReached;
    }

    /// <summary>Whether the wheel stands at home, or will when the player gets there: that is where its run begins.</summary>
    public bool IsWaitingAtHome() => judgeWheelIsOpen() || activityDataVo.activitySoleId.IsNullOrEmpty()
        && ActivityManager.Instance.model.GetActivityDataList(activityTypeId)?.Exists(static entry => entry.beginTime <= Now && Now < entry.endTime) is true;

    public bool judgeNewDay()
    {
        if (activityDataVo.activitySoleId.IsNullOrEmpty() || TimeManager.Instance.isEqualToDay(wheelDataVo.wheelTimeStamp) == 0)
            return false;
        resetNewDayData();
        return true;
    }

    public void resetNewDayData()
    {
        (wheelDataVo.intradayWheelCount, wheelDataVo.wheelTimeStamp) = (0, TimeManager.Instance.GetTimeStamp(false));
        TakeWheel(Rng.Shared.Next(allRewardList.Count));
    }

    /// <returns>Null when no spin is left.</returns>
    public ItemVO getPriceItemVO() => priceItemVOList.ElementAtOrDefault(getCurSpinNum());
    public List<int> getWheelRateList() => [.. allRateList.ElementAtOrDefault(getCurSpinNum()) ?? []];
    public List<WheelVO> getWheelVOList() => wheelItemVOList;
    public int getMaxSpinNum() => maxWheelNumEveryDay;
    public int getCurSpinNum() => wheelDataVo.intradayWheelCount;

    public bool changeCurSpinNum()
    {
        if (getCurSpinNum() >= maxWheelNumEveryDay)
            return false;
        wheelDataVo.intradayWheelCount++;
        SaveUserPBData();
        return true;
    }

    /// <returns>The segment that the next spin wins.</returns>
    public int randomWheelItemVO()
    {
        var weights = getWheelRateList();
        if (RateTest is [>= 1 and var segment, var weight] && segment <= weights.Count)
            weights[segment - 1] = weight;
        RateTest = null;
        weights = [.. updateUnLockSkinRate(weights).Take(wheelItemVOList.Count)];
        int drawn = Rng.Shared.Next(Math.Max(0, weights.Sum())), sum = 0;
        return Math.Max(0, weights.FindIndex(share => (sum += share) > drawn));
    }

    /// <summary>Nobody wins a costume twice.</summary>
    public List<int> updateUnLockSkinRate(List<int> weights)
    {
        for (int i = 0; i < Math.Min(weights.Count, wheelItemVOList.Count); i++)
        {
            var prize = wheelItemVOList[i].getRewardData();
            if (wheelItemVOList[i].IsCostume() && !Player.cosplayDataModel.isCosplayLock(prize.reward_id, prize.reward_num))
                weights[i] = 0;
        }
        return weights;
    }

    public void rateTest_(int id, int rate) => RateTest = [id, rate];

    public WheelVO getLastWheelReward() => wheelDataVo.cacheRewardItem;

    public void saveLastGetWheelReward(WheelVO vo)
    {
        wheelDataVo.cacheRewardItem = vo;
        SaveUserPBData();
    }

    public bool TodayIsAutoPoped() => wheelDataVo.autoPopDayID == TimeManager.GetTodayDayID();

    public void SaveWheelViewAutoPopDayID()
    {
        wheelDataVo.autoPopDayID = TimeManager.GetTodayDayID();
        SaveUserPBData();
    }

    public void showWheelView() => ViewManager.Instance.ShowView<WheelViewLogic>(null, ViewManager.ViewLayer.NORMAL, false);

    public void InitGameWheel()
    {
        Restore(LevelWheelSaveKey, wheelSaveData);
        if (wheelSaveData.Date != WallClock.Now.DayOfYear)
            SaveLevelWheelData();
    }

    /// <summary>Counts a spin in a level; on a new day it begins the day's count instead.</summary>
    public void SaveLevelWheelData()
    {
        if (wheelSaveData.Date == WallClock.Now.DayOfYear)
            (wheelSaveData.LevelSpinTime, wheelSaveData.TodaySpinTime) = (wheelSaveData.LevelSpinTime + 1, wheelSaveData.TodaySpinTime + 1);
        else
            (wheelSaveData.Date, wheelSaveData.TodaySpinTime) = (WallClock.Now.DayOfYear, 0);
        Log.I("===save wheel data:" + wheelSaveData.ToJson());
        SaveItem(LevelWheelSaveKey, wheelSaveData.ToJson());
    }

    /// <summary>Another level begins with new counts.</summary>
    public void GameWheelPassLevel()
    {
        (LastShowGameWheelBtnTime, wheelSaveData.LevelSpinTime) = (0, 0);
        SaveItem(LevelWheelSaveKey, wheelSaveData.ToJson());
    }

    public GameWheelData GetLevelWheelData() => wheelSaveData;
    public int GetGameIdleTime() => wheelCondition.IdleTime;
    public int GetContinueErrorTime() => wheelCondition.ContinueErrorTime;

    public bool CheckWheelBasicCondition(int level) => level >= wheelCondition.OpenLevelId
        && wheelSaveData.LevelSpinTime < wheelCondition.LevelGetTimeLimit && wheelSaveData.TodaySpinTime < wheelCondition.DailyGetTimeLimit;

    /// <summary>Runs whenever a level opens.</summary>
    public void ParseGameWheelCondition()
    {
        // A game that stays open over midnight has a new day too.
        if (wheelSaveData.Date != WallClock.Now.DayOfYear)
            SaveLevelWheelData();
        if (Constant("TurntableTag") is not { Length: > 0 } tags)
            return;
        if (tags.Split('|').Select(static entry => entry.Split(';')).FirstOrDefault(static entry => entry[0] == PlayerTag) is not [_, var key])
            Log.E("Game Wheel userTag null:" + PlayerTag);
        else if (Constant(key) is not { Length: > 0 } text)
            Log.E("Game Wheel conditionKey null:" + key);
        else if (RewardText.Numbers(text, '|', ';') is not [[var level, var perLevel, var perDay, var pause, var coins, var errors, var idle]])
            Log.E("Game Wheel Config Error:" + text);
        else
        {
            wheelCondition = new()
            {
                OpenLevelId = level, LevelGetTimeLimit = perLevel, DailyGetTimeLimit = perDay, CDTime = pause, GoldLimit = coins,
                ContinueErrorTime = errors, IdleTime = idle,
            };
        }
    }

    public List<WheelVO> LoadGameWheelItems()
    {
        bool pays = Enum.TryParse(PlayerTag, out UserTag tag) && tag is UserTag.fish or UserTag.dolphin or UserTag.whale;
        return gameWheelData = _getRewardListByStr(Constant(pays ? "LocalTurntable_Pay" : "LocalTurntable"));
    }

    void _initLocalData()
    {
        allRewardList =
        [
            .. (activityDataVo.parameters ?? []).Properties().Where(static setting => setting.Name.Contains("RewardObtain"))
                .Select(static setting => _getRewardListByStr(setting.Value.ToString())),
        ];
        priceItemVOList = RewardText.Items(GetParametersProperty("Price"), '|', ';');
        allRateList = RewardText.Numbers(GetParametersProperty("Rate"), '|', ';');
        maxWheelNumEveryDay = allRateList.Count;
        if (!judgeNewDay())
            TakeWheel(wheelDataVo.rewardListIndex);
    }

    /// <summary>A new run may have fewer wheels than the one in which the index was drawn.</summary>
    void TakeWheel(int index)
    {
        wheelDataVo.rewardListIndex = index >= 0 && index < allRewardList.Count ? index : Rng.Shared.Next(allRewardList.Count);
        wheelItemVOList = allRewardList.ElementAtOrDefault(wheelDataVo.rewardListIndex) ?? [];
        SaveUserPBData();
    }

    static List<WheelVO> _getRewardListByStr(string text)
        => [.. text.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(static segment => new WheelVO { RewardObtain = segment })];

    static string Constant(string key) => StaticDataManager.instance.getConfigConstant(key, "") ?? "";
}
