using QTK;

/// <summary>Raises the curtain: what stands on the stage when the game starts.</summary>
public static class Opening
{
    /// <summary>The player can go in.</summary>
    public static event Action Ready;

    /// <param name="gallery">Shows what screens are made of instead of the game.</param>
    public static void Begin(bool gallery = false)
    {
        Assets.Open(ContentFolder.Find());
        if (gallery)
            GalleryStage.Open("GalleryView");
        else
            VornelRestaurantMain.Open();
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

    internal static void BeReady() => Ready?.Invoke();
}
