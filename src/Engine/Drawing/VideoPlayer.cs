namespace Engine;

/// <summary>Runs through the pictures of a film. It shows nothing itself: whoever wants the picture takes <see cref="Texture"/>.</summary>
public sealed class VideoPlayer : Component
{
    public List<Texture> Frames = [];
    public float FramesPerSecond = 24;
    public bool IsLooping;

    /// <summary>Pictures since the start; null while it is stopped.</summary>
    float? position;

    public bool IsPlaying => position is { } at && (IsLooping || at < Frames.Count);

    /// <summary>Null before it plays. A film that has ended stays on its last picture.</summary>
    public Texture Texture => position is { } at && Frames.Count > 0 ? Frames[IsLooping ? (int)at % Frames.Count : Math.Min((int)at, Frames.Count - 1)] : null;

    public void Play() => position = 0;
    public void Stop() => position = null;

    protected override void OnFrame()
    {
        if (IsPlaying)
            position += Clock.Delta * FramesPerSecond;
    }
}
