/// <summary>Lines of reading that get smaller when they are too many for their rectangle.</summary>
public sealed class MultipleLineWrapText : ShrinkingText
{
    protected override float Excess => PreferredHeight - RectTransform.Height;

    protected override void OnCreate()
    {
        (Wraps, CutsOff) = (true, true);
        base.OnCreate();
    }
}
