/// <summary>Shows a film on the image of its own object.</summary>
public sealed class CGPlayer : Component
{
    [NotCopied] public RawImage rawImage;
    [NotCopied] public VideoPlayer videoPlayer;

    protected override void OnStart() => (rawImage, videoPlayer) = (GetComponent<RawImage>(), GetComponent<VideoPlayer>());

    protected override void OnFrame()
    {
        if (videoPlayer.Texture is { } picture)
            rawImage.Texture = picture;
    }
}
