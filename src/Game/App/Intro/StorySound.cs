using QTK;

/// <summary>Sounds when a story's clip switches its object on.</summary>
public sealed class StorySound : Component
{
    public string sound;

    protected override void OnEnable() => AudioManager.Instance.PlayEffect(sound);
}
