/// <summary>While the player looks at the Play button, reads beside the game what comes behind it.</summary>
static class ReadAhead
{
    static readonly string[] playViews = ["GameView", "GameUIView", "GameLetterElement", "GeneralLetter", "UIElement", "UILOGO2"];

    /// <summary>The town's land is the largest thing to load: it is begun as soon as it is known which one it is.</summary>
    public static void Town() => Assets.WarmUp<GameObject>([$"TownMap_{Player.userDataModel.userDataVo.curTownMapID}"]);

    public static void Start(bool withStory)
    {
        var progress = Player.gameDataModel;
        string file = $"{progress.stageFileName}_{GameDataModel.GetStageFileID()}";
        if (CsvDataCached.GetCsvLineData<GameCsvData>(file, progress.gameDataVO.stage) is { } level)
            CrossTools.InitCurStageStyle(level);
        if (withStory)
            Assets.WarmUp<GameObject>(["LoginAnimation"]);
        // Whoever has won every level has no scene before him.
        string[] scene = CrossTools.GetColor() is { Length: > 0 } color ? ["scene_" + color] : [];
        Assets.WarmUp<GameObject>([.. playViews, .. scene]);
    }
}
