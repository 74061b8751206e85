using QTK;

/// <summary>The New Year: combos in levels count towards tasks, whose rewards are claimed by hand.</summary>
public sealed class NewYearModel : ActivityBaseDataModel
{
    public const string Report = "g_NewyearActivity";
    const string NewYearDataKey = "New_Year_Activity_Data_Key";
    const int LevelsBetweenPops = 2;

    public NewYearVO newYearDataVo = new();
    public List<NewYearConfigVO> newYearConfigVOList = [];
    /// <summary>The combos that the icon has not shown yet.</summary>
    public readonly HashSet<int> newYearIconShowTextAniDic = [];

    readonly SeasonDressing street = new(CosplayChooseType.NewYear);
    int m_autoPopIdx;

    public override void InitModel()
    {
        base.InitModel();
        Restore(NewYearDataKey, text => newYearDataVo = Json.Read<NewYearVO>(text) ?? new());
        InitDataFromServer();
        EventManager.Instance.AddEventListener(CustomEvent.EventTypeVal.BiggestCombo, ChangeUserComboData);
    }

    public override void InitData() => activityTypeId = "1017";

    public override void InitNewActivityData()
    {
        newYearDataVo = new();
        InitDataFromServer();
        _saveUserData();
        street.PutOn();
    }

    /// <summary>Tasks that were done and never claimed are paid by letter.</summary>
    public override void ClearOldActivityData()
    {
        var missed = newYearConfigVOList.FindAll(static task => task.IsReached && !task.IsClaimed);
        Mark(missed.Contains, 1);
        PrizeMail.Send("NewYear_title", missed.Select(static task => task.rewardItemVO));
        newYearIconShowTextAniDic.Clear();
        street.TakeOff();
    }

    public bool JudgeNewYearSysOpen(ActivityStatus status, bool judgeLoadFinish)
    {
        if (newYearConfigVOList.Count == 0)
            return false;
        if (status == ActivityStatus.DEFAULE_PARAM)
            status = GetStatus(judgeLoadFinish);
        if (status is not (ActivityStatus.PLAYING or ActivityStatus.SHOW))
            return false;
        street.Keep(status);
        return true;
    }

    /// <summary>Reads "combo:times:kind;item;count|…", and gives each task its counter and its mark.</summary>
    public void InitDataFromServer()
    {
        newYearConfigVOList = [];
        var (counts, marks) = (newYearDataVo.comboDataDic ??= [], newYearDataVo.rewardIsGotList ??= []);
        foreach (var (i, entry) in GetParametersProperty("NewyearConfig").Split('|').Index())
        {
            if (entry.Split(':') is not [var combo, var times, var reward] || reward.Split(';') is not [_, var item, var count])
                continue;
            if (marks.Count == newYearConfigVOList.Count)
                marks.Add(0);
            newYearConfigVOList.Add(new()
            {
                ID = i, comboName = combo.ToInt(-1), needComboNum = times.ToInt(), rewardItemVO = new() { id = item.ToInt(), num = count.ToInt() },
                rewardGotStatus = marks[newYearConfigVOList.Count],
            });
            counts.TryAdd(combo.ToInt(-1), 0);
        }
    }

    public int GetComboNumByName(int comboName) => newYearDataVo.comboDataDic.GetValueOrDefault(comboName);

    public void ChangeUserComboData(int tag, object count)
    {
        if (count is not int combo || !newYearDataVo.comboDataDic.ContainsKey(combo) || !JudgeNewYearSysOpen(ActivityStatus.DEFAULE_PARAM, true))
            return;
        newYearDataVo.comboDataDic[combo]++;
        newYearIconShowTextAniDic.Add(combo);
        _saveUserData();
    }

    /// <summary>Marks the task and pays it. The counters hear of that when the reward has flown to them.</summary>
    /// <returns>False when it is not due.</returns>
    public bool Claim(NewYearConfigVO task)
    {
        if (task.IsClaimed || !task.IsReached || !newYearConfigVOList.Contains(task))
            return false;
        ChangeRewardGotStatus(task.ID);
        var (items, reward) = (Player.itemDataModel, task.rewardItemVO);
        items.Give(reward.id, reward.num, InfoReportSource.NewYearActivity, needNotice: false);
        AnalyticInit.Send(Report, new { Newyear_Taskfinished_id = task.ID });
        return true;
    }

    /// <param name="index">The task's ID.</param>
    public void ChangeRewardGotStatus(int index) => Mark(task => task.ID == index, 1);

    /// <summary>What can be claimed comes first, what has been last. The challenge, all that is left after the last level, has no combo bar to fill.</summary>
    public List<NewYearConfigVO> GetViewShowList() => [.. newYearConfigVOList.Where(static task => task.comboName != 0 || task.IsReached || MainLevel.IsLeft)
        .OrderBy(static task => task.IsClaimed ? 2 : task.IsReached ? 0 : 1)];

    public bool CheckHaveNoReceiveReward() => newYearConfigVOList.Exists(static task => task.IsReached && !task.IsClaimed);
    /// <summary>There is a reward to claim, or one to play for.</summary>
    public bool HasMore => CheckHaveNoReceiveReward() || MainLevel.IsLeft && newYearConfigVOList.Exists(static task => !task.IsClaimed);
    public void AddAutoPopIdx(int value) => m_autoPopIdx += value;
    public bool CheckAutoPopIdx() => CheckHaveNoReceiveReward() && m_autoPopIdx > LevelsBetweenPops;
    public void ResetAutoPopIdx() => m_autoPopIdx = 0;

    /// <summary>On the way home from a won level.</summary>
    public void CheckSettlementAutoPop()
    {
        var status = GetStatus(true);
        if (!JudgeNewYearSysOpen(status, true))
            return;
        if (status != ActivityStatus.PLAYING)
        {
            ResetAutoPopIdx();
            return;
        }
        AddAutoPopIdx(1);
        if (CheckAutoPopIdx())
            MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.NEW_YEARS_DAY, isForcePop = true }, 0);
    }

    /// <param name="viewId">1 the event, 2 its help.</param>
    public static void NewYearViewOpenEventDot(int viewId)
    {
        var player = ObjectManager.instance;
        AnalyticInit.Send(Report, new
        {
            Newyear_open_level_id = player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).stage,
            Newyear_open_task_id = player.townTaskModel.GetDoingTaskList().FirstOrDefault(-1),
            Newyear_open_coin_num = player.itemDataModel.GetItemNum((int)EItemID.Coin),
            Newyear_open_diamonds_num = player.itemDataModel.GetItemNum((int)EItemID.Money),
            Newyear_open_prosperity_level = ProsperityLevelManager.Instance.GetCurProsperityLevel(),
            Newyear_open = viewId,
        });
    }

    /// <summary>Sets a counter; its tasks can be claimed again.</summary>
    public void DeveloperOptionText(int comboName, int comboNum)
    {
        if (!newYearDataVo.comboDataDic.ContainsKey(comboName))
            return;
        newYearDataVo.comboDataDic[comboName] = comboNum;
        Mark(task => task.comboName == comboName, 0);
    }

    void Mark(Predicate<NewYearConfigVO> which, int mark)
    {
        foreach (var (i, task) in newYearConfigVOList.Index().Where(entry => which(entry.Item)))
            newYearDataVo.rewardIsGotList[i] = task.rewardGotStatus = mark;
        _saveUserData();
    }

    void _saveUserData() => SaveItem(NewYearDataKey, Json.Write(newYearDataVo));
}
