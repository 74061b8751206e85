/// <summary>While the player looks at the Play button, reads beside the game what comes behind it.</summary>
static class ReadAhead
{
    static readonly string[] playSheets = ["curtain", "letters", "level", "characters", "icons", "items", "marks", "fx"];
    static readonly string[] playViews = ["GameView", "GameUIView", "UILOGO2"];

    public static void Start(bool withStory)
    {
        var progress = ObjectManager.GetInstance().gameDataModel;
        string file = $"{progress.stageFileName}_{GameDataModel.GetStageFileID()}";
        if (CsvDataCached.GetCsvLineData<GameCsvData>(file, progress.gameDataVO.stage) is { } level)
            CrossTools.InitCurStageStyle(level);
        string theme = CrossTools.GetColor();
        if (withStory)
            Read(["story", "journey"], ["LoginAnimation"]);
        Read([.. playSheets, "theme_" + theme], [.. playViews, "scene_" + theme]);
    }

    static void Read(string[] sheets, string[] views)
    {
        Assets.WarmUp<Texture>(Assets.Entries.Where(entry => entry.Kind == "texture" && sheets.Contains(entry.Name.Split('.')[0]))
            .Select(static entry => entry.Name));
        Assets.WarmUp<GameObject>(views.Where(Views.Has));
    }
}
