using System.Numerics;

namespace Engine;

/// <summary>A whole texture on a rectangle, or a part of it: what a camera sees, a picture from a file.</summary>
public sealed class RawImage : Graphic
{
    public Texture Texture;
    /// <summary>The shown part in shares of the texture, from the lower left. Beyond 1 it repeats.</summary>
    public Rect Part = new(0, 0, 1, 1);

    public override Vector2 PreferredSize => Texture is null ? Vector2.Zero : new Vector2(Texture.Width, Texture.Height) * Part.Size;

    public override void SetNativeSize() => RectTransform.SetSize(PreferredSize);

    protected internal override void Paint(Painter painter)
    {
        if (Texture is null)
            painter.Rect(0, 0, RectTransform.Width, RectTransform.Height, Color);
        else
            painter.Image(Texture, Part, 0, 0, RectTransform.Width, RectTransform.Height, Color);
    }
}
