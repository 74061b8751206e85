/// <summary>A line that gets smaller when it is too long for its rectangle.</summary>
public sealed class SingleLineWrapText : ShrinkingText
{
    protected override float Excess => PreferredWidth - RectTransform.Width;

    protected override void CheckFont()
    {
        base.CheckFont();
        // A little too long it stands out on both sides: a second line would be cut off with its last word.
        (Wraps, CutsOff) = (Excess > Tolerance, true);
    }
}
