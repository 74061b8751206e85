using QTK;

/// <summary>Which of several ways of doing things this player gets, and the tables that go with them.</summary>
public sealed class ABTestManager : Singleton<ABTestManager>
{
    int mEventClassify;
    int mTaskClassify;
    string mWheelCondation = "LocalTurntableCondition";

    ABTestManager() { }

    public static ABTestModel Groups => ObjectManager.instance.abTestModel;
    static StaticDataManager Tables => StaticDataManager.instance;

    /// <summary>Challenges count steps; 2 would count seconds.</summary>
    public int ChallengeABTestTag => 1;
    public int MonthCardABTestTag => Groups.MonthCard.Number;
    public int GetCosplayABTestTag => Groups.CosplayABTestTag;
    public int GetConditionABTestTag => Groups.ConditionABTestTag;
    public int GetStageABTestTag => Groups.StageABTestTag;
    public int GetLocalTurntableABTestTag => Groups.LocalTurntableABTestTag;
    public string GetEventABTestValue => mEventClassify.ToString();
    public string GetTaskABTestValue => mTaskClassify.ToString();
    public string GetNextABTestValue => Groups.Next.Value;
    public string GetActivityABTestValue => Groups.Activity.Value;

    public int GetShopAbTestTag() => Groups.Shop.Number;
    public int GetShopAbTestTag2() => Groups.Shop2.Number;
    public int GetActivityTag() => 3;
    public bool GetEventState() => true;
    public string GetWheelCondation() => mWheelCondation;

    /// <summary>Results lead on to the next level, not only home.</summary>
    public bool GetNextState() => Groups.Next.Value == "1";

    public bool IsActiveAbTestByKey(string key) => Tables.configConstant.list.Find(row => row.key == key) is { status: true };

    /// <summary>At every start: a new player's groups are drawn, and their tables read.</summary>
    public void UpdateDataConfigForABTest()
    {
        UpdateLocalTurntableConfig();
        foreach (var group in new[] { Groups.Shop, Groups.Shop2, Groups.Challenge, Groups.MonthCard, Groups.Next })
            group.Draw();
    }

    public void SaveABTestToServer()
    {
        foreach (var group in new[] { Groups.LocalTurntable, Groups.Shop, Groups.Shop2, Groups.Challenge, Groups.MonthCard })
            group.Upload();
    }

    public void SyncServerABTest()
    {
        if (Groups.LocalTurntable.Merge())
            UpdateLocalTurntableConfig();
        CheckShopTest();
        foreach (var group in new[] { Groups.Shop, Groups.Shop2, Groups.Challenge, Groups.MonthCard })
            group.Merge();
    }

    /// <summary>Who has bought a month card keeps the shop that sells them.</summary>
    public void CheckShopTest()
    {
        if (Groups.Shop2.OnServer.Length > 0 || !ObjectManager.instance.monthCardModel.JudgeUserHadBuyMonthCard())
            return;
        Groups.Shop2.Value = "1";
        ObjectManager.instance.shopDataModel.ResetReload();
    }

    public void UpdateLocalTurntableConfig()
    {
        if (ChangesOf(Groups.LocalTurntable) is not [var condition, var table, ..])
            return;
        mWheelCondation = condition;
        if (table.StartsWith("CoinBox", StringComparison.Ordinal))
            Tables.LoadStaticList(table, Tables.StarBoxMap);
    }

    public void UpdateCosplayConfig()
    {
        foreach (string table in ChangesOf(Groups.Cosplay))
            if (table.StartsWith("Prosperity", StringComparison.Ordinal))
                Tables.LoadStaticList(table, Tables.ProsperityList);
            else if (table.StartsWith("Cosplay1", StringComparison.Ordinal))
                StoryDataManager.Instance.ReloadDataForABTest(table, 1);
            else if (table.StartsWith("Cosplay2", StringComparison.Ordinal))
                StoryDataManager.Instance.ReloadDataForABTest(table, 2);
    }

    public void UpdateConditionConfig()
    {
        if (ChangesOf(Groups.Condition) is [var table, ..] && table.StartsWith("Condition", StringComparison.Ordinal))
            ConditionCtrl.ReloadDataForABTest(table);
    }

    public void UpdateTaskEventConfig()
    {
        if (Groups.TaskEvent.Draw().Length == 0)
            return;
        string[] items = Groups.TaskEvent.Items;
        (mEventClassify, mTaskClassify) = (items[0].ToInt(0), items.ElementAtOrDefault(1).ToInt(0));
        if (Tables.getConfigConstant("TaskCostTest", null)?.Split('|').ElementAtOrDefault(mTaskClassify)?.Split(';') is [not "0", var table, ..])
            StoryDataManager.Instance.LoadStoryStaticDataByPath(table, Tables.TaskMap);
    }

    /// <summary>What follows a group's number. Group 0 plays the game as it is.</summary>
    static string[] ChangesOf(ABGroup group) => group.Draw().Split(';') is [not "0", .. var changes] ? changes : [];
}
