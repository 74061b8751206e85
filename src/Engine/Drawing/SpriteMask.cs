namespace Engine;

/// <summary>What a sprite's masks do to it.</summary>
public enum SpriteMasking { None, Inside, Outside }

/// <summary>A sprite that is not seen itself: others show only inside or outside it, as their <see cref="SpriteRenderer.Masking"/> says.</summary>
public sealed class SpriteMask : Component
{
    static readonly List<SpriteMask> all = [];

    public Sprite Sprite;

    static SpriteMask() => Frame.Resetting += all.Clear;

    protected override void OnEnable() => all.Add(this);
    protected override void OnDisable() => all.Remove(this);

    /// <summary>Cuts a sprite that has just been painted into a layer.</summary>
    internal static void Apply(Painter painter, SpriteMasking masking, Rect area)
    {
        painter.Blend = masking == SpriteMasking.Inside ? BlendMode.Keep : BlendMode.Cut;
        painter.BeginLayer(area);
        foreach (var mask in all)
        {
            if (mask.Sprite is not { } shape)
                continue;
            painter.Place(mask.Transform.LocalToWorld, 0, 0, 1 / shape.PixelsPerUnit);
            painter.Image(shape, -shape.Size.X * shape.Pivot.X, -shape.Size.Y * (1 - shape.Pivot.Y), shape.Size.X, shape.Size.Y, Color.White);
        }
        painter.EndLayer();
    }
}
