/*
 * Settles which variant of the sign-in level, the sign-in type, the level files and the task table
 * the player gets, and holds the results in static properties. Init asks KeptOrDrawn for each
 * test: a pair saved in Player.abTestModel is used again, otherwise GetValuesByKey and
 * GetRandomValue draw one, which is then saved. The model must therefore be restored, and the
 * config constants loaded, before Init runs.
 */
using QTK;

/// <summary>The older kind of test, drawn by weights: of level files, the town's tasks and the daily gift.</summary>
public static class ABTest
{
    public const string LevelTest = "LevelTest", TaskTest = "TaskTest", SignInLevel = "SignInLevel", SignInType = "SignInType";
    /// <summary>What the names of the level files begin with.</summary>
    public const string stageName = "stage", gamePlayName = "gameplay";

    /// <summary>
    /// Static values outlive a reset of the game, so they are emptied here, or the next player data
    /// would start with the old variants.
    /// </summary>
    static ABTest() => Frame.Resetting += static ()
        => (signInLevel, signInType, taskName, stageTag, taskTag, signLevelTag, signTypeTag) = (0, 0, null, null, null, null, null);

    public static int signInLevel { get; private set; }
    public static int signInType { get; private set; }
    public static string taskName { get; private set; }
    public static string stageTag { get; private set; }
    public static string taskTag { get; private set; }
    public static string signLevelTag { get; private set; }
    public static string signTypeTag { get; private set; }

    static ABTestModel abTestModel => Player.abTestModel;

    public static void Init()
    {
        Player.signInModel.RemoveEnterLevel();
        if (KeptOrDrawn(SignInLevel, 2, static (drawn, tag) => [drawn[1], tag]) is [var level, var levelTag])
            (signInLevel, signLevelTag) = (level.ToInt(0), levelTag);
        if (KeptOrDrawn(SignInType, 1, static (drawn, tag) => [drawn[0], tag]) is [var type, var typeTag])
            (signInType, signTypeTag) = (type.ToInt(0), typeTag);
        // The saved value is the same for every variant, so only the tag, the second entry, tells
        // the groups apart.
        stageTag = KeptOrDrawn(LevelTest, 2, static (_, tag) => [$"{stageName};{gamePlayName}", tag])?[1];
        AnalyticInit.OnUserSet("g_user_stage_type", stageTag);
        if (KeptOrDrawn(TaskTest, 1, static (drawn, tag) => GameConst.GAME_TYPE == GameConstType.MAIN ? ["Task", taskTag]
            : [drawn[0], tag]) is not [var table, var tableTag])
            return;
        (taskName, taskTag) = (table, tableTag);
        StaticDataManager.instance.LoadStaticList(taskName, StaticDataManager.instance.TaskMap);
    }

    public static string[] GetValuesByKey(string key, out string abTag)
        => GetRandomValue(key, StaticDataManager.instance.getConfigConstant(key, null), out abTag);

    /// <summary>Draws from "usual;values|tag#weight;value;value|…". Null when there is nothing to draw from.</summary>
    public static string[] GetRandomValue(string key, string value, out string abTag)
    {
        abTag = null;
        // At least one variant must follow the usual values: a constant without "|" gives null
        // even while the test is switched off.
        if (key.IsNullOrEmpty() || value?.Split('|') is not [var usual, _, ..] parts)
            return null;
        if (!ABTestManager.Instance.IsActiveAbTestByKey(key))
        {
            abTag = "default";
            return usual.Split(';');
        }
        string[] best = null;
        int most = int.MinValue;
        // Each weight is multiplied by a roll of its own and the highest product wins, so weights
        // are not shares: weight 3 with roll 20 makes 60 and beats weight 1 with roll 50. On a tie
        // the earlier variant stays. At most two values after the weight are kept, and a variant
        // without "#" or without a value is passed over.
        foreach (string variant in parts[1..])
            if (variant.Split('#') is [var tag, var rest, ..] && rest.Split(';') is [var weight, _, ..] items
                && weight.ToInt(0) * Rng.Shared.Next(1, 100) is var score && score > most)
                (most, abTag, best) = (score, tag, items[1..Math.Min(3, items.Length)]);
        return best;
    }

    /// <summary>A test's value and tag; null when the draw has fewer values than are needed.</summary>
    static string[] KeptOrDrawn(string test, int needed, Func<string[], string, string[]> toKeep)
    {
        if (abTestModel.GetValueABTestByKey(test) is { Length: 2 } kept)
            return kept;
        // A draw that is too short is not saved, so the next Init tries again.
        if (GetValuesByKey(test, out string tag) is not { } drawn || drawn.Length < needed)
            return null;
        abTestModel.SaveUserABTestByKey(test, toKeep(drawn, tag));
        return abTestModel.GetValueABTestByKey(test);
    }
}
