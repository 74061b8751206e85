/*
 * Turns the groups held by ABTestModel into answers for the game and into the tables that belong
 * to them. The model's InitModel calls UpdateDataConfigForABTest once the saved groups are loaded;
 * the other Update methods apply cosplay, conditions and task events when they are called. All of
 * them draw a missing group first. SaveABTestToServer and SyncServerABTest match some of the
 * groups with the server. The private fields are not saved, so the Update methods have to fill
 * them anew in each session.
 */
using QTK;

/// <summary>Which of several ways of doing things this player gets, and the tables that go with them.</summary>
public sealed class ABTestManager : Singleton<ABTestManager>
{
    /// <summary>
    /// Both classes are 0 until UpdateTaskEventConfig has read them from the TaskEvent group.
    /// </summary>
    int mEventClassify;
    int mTaskClassify;
    /// <summary>
    /// Stays at this name unless the wheel's group brings another condition.
    /// </summary>
    string mWheelCondation = "LocalTurntableCondition";

    ABTestManager() { }

    public static ABTestModel Groups => Player.abTestModel;
    static StaticDataManager Tables => StaticDataManager.instance;

    /// <summary>Challenges count steps; 2 would count seconds.</summary>
    public int ChallengeABTestTag => 1;
    public int MonthCardABTestTag => Groups.MonthCard.Number;
    /// <summary>
    /// This and the next three give the number that stands first in a group's list, 0 while there
    /// is none; the Number getters give 1 in that case.
    /// </summary>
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

    /// <summary>
    /// A key that has no row counts as switched off, and ABTest then hands out the usual values.
    /// </summary>
    public bool IsActiveAbTestByKey(string key) => Tables.configConstant.list.Find(row => row.key == key) is { status: true };

    /// <summary>At every start: a new player's groups are drawn, and their tables read.</summary>
    public void UpdateDataConfigForABTest()
    {
        // The wheel's group also brings a condition and a table, so it has its own update; the
        // five below only need to be drawn.
        UpdateLocalTurntableConfig();
        Draw(Groups.Shop, "商城AB测试一", "first test of the shop");
        Draw(Groups.Shop2, "商城AB测试二", "second test of the shop");
        Draw(Groups.Challenge, "挑战关AB测试", "the challenge's test");
        Draw(Groups.MonthCard, "月卡AB测试", "the month card's test");
        Draw(Groups.Next, "Next状态AB测试", "test of the way to the next level");
    }

    public void SaveABTestToServer()
    {
        foreach (var group in new[] { Groups.LocalTurntable, Groups.Shop, Groups.Shop2, Groups.Challenge, Groups.MonthCard })
            group.Upload();
    }

    public void SyncServerABTest()
    {
        // Merge is true only when the server's group has replaced the one here, and then the
        // condition and table have to follow the new group.
        if (Groups.LocalTurntable.Merge())
            UpdateLocalTurntableConfig();
        // Must come before the merging: Merge uploads the local Shop2 group where the server has
        // none, and the check would then find one there and do nothing.
        CheckShopTest();
        foreach (var group in new[] { Groups.Shop, Groups.Shop2, Groups.Challenge, Groups.MonthCard })
            group.Merge();
    }

    /// <summary>Who has bought a month card keeps the shop that sells them.</summary>
    public void CheckShopTest()
    {
        // A group that the server already holds is left alone, even for a buyer of the card.
        if (Groups.Shop2.OnServer.Length > 0 || !Player.monthCardModel.JudgeUserHadBuyMonthCard())
            return;
        Groups.Shop2.Value = "1";
        Log.I("<color=#ff0000>重置月卡AB测试分组为：{0}</color> (group of the month card's test)", Groups.Shop2.Value);
        Player.shopDataModel.ResetReload();
    }

    public void UpdateLocalTurntableConfig()
    {
        // Needs two entries after the number: "2;CondA;CoinBoxB" sets the condition CondA and
        // loads CoinBoxB, while group 0 or a shorter list changes nothing.
        if (ChangesOf(Groups.LocalTurntable, "关卡宝箱和转盘AB测试", "test of chests and wheel") is not [var condition, var table, ..])
            return;
        mWheelCondation = condition;
        if (table.StartsWith("CoinBox", StringComparison.Ordinal))
            Tables.LoadStaticList(table, Tables.StarBoxMap);
    }

    public void UpdateCosplayConfig()
    {
        // Tables are told apart by how their names begin, so their order in the group is free and
        // other names are skipped.
        foreach (string table in ChangesOf(Groups.Cosplay, "装扮AB测试", "test of the looks"))
            if (table.StartsWith("Prosperity", StringComparison.Ordinal))
                Tables.LoadStaticList(table, Tables.ProsperityList);
            else if (table.StartsWith("Cosplay1", StringComparison.Ordinal))
                StoryDataManager.Instance.ReloadDataForABTest(table, 1);
            else if (table.StartsWith("Cosplay2", StringComparison.Ordinal))
                StoryDataManager.Instance.ReloadDataForABTest(table, 2);
    }

    public void UpdateConditionConfig()
    {
        if (ChangesOf(Groups.Condition, "条件表AB测试", "test of the conditions") is [var table, ..] && table.StartsWith("Condition", StringComparison.Ordinal))
            ConditionCtrl.ReloadDataForABTest(table);
    }

    public void UpdateTaskEventConfig()
    {
        if (Groups.TaskEvent.Draw().Length == 0)
            return;
        // The event class comes first and the task class second: "2;1" gives 2 and 1.
        string[] items = Groups.TaskEvent.Items;
        (mEventClassify, mTaskClassify) = (items[0].ToInt(0), items.ElementAtOrDefault(1).ToInt(0));
        Log.I("<color=#ff0000>任务事件AB测试的分组为：{0}</color> (group of the task events' test)", Groups.TaskEvent.Value);
        LogGroup("事件AB测试", "test of the events", mEventClassify);
        // The task class is an index from 0 into the parts between "|", so class 1 takes the
        // second part. An index beyond the last part ends here, and no task table is loaded.
        if (Tables.getConfigConstant("TaskCostTest", null)?.Split('|').ElementAtOrDefault(mTaskClassify) is not { } costs)
            return;
        LogGroup("任务AB测试", "test of the tasks", costs);
        // A part that begins with 0 keeps the task table as it is; "1;TaskB" loads TaskB.
        if (costs.Split(';') is [not "0", var table, ..])
            StoryDataManager.Instance.LoadStoryStaticDataByPath(table, Tables.TaskMap);
    }

    /// <summary>What follows a group's number. Group 0 plays the game as it is.</summary>
    static string[] ChangesOf(ABGroup group, string test, string english) => Draw(group, test, english).Split(';') is [not "0", .. var changes] ? changes : [];

    /// <summary>
    /// Returns an empty text when nothing could be drawn, from which ChangesOf makes an empty list.
    /// </summary>
    static string Draw(ABGroup group, string test, string english)
    {
        if (group.Draw().Length > 0)
            LogGroup(test, english, group.Value);
        return group.Value;
    }

    static void LogGroup(string test, string english, object group)
        => Log.I("<color=#ff0000>{0}的分组配置为：{1}</color> ({2}: the player's group)", test, group, english);
}
