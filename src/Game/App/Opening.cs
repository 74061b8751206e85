/// <summary>Raises the curtain: what stands on the stage when the game starts.</summary>
public static class Opening
{
    public static void Begin()
    {
        Assets.Open(ContentFolder.Find());
        GalleryStage.Open("GalleryView");
    }
}
