using QTK;

/// <summary>A stage for playing a single level, with all that it needs to live.</summary>
public static class LevelStage
{
    /// <summary>Reads all that the game reads while it loads.</summary>
    public static void Prepare()
    {
        Opening.ReadContent();
        SeenSave.Write();
        ConditionCtrl.Init();
        ServerManager.Instance.Init();
        ServerManager.Instance.InitServerData();
        Player.InitModel();
        Player.gameDataModel.InitGameVO();
    }

    /// <summary>Opens a level of the main line as it is for someone who has just reached it; without a number, the present one as it was left.</summary>
    public static void Play(int stage = 0)
    {
        GalleryStage.Clear();
        ViewManager.Instance.ShowView<TopUIViewLogic>(null, ViewManager.ViewLayer.POP, false);
        CrossTools.InitMainColor();
        var progress = Player.gameDataModel;
        if (stage > 0)
        {
            CsvDataCached.LoadGamePlayData(CsvDataCached.FileNumber(stage));
            progress.GotoStageLogic(stage, progress.GetStageId(GameCSVType.MainLine, stage));
        }
        progress.DoPlayStageLogic();
    }

    /// <summary>The same by the number that the player sees: levels of several boards take several stages.</summary>
    public static void PlayLevel(int level) => Play(level > 0 ? LanguageModel.LoadTargetLevel(level)?.stage ?? level : 0);
}
