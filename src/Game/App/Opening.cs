using QTK;

/// <summary>Raises the curtain: what stands on the stage when the game starts.</summary>
public static class Opening
{
    public static void Begin()
    {
        Assets.Open(ContentFolder.Find());
        GalleryStage.Open("GalleryView");
    }

    /// <summary>All at once what the game reads step by step while it loads: assets, tables and texts. For tools that show a single view.</summary>
    public static void ReadContent()
    {
        Assets.Open(ContentFolder.Find());
        GameConst.InitPackConfigData();
        ResMgr.Instance.Init();
        StaticDataManager.instance.LoadAllStaticData();
        LocalizedLang.InitLocalizationLang();
    }
}
