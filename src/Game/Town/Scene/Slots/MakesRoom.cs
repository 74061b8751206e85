/// <summary>A countdown, bubble, scaffold or airship that leaves the picture while a look is shown.</summary>
public sealed class MakesRoom : Component
{
    /// <summary>It floats over the town, and is no part of a story's scenery.</summary>
    public bool IsHiddenInStories;

    CanvasGroup veil;

    protected override void OnCreate() => veil = GameObject.GetOrAdd<CanvasGroup>();

    protected override void OnFrame() => Showpiece.Fade(veil, Showpiece.IsShown || IsHiddenInStories && QZStoryManager.Instance.isStorying);
}
