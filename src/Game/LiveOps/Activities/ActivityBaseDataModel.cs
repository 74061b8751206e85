using QTK;

/// <summary>An event that is on for some days: it takes its run from the server's list, keeps it, and ends it by the clock.</summary>
public class ActivityBaseDataModel : BaseModel
{
    const int EventsCondition = 15;
    const string localKey_ClearServerData = "ClearServerData";

    /// <summary>An <see cref="ActivityTypeID"/> as text, set in <see cref="InitData"/>.</summary>
    public string activityTypeId = "";
    public string activityDataKey = "";
    public ActivityDataVO activityDataVo = new();
    public ActivityStatus activityStatus = ActivityStatus.NONE;
    public string saveLocalMarkDataKey = "";
    /// <summary>All events that keep this key share one mark on the server.</summary>
    public string saveLocalMarkKey = "LcoalExchangeSign";
    public int openLocalMark;
    public string saveDataSignKey = "";
    public long exchangeSignCan;
    public string saveLocalKeyRanking = "LcoalSignRanking";
    /// <summary>The event comes again under the same id, with another beginning.</summary>
    public bool isCycleActivity;
    /// <summary>Without all of its files the event counts as closed.</summary>
    public bool m_NeedDownloadFinish = true;
    /// <summary>The model fills its record from an entry itself.</summary>
    public bool isUpdateDataSelf;
    public int passStageAutoPopIdx;

    protected static long Now => TimeManager.Instance.GetTimeStamp(true);

    /// <summary>The player has come far enough to be given a run.</summary>
    protected virtual bool IsReached => ConditionCtrl.GetConditionById(EventsCondition);
    /// <summary>A level that is won now counts, also on the closing day if it was begun in time.</summary>
    protected bool CountsWin => GetStatus(true) switch
    {
        ActivityStatus.PLAYING => true,
        ActivityStatus.SHOW => LevelBegan >= activityDataVo.beginTime && LevelBegan < activityDataVo.endTime,
        _ => false,
    };
    protected static long LevelBegan => GameViewLogicData.Instance.StageData.Record.openedAt;
    bool HasRun => activityDataVo.activitySoleId.IsNotNullAndEmpty();

    public override void InitModel()
    {
        InitData();
        activityDataKey = "USER_ACTIVITY_DATA" + activityTypeId;
        saveLocalMarkDataKey = "KEY_LOCAL_MARK" + activityTypeId;
        saveDataSignKey = "KEY_SIGN_CAN" + activityTypeId;
        EventManager.Instance.AddEventListener(UserEventType.REQUEST_ACTIVITY_CLOSE, _EventActivityClose);
        EventManager.Instance.AddEventListener(UserEventType.ACTIVITY_SERVER_DATA_CLEAR, _EventActivityServerDataClear);
        EventManager.Instance.AddEventListener(UserEventType.REQUEST_ACTIVITY_LIST, OnGetNewData);
        Restore(activityDataKey, text => activityDataVo = Json.Read<ActivityDataVO>(text) ?? new());
        openLocalMark = GetItem(saveLocalMarkDataKey).ToInt(0);
        exchangeSignCan = ActivityVO.NumberOf(GetItem(saveDataSignKey));
    }

    public virtual void InitData() { }

    /// <summary>Takes an entry of the server's list: a new run, or news of the present one.</summary>
    public virtual void SetNewActivityData(ActivityVO modelData)
    {
        if (modelData.id == activityDataVo.activitySoleId)
            Continue(modelData);
        else if (Now < modelData.endTime)
            Begin(modelData);
        else
            return;
        SaveUserPBData();
    }

    /// <summary>A new run, for models that fill their record themselves.</summary>
    public virtual void InitNewActivityData(ActivityVO modelData) { }

    /// <summary>A new run, after the record was filled from it.</summary>
    public virtual void InitNewActivityData() { }

    public virtual void ClearOldActivityData()
    {
        if (HasRun)
            ActivityEndAnalytic_cycle();
    }

    public virtual void ClearOldServerData() { }
    public virtual void ActivityStartAnalytic() { }
    public virtual void ActivityEndAnalytic() { }
    public virtual void ActivityStartAnalytic_cycle() { }
    public virtual void ActivityEndAnalytic_cycle() { }

    public virtual void SaveUserPBData()
    {
        if (activityDataKey.IsNotNullAndEmpty())
            SaveItem(activityDataKey, Json.Write(activityDataVo));
    }

    /// <summary>Whether an entry of the server's list is over, for entries that are ended by their model.</summary>
    public virtual bool CheckIsOverdue(ActivityVO dataVO, List<ActivityVO> listVO) => false;

    /// <summary>For entries of the kind <see cref="ActivityVO.UpdatedByModel"/>.</summary>
    public virtual void UpdateActivityData(ActivityVO dataVO, bool isInit) { }

    /// <summary>The game started this run itself.</summary>
    public virtual bool CheckIsLocalContent() => ActivityVO.NumberOf(activityDataVo.activitySoleId) < 0;

    /// <summary>
    /// The run's phase. This call also ends a run whose time is over, once it is known what another computer has done: what the end pays would
    /// otherwise make this game pass for the newer one.
    /// </summary>
    public virtual ActivityStatus GetStatus(bool judgeLoadFinish)
    {
        var run = activityDataVo;
        long now = Now;
        if (m_NeedDownloadFinish && judgeLoadFinish && !StaticDataManager.instance.IsLoadFinish(false))
            return activityStatus = ActivityStatus.NONE;
        if (run is { beginTime: <= 0, endTime: <= 0, showTime: <= 0 })
        {
            if (activityStatus != ActivityStatus.NONE)
                StopActivity("", false);
            return activityStatus = ActivityStatus.NONE;
        }
        if (run.countdown >= 1 && run.beginTime <= now && now < run.endTime)
            return activityStatus = ActivityStatus.PLAYING;
        if (run.showCountDown >= 1 && run.endTime <= now && now < run.showTime)
            return activityStatus = ActivityStatus.SHOW;
        if (now < run.showTime)
            return activityStatus;
        activityStatus = ActivityStatus.END;
        if (ServerManager.Instance.IsCompared)
            StopActivity("", false);
        return ActivityStatus.END;
    }

    /// <summary>There is something to do, to look at or to fetch.</summary>
    public virtual bool CheckOpen() => GetStatus(true) is ActivityStatus.PLAYING or ActivityStatus.SHOW or ActivityStatus.REWARD;

    /// <summary>Remembers on this device that the event has been open.</summary>
    public virtual void SaveCurrentLocalMark() { }

    /// <summary>After so many won levels the event pops up; 0 for never.</summary>
    public virtual int GetPassStageLimit() => 0;

    /// <summary>Seconds to the end of a phase, and never more than it lasts, whatever the clock says.</summary>
    public long GetCountDown(ActivityStatus status) => (status == ActivityStatus.DEFAULE_PARAM ? GetStatus(true) : status) switch
    {
        ActivityStatus.SHOW => activityDataVo.showTime - Math.Max(Now, activityDataVo.endTime),
        ActivityStatus.PLAYING => activityDataVo.endTime - Math.Max(Now, activityDataVo.beginTime),
        _ => 0,
    };

    /// <summary>The time left, "Done" on the closing day, and empty without a run.</summary>
    /// <param name="canFetch">Something can still be had, so the closing day counts down as well.</param>
    public string GetCountDownShow(bool canFetch = false) => GetStatus(true) switch
    {
        ActivityStatus.PLAYING => TimeUtils.GetTimeFormat(GetCountDown(ActivityStatus.PLAYING)),
        ActivityStatus.SHOW when canFetch => TimeUtils.GetTimeFormat(GetCountDown(ActivityStatus.SHOW)),
        ActivityStatus.SHOW or ActivityStatus.REWARD => LocalizedLang.GetUIValueByKey(LangTypeKey.Level_Done),
        _ => "",
    };

    /// <summary>One of the run's settings; empty when it has none of that name.</summary>
    public string GetParametersProperty(string propertyKey) => activityDataVo.parameters?[propertyKey ?? ""]?.ToString() ?? "";

    /// <param name="isReq">A run of the game's own goes on, and only the server's run of this id is closed.</param>
    public void StopActivity(string id, bool isReq)
    {
        if (isReq && CheckIsLocalContent())
        {
            ActivityManager.Instance.RequestActivityAlter(id);
            return;
        }
        ClearOldActivityData();
        ClearServerDataWhenPossible();
        ActivityManager.Instance.RequestActivityAlter(id.IsNullOrEmpty() ? activityDataVo.activitySoleId : id);
        ForgetRun();
    }

    public void UpdateThisActivityData(ActivityVO modelData, bool nowUpdate)
    {
        if (!nowUpdate)
        {
            InitNewActivityData(modelData);
            return;
        }
        ClearOldActivityData();
        InitCommonDataCoverage(modelData);
        InitNewActivityData();
    }

    public void InitCommonDataCoverage(ActivityVO modelData)
    {
        activityDataVo = new() { activitySoleId = modelData.id, parameters = modelData.parameters };
        activityDataVo.TakeTimes(modelData);
    }

    public bool GetBeginHadPopStatus() => activityDataVo.isBeginHadPop;
    public bool GetEndHadPopStatus() => activityDataVo.isEndHadPop;

    public void SetBeginHadPopStatus()
    {
        activityDataVo.isBeginHadPop = true;
        SaveUserPBData();
    }

    public void SetEndHadPopStatus()
    {
        activityDataVo.isEndHadPop = true;
        SaveUserPBData();
    }

    public int GetOpenLocalMark()
        => ServerManager.Instance.GetServerItem(saveLocalMarkKey) is { Length: > 0 } kept ? openLocalMark = kept.ToInt(0) : openLocalMark;

    public void SetOpenLocalMark(int markValue)
    {
        openLocalMark = markValue;
        if (saveLocalMarkDataKey.IsNullOrEmpty())
            return;
        SaveItem(saveLocalMarkDataKey, markValue.ToString());
        ServerManager.Instance.SaveServerItem(saveLocalMarkKey, markValue.ToString());
    }

    public int GetLocalSignRanking() => ServerManager.Instance.GetServerItem(saveLocalKeyRanking).ToInt(0);
    public void SetLocalSignRanking(int markValue) => ServerManager.Instance.SaveServerItem(saveLocalKeyRanking, markValue.ToString());
    public long GetExchangeSignCan() => exchangeSignCan;

    public void SetExchangeSignCan(long sign)
    {
        exchangeSignCan = sign;
        if (saveDataSignKey.IsNotNullAndEmpty())
            SaveItem(saveDataSignKey, sign.ToString());
    }

    public void AddPassStageAutoPopIdx(int value) => passStageAutoPopIdx += value;
    public bool CheckPassStageAutoPopIdx() => GetPassStageLimit() is >= 1 and var limit && passStageAutoPopIdx >= limit;
    public void ResetPassStageAutoPopIdx() => passStageAutoPopIdx = 0;

    void OnGetNewData(int tag, object data)
    {
        if (ActivityManager.Instance.model.GetActivityDataList(activityTypeId) is not { } listed || (!HasRun && !IsReached))
            return;
        var sorted = listed.OrderBy(entry => entry.id != activityDataVo.activitySoleId).ThenBy(entry => ActivityVO.NumberOf(entry.id)).ToList();
        var open = new List<ActivityVO>();
        foreach (var entry in sorted)
            if (entry.EndsByModel && CheckIsOverdue(entry, sorted))
                ActivityManager.Instance.Close(entry);
            else
                open.Add(entry);

        var tags = Player.userTagModel;
        var chosen = tags.IsPayUser() ? open.FindAll(entry => entry.IsFor(tags.userTagVO.univalenceTag)) : [];
        foreach (var entry in chosen.Count > 0 ? chosen : open.FindAll(entry => entry.IsFor(tags.GetUserTag())))
            SetNewActivityData(entry);
    }

    void Begin(ActivityVO entry)
    {
        if (entry.type == ActivityVO.StartedByModel)
            InitNewActivityData(entry);
        else if (entry.type == ActivityVO.UpdatedByModel)
        {
            if (!CheckIsLocalContent() || !entry.Is(ActivityTypeID.EXCHANGE))
                ClearOldActivityData();
            UpdateActivityData(entry, true);
        }
        else
            BeginTimed(entry);
        ActivityStartAnalytic();
        ActivityStartAnalytic_cycle();
    }

    void BeginTimed(ActivityVO entry)
    {
        bool isRanking = entry.Is(ActivityTypeID.RANKING), keepsOwnRace = isRanking && CheckIsLocalContent();
        if (keepsOwnRace)
            StopActivity(entry.id, true);
        if (isRanking && GetLocalSignRanking() == 0)
            SetLocalSignRanking(1);
        if (!keepsOwnRace)
            UpdateThisActivityData(entry, !KeepsOwnTimes(entry));
    }

    void Continue(ActivityVO entry)
    {
        if (entry.type == ActivityVO.UpdatedByModel)
            UpdateActivityData(entry, false);
        if (entry.EndsByModel)
            return;
        if (!isCycleActivity && !KeepsOwnTimes(entry))
            activityDataVo.TakeTimes(entry);
        else if (isCycleActivity && activityDataVo.beginTime != entry.beginTime)
        {
            UpdateThisActivityData(entry, true);
            ActivityStartAnalytic_cycle();
        }
    }

    bool KeepsOwnTimes(ActivityVO entry) => isUpdateDataSelf || entry.Is(ActivityTypeID.DINING_CAR);

    void ForgetRun()
    {
        (activityDataVo, activityStatus) = (new(), ActivityStatus.NONE);
        ActivityEndAnalytic();
        SaveUserPBData();
    }

    void _EventActivityClose(int tag, object data)
    {
        if (data is not string[] { Length: 2 } closed)
            return;
        if (HasRun && activityDataVo.activitySoleId == closed[0])
        {
            ClearOldActivityData();
            ForgetRun();
        }
        else if (HasRun || activityTypeId.IsNullOrEmpty() || activityTypeId != closed[1])
            return;
        ClearServerDataWhenPossible();
    }

    /// <summary>While the server's save is being taken over, the clearing would be overwritten: it waits for the end of that.</summary>
    void ClearServerDataWhenPossible()
    {
        if (ServerManager.Instance.IsSyncServerData)
            _SetLocalKeyClearServerData(1);
        else
            ClearOldServerData();
    }

    void _EventActivityServerDataClear(int tag, object data)
    {
        if (!_GetLocalKeyClearServerData())
            return;
        ClearOldServerData();
        _SetLocalKeyClearServerData(0);
    }

    void _SetLocalKeyClearServerData(int setData)
    {
        if (activityTypeId.IsNotNullAndEmpty())
            SaveItem(localKey_ClearServerData + activityTypeId, setData.ToString());
    }

    bool _GetLocalKeyClearServerData() => activityTypeId.IsNotNullAndEmpty() && GetItem(localKey_ClearServerData + activityTypeId).ToInt(0) == 1;
}
