/// <summary>All shared clips, each on a thing that plays it when it is pressed.</summary>
public sealed class GalleryClips : Component
{
    public Transform Grid;

    protected override void OnCreate()
    {
        foreach (var entry in Assets.Entries)
            if (entry.Kind == "clip")
                Views.Create("GalleryClip", Grid).GetComponent<GalleryClip>().Show(Assets.Load<AnimationClip>(entry.Name));
    }
}
