/// <summary>What this package of the game is, and what the whole run shares.</summary>
public static class GameConst
{
    /// <summary>The side of a board when a level has several.</summary>
    public const float width = 540;

    public static readonly Vector3 posFlag = new(0, 0, width * -0.1f);

    public static DynamicStageData DynaticStageData;
    public static GameConstMode GAME_MODE;
    public static GameConstType GAME_TYPE;
    public static ResConstType RES_TYPE;
    public static LANGUAGE_ENUM GAME_LANGUAGE;
    /// <summary>Which levels are on the screen.</summary>
    public static GameSceneType GAME_SCENE;
    /// <summary>The models are there.</summary>
    public static bool isFinishInit;

    /// <summary>The six boards of a cube: where they stand, how they are turned, and how the cube turns to show them.</summary>
    [SurvivesReset] public static readonly Dictionary<int, Vector3> planPos = [];
    [SurvivesReset] public static readonly Dictionary<int, Vector3> planRot = [];
    [SurvivesReset] public static readonly Dictionary<int, Vector3> cubeRot = [];

    static GameConst()
    {
        Reset();
        Frame.Resetting += Reset;
    }

    static void Reset()
    {
        DynaticStageData = new();
        (GAME_MODE, GAME_TYPE, RES_TYPE) = (GameConstMode.RELEASE, GameConstType.MAIN, ResConstType.BASE);
        (GAME_LANGUAGE, GAME_SCENE, isFinishInit) = (LANGUAGE_ENUM.en, GameSceneType.MainScene, false);
    }

    /// <summary>Takes over what the package says about itself. Words it doesn't know change nothing.</summary>
    public static void InitPackConfigData()
    {
        var config = PackConfigVO.Load();
        GAME_MODE = config.PackMode.ToLowerInvariant() switch
        {
            "debug" => GameConstMode.DEBUG,
            "prepare" => GameConstMode.PREPARE,
            "release" => GameConstMode.RELEASE,
            _ => GAME_MODE,
        };
        GAME_TYPE = config.PackType.ToLowerInvariant() switch { "sub" => GameConstType.SUB, "main" => GameConstType.MAIN, _ => GAME_TYPE };
        RES_TYPE = config.ResMode.ToLowerInvariant() switch { "base" => ResConstType.BASE, "full" => ResConstType.FULL, _ => RES_TYPE };
        LanguageModel.SetDefaultLanguage(config);
        FeatureHooks.PackageRead();
    }

    /// <param name="hasCountryUS">American English has levels of its own but shares the English texts.</param>
    public static LANGUAGE_ENUM GetLanguage(bool hasCountryUS)
        => GAME_LANGUAGE == LANGUAGE_ENUM.us && !hasCountryUS ? LANGUAGE_ENUM.en : GAME_LANGUAGE;

    /// <summary>The languages that each package offers.</summary>
    public static string GetPackageConfigJson() => Assets.Has<TextAsset>("PackageConfig") ? Assets.Load<TextAsset>("PackageConfig").Text : "{}";

    public static void InitCubePos()
    {
        const float w = width;
        Vector3[] places = [new(0, 0, -w / 2), new(w / 2, 0, 0), new(0, 0, w / 2), new(-w / 2, 0, 0), new(0, w / 2, 0), new(0, -w / 2, 0)];
        Vector3[] turns = [new(0, 0, 0), new(0, -90, 0), new(0, 180, 0), new(0, 90, 0), new(90, 0, 0), new(-90, 0, 0)];
        Vector3[] cube = [new(0, 0, 0), new(0, 90, 0), new(0, 180, 0), new(0, 270, 0), new(-90, 0, 0), new(90, 0, 0)];
        for (int i = 0; i < places.Length; i++)
            (planPos[i], planRot[i], cubeRot[i]) = (places[i], turns[i], cube[i]);
    }
}
