namespace QTK;

/// <summary>Gives the button on the same object a sound of its own.</summary>
public sealed class ButtonSound : Component
{
    public string SoundName = "";

    protected override void OnStart()
    {
        if (GetComponent<AniButton>() is { } button)
            button.SoundEffect = SoundName;
    }
}
