/// <summary>
/// Plays one clip on a sample object; Show has to supply the clip first.
/// </summary>
public sealed class GalleryClip : Component
{
    public Animation Thing;
    public Text Label;

    public void Show(AnimationClip clip)
    {
        Thing.AddClip(clip);
        Label.Value = clip.Name;
    }

    public void OnClickPlay()
    {
        // Stopped first, so that a press during the clip starts it over.
        Thing.Stop();
        Thing.Play();
    }
}
