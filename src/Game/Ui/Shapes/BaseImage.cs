/// <summary>A picture's size and colour, drawn as a plain rectangle. Other shapes build on it.</summary>
public class BaseImage : Graphic
{
    const float UsualPixelsPerUnit = 100;

    [State] protected Sprite m_Sprite;
    [State] protected Sprite m_OverrideSprite;

    public Sprite sprite
    {
        get => m_Sprite;
        set => SetPropertyUtilityExt.SetClass(ref m_Sprite, value);
    }

    /// <summary>Shown in place of the sprite while there is one.</summary>
    public Sprite overrideSprite
    {
        get => m_OverrideSprite ?? m_Sprite;
        set => SetPropertyUtilityExt.SetClass(ref m_OverrideSprite, value);
    }

    public float pixelsPerUnit => (m_Sprite?.PixelsPerUnit ?? UsualPixelsPerUnit) / UsualPixelsPerUnit;

    public override Vector2 PreferredSize => (overrideSprite?.Size ?? Vector2.Zero) / pixelsPerUnit;

    protected override void Paint(Painter painter) => PaintPicture(painter);

    protected void PaintPicture(Painter painter)
    {
        var size = RectTransform.Size;
        if (overrideSprite is { } shown)
            painter.Image(shown, 0, 0, size.X, size.Y, Color);
        else
            painter.Rect(0, 0, size.X, size.Y, Color);
    }
}
