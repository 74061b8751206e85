/*
 * Keeps one ABGroup for each test and, beside them, the pairs that ABTest has drawn. InitModel
 * restores both and then lets ABTestManager draw the groups that a new player lacks. A group saves
 * itself when its Value is set, while the pairs are written through SaveUserABTestByKey.
 */
using QTK;

/// <summary>The groups that the player was drawn into.</summary>
public class ABTestModel : BaseModel
{
    const string userABTestKey = "USER_ABTEST_KEY";

    /// <summary>
    /// Groups that are lists use ";" inside, so the draw separates them by "|". With a TagKey the
    /// leading number is also saved and reported by itself: "2;CondA;CoinBoxB" has the tag 2.
    /// </summary>
    public readonly ABGroup LocalTurntable
        = new("LOCALTURNTABLE_ABTEST_KEY", "LOCALTURNTABLE_ABTEST_SERVER_KEY", "g_localTurntable_test", "LocalTurntableTestConfig", "LocalTurntableTest")
            { TagKey = "LOCALTURNTABLE_ABTEST_TAG_KEY" };
    /// <summary>
    /// Here ";" separates the groups themselves: "1;2" offers group 1 and group 2.
    /// </summary>
    public readonly ABGroup Shop = new("SHOP_ABTEST_KEY", "SHOP_ABTEST_SERVER_KEY", "g_shop_ABtest1", "ShopABTestConfig1", "ShopABTest1", ';');
    public readonly ABGroup Shop2 = new("SHOP_ABTEST_TWO_KEY", "SHOP_ABTEST_TWO_SERVER_KEY", "g_shop_ABtest2", "ShopABTestConfig2", "ShopABTest2", ';');
    public readonly ABGroup Challenge
        = new("CHALLENGE_ABTEST_KEY", "CHALLENGE_ABTEST_SERVER_KEY", "g_user_challenge", "ChallengeTestConfig", "LocalChallenge", ';');
    public readonly ABGroup MonthCard
        = new("MONTHCARD_ABTEST_KEY", "MONTHCARD_ABTEST_SERVER_KEY", "g_user_monthlyCard_test", "MonthlyCardTestConfig", "MonthlyCardTest");
    /// <summary>
    /// The first key holds the whole list and TagKey only its number; exchanging them would misread
    /// existing saves.
    /// </summary>
    public readonly ABGroup Cosplay
        = new("USER_ABTEST_MAIN_VALUE", "COSPLAY_ABTEST_SERVER_KEY", "g_cosplay_test", "CosplayTestConfig", "CosplayTest") { TagKey = "COSPLAY_ABTEST_KEY" };
    public readonly ABGroup Condition = new("CONDITION_ABTEST_KEY", "CONDITION_ABTEST_SERVER_KEY", "g_condition_test", "ConditonTestConfig", "ConditonTest")
        { TagKey = "CONDITION_ABTEST_TAG_KEY" };
    public readonly ABGroup Next = new("NEXT_ABTEST_KEY", "NEXT_ABTEST_SERVER_KEY", "g_functionNext_test", "NextOpen", "NextOpenTest");
    public readonly ABGroup TaskEvent = new("TASK_EVENT_ABTEST_KEY", "TASK_EVENT_ABTEST_SERVER_KEY", "g_eventTask_test", "TaskEventTestConfig",
        "TaskEventTest");
    public readonly ABGroup Activity = new("ACTIVITY_ABTEST_KEY", "ACTIVITY_ABTEST_SERVER_KEY", "g_activity_test", "ActivityTestConfig", "ActivityTest");
    public readonly ABGroup Stage
        = new("STAGE_ABTEST_KEY", "STAGE_ABTEST_SERVER_KEY", "g_level_test", "LevelTestOnline", "LevelGlobalTest") { TagKey = "STAGE_ABTEST_TAG_KEY" };

    /// <summary>What <see cref="ABTest"/> has drawn: a value and a tag for each test.</summary>
    Dictionary<string, string[]> userABTestSubConfig = [];

    public int CosplayABTestTag => Cosplay.Tag;
    public int ConditionABTestTag => Condition.Tag;
    public int StageABTestTag => Stage.Tag;
    public int LocalTurntableABTestTag => LocalTurntable.Tag;

    public override void InitModel()
    {
        Restore(userABTestKey, text => userABTestSubConfig = Json.Read<Dictionary<string, string[]>>(text) ?? []);
        // A new group must be added to this list, or it begins empty at each start and is drawn
        // again over the saved one.
        foreach (var group in new[] { LocalTurntable, Shop, Shop2, Challenge, MonthCard, Cosplay, Condition, Next, TaskEvent, Activity, Stage })
            group.Load();
        // Only after the loading, since Draw takes an empty group for a new player. The manager
        // reaches the groups through Player.abTestModel, which must already be set.
        ABTestManager.Instance.UpdateDataConfigForABTest();
    }

    /// <summary>
    /// Null for a test not drawn yet, which ABTest takes as the sign to draw.
    /// </summary>
    public string[] GetValueABTestByKey(string key) => userABTestSubConfig.GetValueOrDefault(key);

    public void SaveUserABTestByKey(string key, string[] value)
    {
        userABTestSubConfig[key] = value;
        SaveUserABTestData();
    }

    /// <summary>
    /// Writes all pairs as one item, so a change made directly in the dictionary is kept only after
    /// this call.
    /// </summary>
    public void SaveUserABTestData() => SaveItem(userABTestKey, Json.Write(userABTestSubConfig));
}
