/// <summary>Shows moving pictures: what a camera of its own draws, frame by frame.</summary>
public sealed class RawImageLogic : Component
{
    /// <summary>Plays the scene that is shown. Its target is the screen.</summary>
    public Camera videoPlayer;

    RawImage rawImage;

    protected override void OnStart() => rawImage = GetComponent<RawImage>();

    protected override void OnFrame()
    {
        if (videoPlayer.Exists() && videoPlayer.Target is { } picture)
            rawImage.Texture = picture;
    }
}
