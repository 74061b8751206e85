using QTK;

/// <summary>The leaf market: levels hide leaves, which buy a road of looks for the town and, after those, items.</summary>
public class ExchangeModel : ActivityBaseDataModel
{
    const string saveDataKey = "KEY_EXCHANGE_DATA";
    const int OpenCondition = 15;
    const int LevelsBetweenPopUps = 4;

    public ActivityTypeID activityId = ActivityTypeID.EXCHANGE;
    public ExchangeActivityVO modelData = new();
    /// <summary>Tokens that the icon has yet to show coming in.</summary>
    public int exchangeCollectNum;
    /// <summary>Ways home since the market last popped up.</summary>
    public int mStateNum;

    /// <summary>Levels hide leaves.</summary>
    public bool HasHunt => GetStatus(true) == ActivityStatus.PLAYING && MainLevel.IsLeft;
    public int Tokens => Player.itemDataModel.GetItemNum(modelData.itemId);
    public string TokenIcon => Player.itemDataModel.GetIItemVOById(modelData.itemId)?.icon ?? "icon_exchanger_leafs";

    public override void InitModel()
    {
        base.InitModel();
        Restore(saveDataKey, modelData);
    }

    public override void InitData() => activityTypeId = $"{(int)activityId}";

    /// <summary>The box at the end of a road that was walked to its end comes by letter, when nobody has come back for it.</summary>
    public override void ClearOldActivityData()
    {
        if (GetRoad() is [.. var sold, { IsOwned: false } box] && sold.TrueForAll(static row => row.IsOwned))
            PrizeMail.Send("Exchange1_Title", [new ItemRewardVO { itemType = ItemRewardType.Cosplay, id = box.itemId, itemValue = box.num, num = 1 }]);
        modelData.ClearData();
        modelData = new();
        SetExchangeSignCan(0);
    }

    public override void SaveUserPBData()
    {
        base.SaveUserPBData();
        SaveItem(saveDataKey, modelData.ToJson());
    }

    public override bool CheckIsOverdue(ActivityVO dataVO, List<ActivityVO> listVO)
    {
        long now = Now;
        if (modelData.onlyId != dataVO.id)
            return dataVO.endTime < now;
        return modelData.activityEndTime < now && listVO.Exists(other => other.id != dataVO.id && other.beginTime <= now && now <= other.endTime);
    }

    /// <summary>The server's runs count only after the player's first one, which a run that comes meanwhile prolongs.</summary>
    public override void UpdateActivityData(ActivityVO dataVO, bool isInit)
    {
        if (GetOpenLocalMark() == 0)
            return;
        if (ActivityVO.NumberOf(modelData.onlyId) < 0)
        {
            activityDataVo.endTime = modelData.activityTime = Math.Max(modelData.activityTime, dataVO.endTime);
            activityDataVo.showTime = modelData.activityEndTime = Math.Max(modelData.activityEndTime, dataVO.showTime);
            activityDataVo.activitySoleId = modelData.onlyId = dataVO.id;
        }
        else
        {
            if (isInit)
                modelData = new()
                {
                    onlyId = dataVO.id, activityStarTime = dataVO.beginTime, activityTime = dataVO.endTime, activityEndTime = dataVO.showTime,
                    itemId = Setting("exchangeItem").ToInt(), exchangeID = Setting("exchangeID").ToInt(), exchangeEnd = Setting("exchangeEnd"),
                    exchangeCount = Setting("exchangeCount"), reward = Setting("exchangeReward"),
                };
            TakeRun(dataVO.type);
            activityDataVo.parameters = dataVO.parameters;
        }
        GetStatus(true);

        string Setting(string name) => dataVO.parameters?[name]?.ToString() ?? "";
    }

    public override ActivityStatus GetStatus(bool judgeLoadFinish)
    {
        if (judgeLoadFinish && !StaticDataManager.instance.IsLoadFinish(false) || modelData.activityStarTime <= 0)
            return ActivityStatus.NONE;
        long now = Now;
        if (now < modelData.activityStarTime)
            return activityStatus;
        if (now <= modelData.activityTime)
            return activityStatus = ActivityStatus.PLAYING;
        if (now <= modelData.activityEndTime)
            return activityStatus = ActivityStatus.SHOW;
        activityStatus = ActivityStatus.END;
        StopActivity("", false);
        return ActivityStatus.NONE;
    }

    /// <summary>The market waits for the end of a level that was begun without tokens.</summary>
    public override bool CheckOpen() => GetStatus(true) switch
    {
        ActivityStatus.PLAYING => !Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).HasShowCollectPanel
            || Player.gameDataModel.GetItem("GameDataModel_ExchangeItemConfigKey").IsNotNullAndEmpty(),
        var status => status is ActivityStatus.SHOW or ActivityStatus.REWARD,
    };

    public override void SaveCurrentLocalMark()
    {
        if (modelData.onlyId.IsNotNullAndEmpty() && GetOpenLocalMark() == 0)
            SetOpenLocalMark(1);
    }

    /// <summary>Starts the player's first run when it is due.</summary>
    public void UpdateLocalMarkData(bool isForcedOpen)
    {
        if (GetOpenLocalMark() == 0 && modelData.onlyId.IsNullOrEmpty())
        {
            var diningCar = Player.diningCarModel;
            int group = ABTestManager.Instance.GetActivityTag();
            if (group == 1 && (isForcedOpen || ConditionCtrl.GetConditionById(OpenCondition)))
                StartLocalRun(0);
            else if (group == 3 && diningCar.GetOpenLocalMark() == 1 && diningCar.activityDataVo.activitySoleId.IsNullOrEmpty())
                StartLocalRun(1);
        }
        SaveCurrentLocalMark();
    }

    public void StartLocalRun(int rowIndex)
    {
        if (StaticDataManager.instance.ExchangeDataList.list.ElementAtOrDefault(rowIndex) is { } row)
        {
            var seconds = row.exchangeTime.Split('|');
            long start = Now, end = start + seconds[0].ToInt();
            modelData = new()
            {
                onlyId = $"-{rowIndex + 1}", activityStarTime = start, activityTime = end,
                    activityEndTime = end + (seconds is [_, var show] ? show.ToInt() : 0),
                itemId = row.exchangeItem, exchangeID = row.exchangeID, exchangeEnd = row.exchangeEnd, exchangeCount = row.exchangeCount,
                reward = row.exchangeReward,
            };
            TakeRun(ActivityVO.UpdatedByModel);
            SaveUserPBData();
        }
        SetOpenLocalMark(1);
    }

    /// <summary>The event's token and how many of it a level hides; all 0 unless it is being played.</summary>
    public void GetGameParams(out int itemId, out int numMin, out int numMax)
        => (itemId, (numMin, numMax)) = GetStatus(true) == ActivityStatus.PLAYING ? (modelData.itemId, modelData.GetExchangeStageLimit()) : (0, (0, 0));

    public void SetExchangeCollectNum(int num, bool isClear) => exchangeCollectNum = isClear ? 0 : exchangeCollectNum + num;
    public void SetPassStageNum(bool isClear) => mStateNum = isClear ? 0 : mStateNum + 1;
    public bool CheckPassStage() => mStateNum > LevelsBetweenPopUps;

    public void SetOpenNum(int num)
    {
        modelData.firstOpenNum++;
        SaveUserPBData();
    }

    /// <summary>The price list's costumes, or its other rows, in its order.</summary>
    public List<ExchangeRewardData> GetGroup(bool ofCostumes)
    {
        var rows = modelData.GetRewardList().FindAll(row => row.rewardType == ExchangeRewardData.Costume == ofCostumes);
        for (int i = 0; i < rows.Count; i++)
            rows[i].sameTypeIdx = i;
        return rows;
    }

    /// <summary>The costumes in the order in which they are bought: those that are owned first, and the box last.</summary>
    public List<ExchangeRewardData> GetRoad()
        => GetGroup(true) is [.. var sold, var box] ? [.. sold.OrderByDescending(static row => row.IsOwned), box] : [];

    public bool CheckRewardCanExchange(ExchangeRewardData rewardData)
        => rewardData is { repeatExchange: 1 } or { repeatExchange: 0, rewardType: ExchangeRewardData.Costume, IsOwned: false };

    /// <summary>An item from the stall. Its counter hears of it when it has flown there.</summary>
    /// <returns>False when the tokens don't suffice; nothing has changed then.</returns>
    public bool Buy(ExchangeRewardData row)
    {
        if (Tokens < row.price)
            return false;
        Player.itemDataModel.Spend(modelData.itemId, row.price, InfoReportSource.Exchange);
        Player.itemDataModel.Give(row.itemId, row.num, InfoReportSource.Exchange, needNotice: false);
        return true;
    }

    /// <summary>Whether there is something to fetch.</summary>
    public bool CheckRedPoint()
    {
        var road = GetRoad();
        if (road.Find(static row => !row.IsOwned) is { } next)
            return next == road[^1] || Tokens >= next.price;
        return GetGroup(false).Exists(row => CheckRewardCanExchange(row) && Tokens >= row.price);
    }

    /// <summary>Whoever comes home from a level is reminded now and then of what their tokens buy.</summary>
    public void CheckSettlementAutoPop()
    {
        if (GetStatus(true) is not (ActivityStatus.PLAYING or ActivityStatus.SHOW))
            return;
        SetPassStageNum(false);
        if (CheckRedPoint() && CheckPassStage())
            MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.EXCHANGE, other = 1, replaceIdx = 1, isForcePop = true, state = 1 }, 0);
    }

    /// <summary>Back from the town to the market.</summary>
    public void UpdateCoplayChooseViewExit()
    {
        GetStatus(true);
        if (modelData.onlyId.IsNotNullAndEmpty())
            ExchangeNewViewLogic.Show(ExchangeNewViewData.Reopened);
    }

    void TakeRun(int type) => activityDataVo = new()
    {
        activitySoleId = modelData.onlyId, beginTime = modelData.activityStarTime, endTime = modelData.activityTime, showTime = modelData.activityEndTime,
        countdown = 1, showCountDown = 1, activityType = type,
    };
}
