/*
 * Builds two JSON objects from an event's data: OfEvent, to be sent with the event, and Public, to
 * be kept for later ones. The constructor does all the work, adding test groups and language at
 * any time, level and items once the save is loaded, and tasks, prosperity and challenge only in
 * the main game. Add fills just the missing keys, and Share also copies what it added into Public.
 */
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>An event's values, filled up with where the player stands. What the sender gave always wins.</summary>
sealed class CommonParameters
{
    public readonly JObject OfEvent;
    /// <summary>Those that also hold for the events that follow.</summary>
    public readonly JObject Public = [];

    public CommonParameters(string data)
    {
        // Empty data, or JSON that is not an object, starts from an empty object, so the common
        // values are still sent.
        OfEvent = (data.IsNullOrEmpty() ? null : Json.Parse(data) as JObject) ?? [];
        Add("g_stage_test", ABTest.stageTag);
        Add("g_signinlevel_test", ABTest.signLevelTag);
        Add("g_signintype_test", ABTest.signTypeTag);
        // The first events leave before the save has been read.
        bool hasTown = Player.IsLoaded && GameConst.GAME_TYPE == GameConstType.MAIN;
        if (Player.IsLoaded)
            AddLevel();
        if (hasTown)
            AddTasks();
        if (Player.IsLoaded)
            AddItems();
        if (hasTown)
            Add("g_current_prosperityLevel", ProsperityLevelManager.Instance.GetCurProsperityLevel());
        Add("g_common_language", GameConst.GetLanguage(true).ToString());
        if (hasTown)
            AddChallenge();
    }

    void AddLevel()
    {
        var progress = Player.gameDataModel;
        if (progress.stageFileName is { } table)
        {
            // A table's name with "easy" gives 1, even if it also has "hard"; one with neither
            // gives 0.
            int difficulty = table.Contains("easy") ? 1 : table.Contains("hard") ? 2 : 0;
            Add("g_level_difficult", difficulty);
            Public["g_level_difficult"] = difficulty;
        }
        Add("g_cosplay_test", ABTestManager.Instance.GetCosplayABTestTag);
        if (progress.gameDataVO is not { } record)
            return;
        if (record.stage > 0)
            Share("g_common_stage", record.stage);
        // Ids of 0 or less are left out instead of being told as a level.
        if (progress.GetStageId(GameCSVType.MainLine) is > 0 and var level)
            Share("g_common_level", level);
    }

    void AddTasks()
    {
        if (Player.townTaskModel.GetReceiveTaskIDList() is { Count: > 0 } tasks)
            Share("g_common_taskIdList", Json.Write(tasks));
        if (Player.townTaskModel.GetTaskProStr() is { Length: > 0 } done)
            Share("g_common_taskPro", done);
    }

    void AddItems()
    {
        var items = Player.itemDataModel;
        Share("g_current_energy", items.GetItemNum(1012));
        Share("g_common_coin", items.GetItemNum(1001));
        Share("g_common_diamond", items.GetItemNum(1004));
        Share("g_common_star", items.GetItemNum(1002));
    }

    void AddChallenge()
    {
        var challenge = Player.challengeLevelModel;
        if (!challenge.GetChallengeOpenState())
            Set(0, 0);
        else if (GameViewLogicData.m_Instance.m_gameCsvType != GameCSVType.Challenge)
            Set(challenge.GetStageIdByLevelId(challenge.challengeLevelVo.maxChallengeLevelId), challenge.challengeLevelVo.challengeStage);
        else if (Player.gameDataModel.challengeVO is { } record)
            Set(record.stage, challenge.GetStageByLevelId(record.level_id));

        // Writes by index and not through Add, so these two values replace any that the sender put
        // under the same keys.
        void Set(int stage, int step) => (OfEvent["g_common_challenge_stage"], OfEvent["g_level_step"]) = (stage, step);
    }

    bool Add(string key, JToken value) => OfEvent.TryAdd(key, value);

    void Share(string key, JToken value)
    {
        // A value that the sender gave belongs to this one event, so it is not carried over to the
        // events that follow.
        if (Add(key, value))
            Public[key] = value;
    }
}
