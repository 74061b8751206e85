/// <summary>An empty stage with a camera, for looking at single views.</summary>
public static class GalleryStage
{
    /// <summary>Clears the stage and opens a view on it by its name. Nothing when there is no such view.</summary>
    public static GameObject Open(string view)
    {
        Scenes.Load("Gallery", Views.Template("GalleryStage"));
        return Views.Create(view, GameObject.Find("Canvas").Transform);
    }
}
