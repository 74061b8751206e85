using QTK;

/// <summary>Numbers, switches and lists by key: the table's, under those that came from afar.</summary>
public sealed partial class StaticDataManager
{
    /// <summary>Values fetched for this run. Set by the platform's services; empty until they have arrived.</summary>
    public static Func<Dictionary<string, string>> RemoteConfig;

    /// <summary>The player's tag, and for those who pay the finer one. Null until it is known.</summary>
    public static Func<(string Tag, string Univalence)?> TagOfPlayer = FeatureHooks.TagOfPlayer;

    public readonly UserConfigModel userConfigModel = new();
    public bool isServerConfigUpdate;

    Dictionary<string, string> Constants => userConfigModel.userConstantConfig;

    /// <summary>What was kept from the last run stays; of the rows for this package the first with a key counts.</summary>
    public void InitConfigConstant()
    {
        userConfigModel.userConstantConfig ??= [];
        int package = GameConst.GAME_TYPE == GameConstType.MAIN ? 1 : 2;
        foreach (var row in configConstant.list)
            if (row.versionType == 0 || row.versionType == package)
                Constants.TryAdd(row.key, OperatingSystem.IsIOS() ? row.ios : row.android);
        Constants["checkShopVersion"] = "";
    }

    /// <summary>The constant's text, in the version for the player's tag if there is one.</summary>
    public string getConfigConstant(string key, string defaultValue)
    {
        TakeRemoteConfig();
        if (FindForTag(key) is { } special)
            return special;
        if (Constants.TryGetValue(key, out string value))
            return value;
        Log.E($"常量配置表缺失字段[ {key} ] (no such constant)");
        FeatureHooks.Report("g_configConstant", SerializeHelper.ToJson(new Dictionary<string, string> { ["g_configConstant_key"] = key }));
        return defaultValue;
    }

    /// <summary>Reads when quick or slow wins lead to other level files.</summary>
    public void InitDynamicStageData()
    {
        string text = getConfigConstant("DynamicDiffultLevel", null);
        Log.I("InitDynamicStageData:" + text);
        if (text?.Split('|') is not [var levels, var stage, var jumps, var stages, var gameplays])
            return;
        var data = GameConst.DynaticStageData;
        string[] span = levels.Split(';');
        (data.Open_Level, data.Close_Level) = (span[0].ToInt(), span.Length > 1 ? span[1].ToInt() : 0);
        data.Default_Stage = stage;
        data.StageJumpRangeList = [.. jumps.Split(';').Select(jump => jump.ToInt())];
        data.StageNameList = [.. stages.Split(';')];
        data.GamePlayNameList = [.. gameplays.Split(';')];
    }

    /// <summary>The step of the rewards for bonus words that a player has reached: "rewards on this step,words for the next,item;count".</summary>
    public string GetExtraWordConfig(int rewardNum)
    {
        string text = getConfigConstant("ExtraWordReward", null);
        if (text.IsNullOrEmpty())
            return "";
        string[] steps = text.Split('|');
        int sum = 0;
        foreach (string step in steps)
            if ((sum += step.Split(',')[0].ToInt()) > rewardNum)
                return step;
        return steps[^1];
    }

    public List<ItemVO> GetExtraWordReward(int rewardNum)
        => GetExtraWordConfig(rewardNum).Split(',') is [_, _, var reward, ..] && reward.Split(';') is [var id, var count, ..]
            ? [new ItemVO { id = id.ToInt(), num = count.ToInt() }]
            : [];

    /// <summary>Once a run, as soon as they are there. They are kept and hold at the next start too.</summary>
    void TakeRemoteConfig()
    {
        if (isServerConfigUpdate || RemoteConfig?.Invoke() is not { Count: > 0 } remote)
            return;
        Log.I("<color=#ff0000>获取到服务器最新的ConfigConstant内容：</color>" + SerializeHelper.ToJson(remote) + " (constants from the server)");
        isServerConfigUpdate = true;
        userConfigModel.TakeRemote(remote);
    }

    string FindForTag(string key)
    {
        if (TagOfPlayer?.Invoke() is not (var tag, var univalence))
            return null;
        bool pays = tag is nameof(UserTag.fish) or nameof(UserTag.dolphin) or nameof(UserTag.whale);
        return (pays ? Constants.GetValueOrDefault($"{key}_ut_{univalence}") : null)
            ?? (tag == nameof(UserTag.natural) ? null : Constants.GetValueOrDefault($"{key}_ut_{tag}"));
    }
}
