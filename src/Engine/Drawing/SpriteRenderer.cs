namespace Engine;

/// <summary>A sprite in the world, with its pivot on the object.</summary>
public sealed class SpriteRenderer : Renderable
{
    public Sprite Sprite;
    public Color Color = Color.White;
    public bool FlipX;
    public bool FlipY;

    protected internal override Rect LocalBounds
        => Sprite is null ? default : new(-Sprite.Size * Sprite.Pivot / Sprite.PixelsPerUnit, Sprite.Size / Sprite.PixelsPerUnit);

    protected internal override void Paint(Painter painter)
    {
        if (Sprite is null)
            return;
        float unit = 100 / Sprite.PixelsPerUnit;
        var size = Sprite.Size * unit;
        if (FlipX || FlipY)
            painter.Flip(FlipX, FlipY);
        painter.Image(Sprite, -size.X * Sprite.Pivot.X, -size.Y * (1 - Sprite.Pivot.Y), size.X, size.Y, Color);
    }
}
