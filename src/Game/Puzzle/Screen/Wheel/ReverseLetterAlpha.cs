/// <summary>The picture comes as another one goes.</summary>
public sealed class ReverseLetterAlpha : Component
{
    [Optional] public Image SelfImage;
    [Optional] public Image TargetImage;
    public Color targetColor = Color.White;

    protected override void OnStart() => SelfImage ??= GetComponent<Image>();

    protected override void OnLateFrame()
    {
        // At a target alpha of 0.25 this picture gets 0.75, with red, green and blue from
        // targetColor. Without a target its colour stays untouched.
        if (TargetImage.Exists())
            SelfImage.Color = targetColor = targetColor.WithAlpha(1 - TargetImage.Color.A);
    }
}
