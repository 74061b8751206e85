using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The brush. A component that draws finds it set to its own place: x to the right, y down, in design units.
/// Group opacity is in <see cref="Alpha"/> and taken into account by every method.
/// </summary>
public sealed class Painter
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    readonly SKPaint paint = new() { IsAntialias = true };
    readonly Dictionary<Color, SKColorFilter> tints = [];
    Matrix4x4 view;

    /// <summary>The drawing surface, for parts of the engine.</summary>
    internal SKCanvas Surface { get; private set; }
    /// <summary>Opacity of the groups around what is being drawn.</summary>
    public float Alpha { get; internal set; } = 1;

    internal void Begin(SKCanvas surface, Matrix4x4 worldToPixels)
    {
        // The stage may stand anywhere in the window.
        var stage = surface.TotalMatrix;
        (Surface, view, Alpha) = (surface, worldToPixels * Matrix4x4.CreateTranslation(stage.TransX, stage.TransY, 0), 1);
        surface.Save();
    }

    internal void End() => Surface.Restore();

    /// <summary>Moves to a place in the world; left and top give the origin in the local space, y up, and unit the length of a drawing unit there.</summary>
    internal void Place(in Matrix4x4 localToWorld, float left, float top, float unit)
    {
        var m = Flatten(localToWorld * view);
        // The origin goes to the corner, and y turns over.
        m = m.PreConcat(new SKMatrix(unit, 0, left, 0, -unit, top, 0, 0, 1));
        Surface.SetMatrix(m);
    }

    /// <summary>What a projection does to the plane z = 0.</summary>
    internal static SKMatrix Flatten(in Matrix4x4 m) => new(m.M11, m.M21, m.M41, m.M12, m.M22, m.M42, m.M14, m.M24, m.M44);

    /// <summary>Mirrors what is drawn next at this place about its origin.</summary>
    public void Flip(bool x, bool y) => Surface.Scale(x ? -1 : 1, y ? -1 : 1);

    public void Save() => Surface.Save();
    public void Restore() => Surface.Restore();

    public void ClipRect(float x, float y, float width, float height, float radius = 0)
    {
        if (radius > 0)
            Surface.ClipRoundRect(new SKRoundRect(SKRect.Create(x, y, width, height), radius), SKClipOperation.Intersect, true);
        else
            Surface.ClipRect(SKRect.Create(x, y, width, height), SKClipOperation.Intersect, true);
    }

    public void Image(Sprite sprite, float x, float y, float width, float height, Color tint)
    {
        paint.Color = new SKColor(255, 255, 255, tint.ToSkia(Alpha).Alpha);
        paint.ColorFilter = Tint(tint);
        Surface.DrawImage(sprite.Texture.Image, sprite.Source, SKRect.Create(x, y, width, height), smooth, paint);
        paint.ColorFilter = null;
    }

    public void Rect(float x, float y, float width, float height, Color color, float radius = 0)
    {
        paint.Color = color.ToSkia(Alpha);
        if (radius > 0)
            Surface.DrawRoundRect(x, y, width, height, radius, radius, paint);
        else
            Surface.DrawRect(x, y, width, height, paint);
    }

    /// <summary>A colour filter for a tint; none for white.</summary>
    SKColorFilter Tint(Color tint)
    {
        var solid = tint.WithAlpha(1);
        if (solid == Color.White)
            return null;
        if (!tints.TryGetValue(solid, out var filter))
        {
            if (tints.Count > 500)
                tints.Clear();
            tints[solid] = filter = SKColorFilter.CreateBlendMode(solid.ToSkia(), SKBlendMode.Modulate);
        }
        return filter;
    }
}
