using System.Numerics;

namespace Engine;

/// <summary>A sprite on a rectangle.</summary>
public class Image : Graphic
{
    public Sprite Sprite;

    public override Vector2 PreferredSize => Sprite?.Size ?? Vector2.Zero;

    public override void SetNativeSize()
    {
        if (Sprite is not null)
            RectTransform.SetSize(Sprite.Size);
    }

    protected internal override void Paint(Painter painter)
    {
        if (Sprite is null)
            painter.Rect(0, 0, RectTransform.Width, RectTransform.Height, Color);
        else
            painter.Image(Sprite, 0, 0, RectTransform.Width, RectTransform.Height, Color);
    }
}
