/// <summary>
/// Lettering that gets smaller until it fits. Less than a few units too much doesn't matter, and a shorter text gets back the size that the
/// view has given it.
/// </summary>
public abstract class ShrinkingText : Text
{
    protected const float Tolerance = 15;

    /// <summary>Taken off the letters' size until the text fits.</summary>
    public int ScaleStep = 1;

    float ownSize;
    float shownSize;
    Vector2 checkedFor;
    bool isChecking;

    /// <summary>How much larger than its rectangle the text is.</summary>
    protected abstract float Excess { get; }

    protected override void OnCreate()
    {
        LayoutChanged += CheckFont;
        CheckFont();
    }

    /// <summary>Its rectangle may have another size by now.</summary>
    protected override void OnLateFrame()
    {
        if (RectTransform.Size != checkedFor)
            CheckFont();
    }

    protected virtual void CheckFont()
    {
        if (isChecking)
            return;
        isChecking = true;
        checkedFor = RectTransform.Size;
        if (FontSize != shownSize)
            ownSize = FontSize;
        FontSize = ownSize;
        if (Excess > Tolerance)
            while (Excess > 0 && FontSize > SmallestSize)
                FontSize = MathF.Max(SmallestSize, FontSize - Math.Max(1, ScaleStep));
        shownSize = FontSize;
        isChecking = false;
    }
}
