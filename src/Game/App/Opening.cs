using QTK;

/// <summary>Raises the curtain: what stands on the stage when the game starts.</summary>
public static class Opening
{
    /// <summary>The player can go in.</summary>
    public static event Action Ready;

    /// <summary>Reads ahead, beside the main thread, what the first picture is made of, and then the screens that loading would wait for.</summary>
    public static void Prepare()
    {
        PackedBundles.Open(ContentFolder.Find());
        Assets.WarmUp<GameObject>(["InterfaceRoot", "LoadingMainView", "LoadingNormalSpineNode", "MainUIView", "TopUIView", "UILOGO2"]);
    }

    /// <param name="gallery">Shows what screens are made of instead of the game.</param>
    public static void Begin(bool gallery = false)
    {
        if (Assets.Entries.Count == 0)
            Prepare();
        if (gallery)
        {
            GalleryStage.Open("GalleryView");
            return;
        }
        VornelRestaurantMain.Open();
        if (GameObject.FindComponent<LoadingViewLogic>() is null)
            throw new ContentException("the first screen can't be read");
    }

    /// <summary>Opens the story preview instead of the game.</summary>
    /// <param name="story">What its button plays; null for the test story.</param>
    public static void Preview(string story)
    {
        StoryScratch.Story = story ?? StoryScratch.Story;
        StoryMain.Open();
    }

    /// <summary>All at once what the game reads step by step while it loads: tables and texts. For tools that show a single view.</summary>
    public static void ReadContent()
    {
        if (Assets.Entries.Count == 0)
            PackedBundles.Open(ContentFolder.Find());
        GameConst.InitPackConfigData();
        ResMgr.Instance.Init();
        StaticDataManager.instance.LoadAllStaticData();
        LocalizedLang.InitLocalizationLang();
    }

    internal static void BeReady() => Ready?.Invoke();
}
