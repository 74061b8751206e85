/// <summary>A bubble with words. It is as narrow as they are, and wraps them at the width that its template has.</summary>
public abstract class TextBubble : BubbleBase
{
    public RectTransform bubble_bg;
    public Text bubble_text;

    ColumnLayout frame;
    float _maxBubbleWidth = 250;

    /// <summary>What it covers in the world of the interface.</summary>
    internal Rect Bounds => CoveredBy(bubble_bg);

    /// <summary>It lies wholly on the screen, between the icons at its sides.</summary>
    protected bool IsInSight
        => CoveredBy((RectTransform)Transform.Parent, BubbleViewLogic.SideIcons) is var free && free.Contains(Bounds.Min) && free.Contains(Bounds.Max);

    public override void OnEnter()
    {
        base.OnEnter();
        frame = bubble_bg.GetComponent<ColumnLayout>();
        _maxBubbleWidth = bubble_bg.Rect.Width - frame.PaddingLeft - frame.PaddingRight;
    }

    /// <param name="isLeft">It lies to the left of the head.</param>
    /// <param name="isKey">The text is the key of a story text.</param>
    public void SetString(string text, bool isLeft, bool isKey)
    {
        bubble_text.Value = isKey ? StoryTools.ParseDialogText(text) : text;
        bool fits = bubble_text.PreferredWidth < _maxBubbleWidth;
        bubble_bg.GetComponent<SizeFitter>().Horizontal = fits ? Fit.Preferred : Fit.Free;
        bubble_bg.SizeDelta = new(_maxBubbleWidth + frame.PaddingLeft + frame.PaddingRight, 0);
        // The words are mirrored twice, and so read forwards.
        bubble_bg.Parent.LocalScale = bubble_text.Transform.LocalScale = new(isLeft ? -1 : 1, 1, 1);
        Layout.RebuildNow(bubble_bg);
    }

    static Rect CoveredBy(RectTransform box, float sides = 0)
        => Rect.Between(box.ToWorld(new(box.Rect.Min.X + sides, box.Rect.Min.Y, 0)).AsVector2(),
            box.ToWorld(new(box.Rect.Max.X - sides, box.Rect.Max.Y, 0)).AsVector2());
}
