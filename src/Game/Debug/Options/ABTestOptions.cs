/// <summary>The groups that the player was drawn into.</summary>
[OptionCategory("AB测试", "A/B groups")]
public sealed class ABTestOptions : DeveloperOptions
{
    /// <summary>
    /// Looked up at each reading, so the options follow the manager's present values and keep no
    /// copy.
    /// </summary>
    static ABTestManager Tests => ABTestManager.Instance;

    /// <summary>
    /// Like the other options here it has only a getter: groups can be looked at but not changed.
    /// </summary>
    [Option("签到关卡", "Level of the first daily gift")] public int SignInLevel => ABTest.signInLevel;
    [Option("签到类型", "Kind of daily gift")] public int SignInType => ABTest.signInType;
    /// <summary>
    /// This one is no group. It is the count of wins in the player's game data, shown beside the
    /// groups.
    /// </summary>
    [Option("难度计数", "Wins counted for the difficulty")] public int StageLevel => Player.gameDataModel.CurStagePassCount;
    /// <summary>
    /// Comes from ABTest, whereas TaskAbTestTag further down asks the manager, so the two are
    /// separate readings about tasks.
    /// </summary>
    [Option("任务", "Table of tasks")] public string taskName => ABTest.taskName;
    [Option("装扮分组", "Looks")] public int CosplayTag => Tests.GetCosplayABTestTag;
    [Option("条件表分组", "Conditions")] public int ConditionTag => Tests.GetConditionABTestTag;
    /// <summary>
    /// From here to ActivityAbTestTag the manager gives the groups as text, so they can't be
    /// compared as numbers like their neighbours.
    /// </summary>
    [Option("事件AB测试分组", "Town events")] public string EventAbTestTag => Tests.GetEventABTestValue;
    [Option("任务AB测试分组", "Tasks")] public string TaskAbTestTag => Tests.GetTaskABTestValue;
    [Option("Next功能测试分组", "Results lead to the next level")] public string NextAbTestTag => Tests.GetNextABTestValue;
    [Option("活动测试分组", "Events")] public string ActivityAbTestTag => Tests.GetActivityABTestValue;
    [Option("关卡分组", "Levels")] public int StageTag => Tests.GetStageABTestTag;
    [Option("关卡宝箱和转盘分组", "The level's chest and wheel")] public int LocelTurntableTag => Tests.GetLocalTurntableABTestTag;
    /// <summary>
    /// The store takes part in two tests with a group for each, so both values are needed to know
    /// which store a player sees.
    /// </summary>
    [Option("商店AB分组1", "Store, first test")] public int ShopABTest1 => Tests.GetShopAbTestTag();
    [Option("商店AB分组2", "Store, second test")] public int ShopABTest2 => Tests.GetShopAbTestTag2();
    [Option("月卡AB分组", "Month cards")] public int MonthCardTest => Tests.MonthCardABTestTag;
}
