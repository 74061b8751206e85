using QTK;

/// <summary>Answers every question about the town's prosperity. Points come from everywhere; they buy levels only on the prosperity screen.</summary>
public sealed class ProsperityLevelManager : Singleton<ProsperityLevelManager>
{
    public const int OpenCondition = 14;
    const int EnergyCondition = 35;
    const int Points = (int)EItemID.ProsperousNums;
    /// <summary>Seconds after which touches come back, should the flying points never land.</summary>
    const double LongestFlight = 5;

    /// <summary>The prosperity screen, while it is open.</summary>
    public GameObject prosLevelInfoView;
    public List<AMoreRewardData> cacheSpecialRewardList = [];
    public OpenStatus viewOpenStatus;

    ProsperityLevelManager() { }

    /// <summary>A level's row stands at the level's place, from 0.</summary>
    public List<IProsperityVO> prosperityVOList => StaticDataManager.instance.ProsperityList.list;
    public ProsperityLevelModel prosperityLevelModel => Player.prosperityLevelModel;

    /// <summary>What the town has earned before prosperity opened.</summary>
    public static int OpeningCredit => Player.cosplayDataModel.AllCosplayProsperityNum() + CookBookManager.Instance.GetRecipeProsperityReward();

    UserProsperityLevelVO Saved => prosperityLevelModel.userProsperityVo;
    ProsperityLevelInfoViewLogic Screen => prosLevelInfoView.Exists() ? prosLevelInfoView.GetComponent<ProsperityLevelInfoViewLogic>() : null;

    public int GetCurProsperityLevel() => Saved.UserProsperityLevel;
    public int GetCurProsperityNums() => Player.itemDataModel.GetItemNum(Points);
    public bool JudgeProsperitySysIsOpen() => Player.userDataModel.GetEnergyBusinessSwitch() && ConditionCtrl.GetConditionById(OpenCondition);

    /// <summary>Also starts or stops the refill.</summary>
    public bool JudgeEnergySysIsOpen()
    {
        bool isOpen = ConditionCtrl.GetConditionById(EnergyCondition);
        prosperityLevelModel.UpdateEnergyEventListener(isOpen);
        return isOpen;
    }

    /// <returns>Whether the player looks at energy for the first time.</returns>
    public bool CheckFirstOpenEneygy()
    {
        if (Saved.firstOpenEneygy != 0)
            return false;
        Saved.firstOpenEneygy = 1;
        prosperityLevelModel.SaveUserData();
        return true;
    }

    /// <param name="level">Below 0 for the present one.</param>
    public bool isMaxLevel(int level) => (level < 0 ? GetCurProsperityLevel() : level) >= prosperityVOList.Count - 1;

    /// <summary>Null after the last level.</summary>
    /// <param name="curLevel">Below 1 for the present one.</param>
    public IProsperityVO GetNextProsperityLevelVo(int curLevel) => prosperityVOList.ElementAtOrDefault((curLevel < 1 ? GetCurProsperityLevel() : curLevel) + 1);

    /// <summary>Levels are bought whole and in order, up to the first that is too dear or waits for its task.</summary>
    public int getLevelByCurProsNum(int curLevel, int prosNum)
    {
        while (GetNextProsperityLevelVo(curLevel) is { } next && prosNum >= next.ProsperityNums
            && (next.TaskID < 1 || Player.townTaskModel.IsTaskCompleteById(next.TaskID)))
            (curLevel, prosNum) = (curLevel + 1, prosNum - next.ProsperityNums);
        return curLevel;
    }

    /// <summary>The highest level that the player's points pay for.</summary>
    public int GetProsperityCanUpLevel() => getLevelByCurProsNum(GetCurProsperityLevel(), GetCurProsperityNums());

    public List<IProsperityVO> GetUpgradeProsVOList()
    {
        int level = GetCurProsperityLevel(), reached = GetProsperityCanUpLevel();
        return prosperityVOList.FindAll(row => row.ProsperityLevel > level && row.ProsperityLevel <= reached);
    }

    public int calculateConsumeProsperityNum(List<IProsperityVO> upgradeProsVOList) => upgradeProsVOList.Sum(static row => row.ProsperityNums);

    /// <summary>Points that are left once all levels within reach are paid.</summary>
    public int GetUpgradedRemainProsNums() => GetCurProsperityNums() - calculateConsumeProsperityNum(GetUpgradeProsVOList());

    /// <summary>The level that brings this costume, or -1.</summary>
    public int GetLimitProsLevelBySlotIdAndCosplayId(int slotId, int cosplayId)
        => prosperityVOList.FindIndex(row => row.Costumes.Any(costume => costume.reward_id == slotId && costume.reward_num == cosplayId));

    /// <summary>The levels that have something to claim: the first comes by itself.</summary>
    public List<IProsperityVO> GetProsLevelInfoViewShowList()
    {
        JudgeCosplayRewardIsHadReceived();
        return prosperityVOList.FindAll(static row => row.ID > 1);
    }

    /// <summary>Null when no level to come has any.</summary>
    public List<AMoreRewardData> GetNextSpacilRewardList()
        => prosperityVOList.Skip(GetCurProsperityLevel() + 1).Select(static row => row.getSpecialRewardList()).FirstOrDefault(static list => list.Count > 0);

    public List<ItemVO> mergeItemRewards(List<IProsperityVO> upgradeProsVOList) =>
    [
        .. upgradeProsVOList.SelectMany(static row => row.getItemRewardsList()).GroupBy(static item => item.id)
            .Select(static same => new ItemVO { id = same.Key, num = same.Sum(static item => item.num) }),
    ];

    public List<AMoreRewardData> mergeSpecialRewardList(List<IProsperityVO> upgradeProsVOList)
        => [.. upgradeProsVOList.SelectMany(static row => row.getSpecialRewardList()).OrderBy(static reward => reward.reward_Type)];

    public List<ItemVO> mergeSpecialRewardList2(List<IProsperityVO> upgradeProsVOList)
        => [.. upgradeProsVOList.SelectMany(static row => row.getSpecialRewardListItemVO())];

    /// <summary>Gives or takes points. They are dropped while prosperity is closed.</summary>
    /// <param name="getSource">Where they come from, for the reports; 0 for no report.</param>
    public void ChangeProsperityNums(int changeNum, bool needNotice, int getSource)
    {
        if (!JudgeProsperitySysIsOpen())
            return;
        Player.itemDataModel.ChangeItemNum(Points, changeNum, needNotice: needNotice);
        if (getSource > 0)
            EventDotMethod(getSource, changeNum);
    }

    public void ChangeProsperityPBData(ChangeProsperityData changeData)
    {
        if (changeData?.userProsperityLevel is { } level)
        {
            for (int passed = GetCurProsperityLevel() + 1; passed <= level; passed++)
                Player.analyticsModel.OnFirebaseEvent(FirebaseEventType.prosperity_h_level, passed);
            Saved.UserProsperityLevel = level;
            prosperityLevelModel.SaveProsperityLevelToServer();
            EventDotMethod();
            AnalyticInit.OnUserSet("g_user_prosperity_max_level", level);
        }
        Saved.specialRewardList = changeData?.specialRewardList ?? Saved.specialRewardList;
        prosperityLevelModel.SaveUserData();
        TellOfPrizes();
    }

    /// <returns>The levels that were bought, the lowest first.</returns>
    public List<IProsperityVO> BuyReachableLevels()
    {
        var bought = GetUpgradeProsVOList();
        if (bought.Count == 0)
            return bought;
        ChangeProsperityNums(-calculateConsumeProsperityNum(bought), false, 0);
        ChangeProsperityPBData(new() { userProsperityLevel = bought[^1].ProsperityLevel });
        return bought;
    }

    /// <summary>Opens the prosperity screen, as soon as home is free, if a level can be bought.</summary>
    /// <returns>Whether there is one.</returns>
    public bool JudgeIsCanUpgrade()
    {
        if (!JudgeProsperitySysIsOpen() || GetCurProsperityLevel() == 0 || GetUpgradeProsVOList().Count == 0)
            return false;
        // A dish that is being cooked has the screen. Its points ask again when they land.
        if (CookBookManager.Instance.MakeCookbookOngoing)
            return false;
        MainPopManager.Instance.Turns.Ask(HomeTurn.Prosperity, () =>
        {
            // The player may have looked there himself meanwhile.
            if (GetUpgradeProsVOList().Count > 0)
                ShowProsLevelInfoView(new() { openStatus = OpenStatus.Upgrade });
        });
        Player.townModel.IsCanOpenTownMapFunByCondition();
        return true;
    }

    /// <summary>Lets points that were given already fly to the top bar. A level that they pay for follows.</summary>
    public void FLyProsperityNumsAct(Vector3 pos, int totalChangeNum)
    {
        AudioManager.Instance.PlayEffect("sound_feiwu");
        var flight = Tween.After(LongestFlight,
            () => EventManager.Instance.DispatchEvent(UserEventType.PLAY_ANIM_PROSPERITY, (Func<bool>)JudgeIsCanUpgrade)).HoldTouches();
        Player.itemDataModel.OpenRewardView(new() { id = Points, num = totalChangeNum }, pos, () => flight.Kill(true), null, RewardType.Prosperity, 1);
    }

    /// <summary>A level that the player has reached brings something that lies there unclaimed.</summary>
    public bool HasPrize
    {
        get
        {
            var claims = KnownClaims;
            return JudgeProsperitySysIsOpen() && prosperityVOList.Take(GetCurProsperityLevel() + 1)
                .Any(row => claims.ElementAtOrDefault(row.ID) == 0 && (row.getItemRewardsList().Count > 0 || row.Costumes.Any(IsMissing)));
        }
    }

    /// <summary>The server's list holds over the stored one.</summary>
    List<int> KnownClaims => (ServerManager.Instance.GetServerItem(ServerKey.prosItemRewardGetStatusKey) is { Length: > 0 } text
        ? ServerManager.Instance.GetDataByJson<List<int>>(text) : null) ?? Saved.itemRewardGetStatusList;

    /// <summary>One entry for each level.</summary>
    public List<int> GetProsItemRewardGetStatus()
    {
        var known = KnownClaims;
        Saved.itemRewardGetStatusList = [.. Enumerable.Range(0, prosperityVOList.Count).Select(known.ElementAtOrDefault)];
        if (known.Count != prosperityVOList.Count)
            SendClaims();
        prosperityLevelModel.SaveUserData();
        return Saved.itemRewardGetStatusList;
    }

    public void UpdateItemRewardGetStatus()
    {
        foreach (var (row, status) in prosperityVOList.Zip(GetProsItemRewardGetStatus()))
            row.isGotReward = status;
    }

    public void SetProsItemRewardGetStatus(int Id, int status)
    {
        if (Id >= 0 && Id < Saved.itemRewardGetStatusList.Count)
            Saved.itemRewardGetStatusList[Id] = status;
        prosperityLevelModel.SaveUserData();
        SendClaims();
        TellOfPrizes();
    }

    public void TestResetProsItemRewardStatus()
    {
        Saved.itemRewardGetStatusList = [];
        prosperityLevelModel.SaveUserData();
        SendClaims();
    }

    /// <summary>A level that brings only a costume which the player has already leaves nothing to claim.</summary>
    public void JudgeCosplayRewardIsHadReceived()
    {
        foreach (var row in prosperityVOList.Take(GetCurProsperityLevel() + 1))
            if (row.isGotReward == 0 && row.getItemRewardsList().Count == 0 && row.Costumes.Any() && !row.Costumes.Any(IsMissing))
                MarkClaimed(row);
    }

    /// <summary>Gives all that a level brings, in one step. Its screen only shows it.</summary>
    /// <returns>The costumes that are new and the points that they have brought; null when the level was claimed before.</returns>
    public (List<AMoreRewardData> Costumes, int Points)? Claim(IProsperityVO row)
    {
        if (row.isGotReward != 0)
            return null;
        MarkClaimed(row);
        foreach (var item in row.getItemRewardsList())
            Player.itemDataModel.Give(item.id, item.num, InfoReportSource.Prosperity, needNotice: false);
        var costumes = row.Costumes.Where(IsMissing).ToList();
        foreach (var costume in costumes)
        {
            Player.cosplayDataModel.Give(costume.reward_id, costume.reward_num, false);
            InfoReport.ReportSlotGet(costume.reward_id, (int)SwitchMapSource.Prosperity, costume.reward_num);
        }
        return (costumes, costumes.Sum(static costume =>
            StoryDataManager.Instance.GetCosplayProsperityBySlotIdAndCosplayId(costume.reward_id, costume.reward_num)));
    }

    public void ShowProsLevelInfoView(ProsperityLevelInfoViewData viewData)
    {
        if (Screen is null)
            ViewManager.Instance.ShowView<ProsperityLevelInfoViewLogic>(viewData, ViewManager.ViewLayer.NORMAL, true);
    }

    public void SetProsLevelInfoViewVis(bool value)
    {
        Screen?.SetViewVisible(value);
        if (value)
            Screen?.ReopenViewAni();
    }

    public void CloseProsLevelInfoView() => Screen?.CloseView(false);
    public void OnCloseCosplayEvent() => SetProsLevelInfoViewVis(true);

    public void SetSpecialAwardList(List<AMoreRewardData> list, OpenStatus status)
    {
        (cacheSpecialRewardList, viewOpenStatus) = ([.. list], status);
        SetProsLevelInfoViewVis(true);
    }

    public void EventDotMethod(int getSource, int getCount) => ProsperityReports.Got(getSource, getCount);
    public void EventDotMethod() => ProsperityReports.LevelUp();

    static bool IsMissing(AMoreRewardData costume) => Player.cosplayDataModel.isCosplayLock(costume.reward_id, costume.reward_num);

    void MarkClaimed(IProsperityVO row)
    {
        row.isGotReward = 1;
        SetProsItemRewardGetStatus(row.ID, 1);
    }

    static void TellOfPrizes() => EventManager.Instance.DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_Prosperity);
    void SendClaims() => ServerManager.Instance.SaveServerItem(ServerKey.prosItemRewardGetStatusKey, Json.Write(Saved.itemRewardGetStatusList));
}
