using System.Numerics;

namespace Engine;

/// <summary>A sprite in the world, with its pivot on the object.</summary>
public sealed class SpriteRenderer : Renderable
{
    public Sprite Sprite;
    /// <summary>Sliced and tiled sprites take <see cref="Size"/>, others their own size.</summary>
    public ImageKind Kind;
    /// <summary>In world units.</summary>
    public Vector2 Size = Vector2.One;
    public Color Color = Color.White;
    public bool FlipX;
    public bool FlipY;
    public SpriteMasking Masking;

    protected internal override Rect LocalBounds
        => Sprite is null ? default : new(-Extent * Sprite.Pivot, Extent);

    Vector2 Extent => Kind is ImageKind.Sliced or ImageKind.Tiled ? Size : Sprite.Size / Sprite.PixelsPerUnit;

    /// <summary>Whether its picture covers a point of the world as seen from the front. Shadows and glows are too faint for that.</summary>
    public bool Covers(Vector2 point)
    {
        var local = Transform.ToLocal(new(point, Transform.Position.Z)).AsVector2();
        var area = LocalBounds;
        if (!area.Contains(local))
            return false;
        if (Kind is ImageKind.Sliced or ImageKind.Tiled)
            return true;
        var share = (local - area.Min) / area.Size;
        return Sprite.IsSolidAt(FlipX ? 1 - share.X : share.X, FlipY ? share.Y : 1 - share.Y);
    }

    protected internal override void Paint(Painter painter)
    {
        if (Sprite is null)
            return;
        if (Masking == SpriteMasking.None)
        {
            PaintSprite(painter);
            return;
        }
        painter.BeginLayer(PaintArea);
        painter.Save();
        PaintSprite(painter);
        painter.Restore();
        SpriteMask.Apply(painter, Masking, PaintArea);
        painter.EndLayer();
    }

    void PaintSprite(Painter painter)
    {
        var size = Extent * 100;
        float left = -size.X * Sprite.Pivot.X;
        float top = -size.Y * (1 - Sprite.Pivot.Y);
        if (FlipX || FlipY)
            painter.Flip(FlipX, FlipY);
        if (Kind == ImageKind.Sliced)
            painter.Sliced(Sprite, left, top, size.X, size.Y, Color);
        else if (Kind == ImageKind.Tiled)
            painter.Tiled(Sprite, left, top, size.X, size.Y, Color);
        else
            painter.Image(Sprite, left, top, size.X, size.Y, Color);
    }
}
