using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The brush. A component that draws finds it set to its own place: x to the right, y down, in design units.
/// Group opacity is in <see cref="Alpha"/> and taken into account by every method. Angles are in degrees, from the top clockwise.
/// </summary>
public sealed class Painter
{
    const int MostTints = 500;
    const int MostTexts = 200;
    /// <summary>The smallest slope at which letters no longer count as upright: a sixth of a pixel over half a screen.</summary>
    const float LeastLean = 0.0005f;

    // Mixing two sizes of a picture would take the processor twenty times as long, and blur it.
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    readonly SKPaint picture = new() { IsAntialias = true };
    readonly SKPaint shape = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
    readonly SKPaint layer = new();
    readonly SKRoundRect corners = new();
    readonly SKPathBuilder builder = new();
    readonly Dictionary<(Color, Recolor), SKColorFilter> tints = [];
    readonly Dictionary<(string, TextLook, Vector2, TextAlign), TextLayout> texts = [];
    readonly Stack<(float Alpha, BlendMode Blend)> layers = new();
    // What the paint for pictures is set to: setting it again costs more than comparing.
    byte pictureAlpha = 255;
    SKColorFilter pictureFilter;
    BlendMode pictureBlend;
    Matrix4x4 view;
    SKMatrix place;

    /// <summary>The drawing surface, for parts of the engine.</summary>
    internal SKCanvas Surface { get; private set; }
    /// <summary>Records all that is painted; null when nobody needs it.</summary>
    internal Strokes Strokes { get; set; }
    /// <summary>Opacity of the groups around what is being drawn.</summary>
    public float Alpha { get; set; } = 1;
    public BlendMode Blend { get; set; }
    /// <summary>Changes the colours of all that is painted; null leaves them.</summary>
    public Recolor Recolor { get; set; }
    /// <summary>What is being drawn is mirrored, or seen from behind.</summary>
    public bool ShowsBack => Determinant(place) < 0;
    /// <summary>Surface pixels for a unit of the present place.</summary>
    internal float PixelScale => MathF.Sqrt(MathF.Abs(place.ScaleX * place.ScaleY - place.SkewX * place.SkewY)) / MathF.Abs(place.Persp2);

    internal void Begin(SKCanvas surface, Matrix4x4 worldToPixels)
    {
        // The stage may stand anywhere in the window.
        var stage = surface.TotalMatrix;
        view = worldToPixels * Matrix4x4.CreateTranslation(stage.TransX, stage.TransY, 0);
        (Surface, Alpha, Blend, Recolor) = (surface, 1, BlendMode.Normal, null);
        surface.Save();
    }

    /// <summary>A plain picture: design units from a point, y down.</summary>
    internal void Begin(SKCanvas surface, SKMatrix at)
    {
        Begin(surface, Matrix4x4.Identity);
        surface.SetMatrix(place = at);
    }

    /// <summary>Whether a part of the rectangle is to be seen.</summary>
    internal bool Sees(Rect area) => !Surface.QuickReject(new SKRect(area.X, area.Y, area.XMax, area.YMax));

    internal void End() => Surface.Restore();

    internal void Clear(Color color)
    {
        Surface.Clear(color.ToSkia());
        Strokes?.Add(Surface, Surface.LocalClipBounds, color.GetHashCode());
    }

    /// <summary>Moves to a place in the world; left and top give the origin in the local space, y up, and unit the length of a drawing unit there.</summary>
    internal void Place(in Matrix4x4 localToWorld, float left, float top, float unit)
    {
        var m = Flatten(localToWorld * view);
        // The origin goes to the corner, and y turns over.
        place = new SKMatrix(
            m.ScaleX * unit, -m.SkewX * unit, m.ScaleX * left + m.SkewX * top + m.TransX,
            m.SkewY * unit, -m.ScaleY * unit, m.SkewY * left + m.ScaleY * top + m.TransY,
            m.Persp0 * unit, -m.Persp1 * unit, m.Persp0 * left + m.Persp1 * top + m.Persp2);
        Surface.SetMatrix(place);
    }

    /// <summary>What a projection does to the plane z = 0.</summary>
    internal static SKMatrix Flatten(in Matrix4x4 m) => new(m.M11, m.M21, m.M41, m.M12, m.M22, m.M42, m.M14, m.M24, m.M44);

    /// <summary>
    /// Things that stand still are drawn from a whole pixel on, which keeps their edges sharp; moving ones glide.
    /// </summary>
    /// <param name="before">Where the thing was when it was last drawn.</param>
    /// <returns>Whether it stands still.</returns>
    internal bool Settle(ref SKMatrix before)
    {
        bool isStill = before == place || before == default;
        before = place;
        if (isStill && IsUpright)
        {
            place.TransX = MathF.Round(place.TransX);
            place.TransY = MathF.Round(place.TransY);
            Surface.SetMatrix(place);
        }
        return isStill;
    }

    /// <summary>Lets letters glide in the place that has been settled: upright ones would jump from pixel row to pixel row.</summary>
    internal void Glide()
    {
        if (!IsUpright)
            return;
        place.SkewY = LeastLean;
        Surface.SetMatrix(place);
    }

    bool IsUpright => place.SkewX == 0 && place.SkewY == 0 && place.Persp0 == 0 && place.Persp1 == 0;

    /// <summary>Mirrors what is drawn next at this place about its origin.</summary>
    public void Flip(bool x, bool y) => Surface.Scale(x ? -1 : 1, y ? -1 : 1);
    public void Translate(float x, float y) => Surface.Translate(x, y);
    public void Scale(float by) => Surface.Scale(by);
    public void Rotate(float degrees) => Surface.RotateDegrees(degrees);

    public void Save()
    {
        Surface.Save();
        Strokes?.Save();
    }

    public void Restore()
    {
        Surface.Restore();
        Strokes?.Restore();
    }

    /// <summary>
    /// What is painted until <see cref="EndLayer"/> goes into a layer, which is then drawn as one picture with the present opacity and blending.
    /// </summary>
    /// <param name="area">The layer's size: what lies outside is cut off.</param>
    public void BeginLayer(Rect area)
    {
        layers.Push((Alpha, Blend));
        layer.Color = new SKColor(255, 255, 255, Color.White.ToSkia(Alpha).Alpha);
        layer.BlendMode = Blend.ToSkia();
        var kept = SKRect.Create(area.X, area.Y, area.Width, area.Height);
        Strokes?.BeginLayer(Surface, kept, HashCode.Combine(layer.Color, Blend), Blend == BlendMode.Keep);
        Surface.SaveLayer(kept, layer);
        (Alpha, Blend) = (1, BlendMode.Normal);
    }

    public void EndLayer()
    {
        Restore();
        (Alpha, Blend) = layers.Pop();
    }

    /// <param name="outside">Leaves everything but the rectangle.</param>
    public void ClipRect(float x, float y, float width, float height, float radius = 0, bool outside = false)
    {
        var keep = outside ? SKClipOperation.Difference : SKClipOperation.Intersect;
        var area = SKRect.Create(x, y, width, height);
        Strokes?.Cut(Surface, HashCode.Combine(area, radius, keep));
        if (radius > 0)
        {
            corners.SetRect(area, radius, radius);
            Surface.ClipRoundRect(corners, keep, true);
        }
        else
            Surface.ClipRect(area, keep, true);
    }

    public void Clip(VectorPath path, bool outside = false)
    {
        Strokes?.Cut(Surface, HashCode.Combine(path, outside));
        Surface.ClipPath(path.Path, outside ? SKClipOperation.Difference : SKClipOperation.Intersect, true);
    }

    /// <summary>Leaves a part of a disc: the share of a full turn from an angle on.</summary>
    public void ClipPie(float x, float y, float radius, float from, float sweep)
    {
        using var pie = Pie(x, y, radius, from, sweep);
        Strokes?.Cut(Surface, HashCode.Combine(x, y, radius, from, sweep));
        Surface.ClipPath(pie, SKClipOperation.Intersect, true);
    }

    public void Image(Sprite sprite, float x, float y, float width, float height, Color tint)
    {
        var target = Target(sprite, x, y, width, height);
        var paint = Picture(tint, target, sprite.Texture.Image, sprite.Source);
        if (Stage.Card is not null && !IsUpright && target.Contains(Surface.LocalClipBounds))
            ImageAllAround(sprite, target, paint);
        else
            Surface.DrawImage(sprite.Texture.Image, sprite.Source, target, smooth, paint);
    }

    /// <summary>A turned picture whose edges are all out of sight: drawn in the usual way, graphics cards smear parts of it.</summary>
    void ImageAllAround(Sprite sprite, SKRect target, SKPaint paint)
    {
        paint.Shader = sprite.Texture.Fill;
        Surface.Save();
        Surface.Translate(target.Left, target.Top);
        Surface.Scale(target.Width / sprite.Source.Width, target.Height / sprite.Source.Height);
        Surface.Translate(-sprite.Source.Left, -sprite.Source.Top);
        Surface.DrawPaint(paint);
        Surface.Restore();
        paint.Shader = null;
    }

    /// <param name="last">Where it was and in which colour when it was last drawn. What stays so is fitted to the pixels.</param>
    internal void Image(Sprite sprite, float x, float y, float width, float height, Color tint, ref (SKRect Place, Color Tint) last)
    {
        var place = Surface.TotalMatrix;
        var seen = place.MapRect(Target(sprite, x, y, width, height));
        var solid = tint.WithAlpha(1);
        bool isStill = last == (seen, solid);
        last = (seen, solid);
        bool fits = isStill && IsUpright && place.ScaleX > 0 && place.ScaleY > 0;
        // Both edges go to the nearest pixel, so that neighbours stay neighbours.
        var pixels = fits ? SKRectI.Round(seen) : default;
        if (!fits || FittedPictures.For(sprite, pixels, solid) is not { } fitted)
        {
            Image(sprite, x, y, width, height, tint);
            return;
        }
        Surface.Save();
        Surface.ResetMatrix();
        Surface.DrawImage(fitted, pixels.Left, pixels.Top, new SKSamplingOptions(), Picture(Color.White.WithAlpha(tint.A), pixels, fitted));
        Surface.Restore();
    }

    internal void Image(Texture texture, SKRect part, SKRect target, Color tint) => Surface.DrawImage(texture.Image, part, target, smooth, Picture(tint));

    /// <summary>Where to draw the part of a sprite that is in the atlas: its transparent margins are trimmed.</summary>
    static SKRect Target(Sprite sprite, float x, float y, float width, float height)
        => new(x + width * sprite.Kept.Left, y + height * sprite.Kept.Top, x + width * sprite.Kept.Right, y + height * sprite.Kept.Bottom);

    /// <summary>Keeps the sprite's border as it is and stretches what lies between.</summary>
    public void Sliced(Sprite sprite, float x, float y, float width, float height, Color tint)
    {
        if (sprite.Border == default)
        {
            Image(sprite, x, y, width, height, tint);
            return;
        }
        float scale = sprite.Texture.Scale;
        var area = SKRect.Create(width * scale, height * scale);
        Surface.Save();
        Surface.Translate(x, y);
        Surface.Scale(1 / scale);
        if (!IsUpright)
        {
            // Turned edges would be jagged: the picture goes on a little beyond them, and is cut off smoothly.
            Surface.ClipRect(area, SKClipOperation.Intersect, true);
            area.Inflate(1, 1);
        }
        Surface.DrawImageLattice(sprite.Texture.Image, sprite.Lattice, area, SKFilterMode.Linear, Picture(tint, area, sprite.Texture.Image, sprite.Source));
        Surface.Restore();
    }

    /// <summary>Repeats the sprite at its own size, from the lower left.</summary>
    public void Tiled(Sprite sprite, float x, float y, float width, float height, Color tint)
    {
        var paint = Picture(tint, SKRect.Create(x, y, width, height), sprite.Texture.Image, sprite.Source);
        paint.Shader = sprite.Tile;
        Surface.Save();
        Surface.Translate(x, y + height);
        Surface.DrawRect(0, -height, width, height, paint);
        Surface.Restore();
        paint.Shader = null;
    }

    /// <summary>A part of a texture; the part is given in shares of it, from the lower left, and repeats beyond 1.</summary>
    public void Image(Texture texture, Rect part, float x, float y, float width, float height, Color tint)
    {
        var image = texture.Image;
        if (image is null)
            return;
        var source = SKRect.Create(part.X * image.Width, (1 - part.YMax) * image.Height, part.Width * image.Width, part.Height * image.Height);
        var area = SKRect.Create(x, y, width, height);
        var paint = Picture(tint, area, image, source);
        if (part.X >= 0 && part.Y >= 0 && part.XMax <= 1 && part.YMax <= 1)
        {
            Surface.DrawImage(image, source, area, smooth, paint);
            return;
        }
        using var shader = image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, smooth);
        paint.Shader = shader;
        Surface.Save();
        Surface.Translate(x, y);
        Surface.Scale(width / source.Width, height / source.Height);
        Surface.Translate(-source.Left, -source.Top);
        Surface.DrawRect(source, paint);
        Surface.Restore();
        paint.Shader = null;
    }

    /// <summary>Many small pieces of one texture at once, each with its own place, turn, size and colour.</summary>
    internal void Crowd(Texture texture, SKRect[] parts, SKRotationScaleMatrix[] places, SKColor[] colors)
    {
        Strokes?.Crowd(Surface, parts, places, colors, HashCode.Combine(texture.Image.UniqueId, Alpha, Blend, Recolor));
        Surface.DrawAtlas(texture.Image, parts, places, colors, SKBlendMode.Modulate, smooth, Picture(Color.White));
    }

    /// <summary>A picture that the engine made for itself, in its own pixels.</summary>
    internal void Picture(SKImage image, float x, float y, float scale, Color tint)
    {
        Surface.Save();
        Surface.Scale(1 / scale);
        Surface.DrawImage(image, x, y, new SKSamplingOptions(SKFilterMode.Linear), Picture(tint, SKRect.Create(x, y, image.Width, image.Height), image));
        Surface.Restore();
    }

    /// <summary>The same with a middle column that is made wider.</summary>
    internal void Picture(SKImage image, float x, float y, int middle, int wider, float scale, Color tint)
    {
        Surface.Save();
        Surface.Scale(1 / scale);
        var column = new SKRectI(middle, 0, middle + 1, image.Height);
        var area = SKRect.Create(x, y, image.Width + wider, image.Height);
        Surface.DrawImageNinePatch(image, column, area, SKFilterMode.Linear, Picture(tint, area, image));
        Surface.Restore();
    }

    public void Rect(float x, float y, float width, float height, Fill fill, float radius = 0)
    {
        var area = SKRect.Create(x, y, width, height);
        var paint = Shape(fill, area, form: radius.GetHashCode());
        if (radius > 0)
            Surface.DrawRoundRect(area, radius, radius, paint);
        else
            Surface.DrawRect(area, paint);
    }

    /// <summary>A line just inside the rectangle.</summary>
    public void Frame(float x, float y, float width, float height, float lineWidth, Fill fill, float radius = 0)
    {
        var paint = Shape(fill, SKRect.Create(x, y, width, height), lineWidth, form: radius.GetHashCode());
        var line = SKRect.Create(x + lineWidth / 2, y + lineWidth / 2, width - lineWidth, height - lineWidth);
        if (radius > lineWidth / 2)
            Surface.DrawRoundRect(line, radius - lineWidth / 2, radius - lineWidth / 2, paint);
        else
            Surface.DrawRect(line, paint);
    }

    /// <summary>A rectangle whose edge fades out over a width, half of it outside.</summary>
    public void SoftRect(float x, float y, float width, float height, float radius, float blur, Fill fill)
    {
        if (blur <= 0)
        {
            Rect(x, y, width, height, fill, radius);
            return;
        }
        var area = SKRect.Create(x, y, width, height);
        var paint = Shape(fill, area, blur: blur, form: radius.GetHashCode());
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur / 2);
        paint.MaskFilter = soft;
        Surface.DrawRoundRect(area, radius, radius, paint);
        paint.MaskFilter = null;
    }

    /// <summary>A rectangle with a smaller, shifted one cut out of it: for lit edges and inner shadows.</summary>
    internal void Hollow(float width, float height, float radius, float x, float y, float smaller, float blur, Fill fill)
    {
        var area = SKRect.Create(width, height);
        var hole = SKRect.Create(x + smaller, y + smaller, width - 2 * smaller, height - 2 * smaller);
        float far = blur + MathF.Abs(x) + MathF.Abs(y) + 10;
        builder.FillType = SKPathFillType.EvenOdd;
        builder.AddRect(SKRect.Inflate(area, far, far), SKPathDirection.Clockwise);
        builder.AddRoundRect(hole, MathF.Max(0, radius - smaller), MathF.Max(0, radius - smaller), SKPathDirection.Clockwise);
        using var path = builder.Detach();
        builder.FillType = SKPathFillType.Winding;
        Save();
        ClipRect(0, 0, width, height, radius);
        var paint = Shape(fill, area, blur: blur, form: hole.GetHashCode());
        using var soft = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur / 2) : null;
        paint.MaskFilter = soft;
        Surface.DrawPath(path, paint);
        paint.MaskFilter = null;
        Restore();
    }

    public void Circle(float x, float y, float radius, Fill fill) => Surface.DrawCircle(x, y, radius, Shape(fill, Around(x, y, radius)));

    /// <summary>The line's outer edge is the radius.</summary>
    public void Ring(float x, float y, float radius, float width, Fill fill)
        => Surface.DrawCircle(x, y, radius - width / 2, Shape(fill, Around(x, y, radius), width));

    /// <summary>A filled sector of a circle.</summary>
    public void Pie(float x, float y, float radius, float from, float sweep, Fill fill)
    {
        using var pie = Pie(x, y, radius, from, sweep);
        Surface.DrawPath(pie, Shape(fill, Around(x, y, radius), form: HashCode.Combine(from, sweep)));
    }

    /// <summary>A part of a ring, with round ends.</summary>
    public void Arc(float x, float y, float radius, float width, float from, float sweep, Fill fill)
        => Surface.DrawArc(Around(x, y, radius - width / 2), from - 90, sweep, false,
            Shape(fill, Around(x, y, radius), width, form: HashCode.Combine(from, sweep)));

    /// <summary>A line through all points, round at its ends and bends.</summary>
    public void Line(ReadOnlySpan<Vector2> points, float width, Fill fill, bool isClosed = false)
    {
        if (points.Length == 0)
            return;
        VectorPath.Add(builder, points, isClosed);
        if (points.Length == 1)
            builder.LineTo(points[0].X, points[0].Y);
        Draw(fill, width, HashCode.Combine(Strokes.Trace(points), isClosed));
    }

    public void Polygon(ReadOnlySpan<Vector2> points, Fill fill)
    {
        VectorPath.Add(builder, points, true);
        Draw(fill, 0, Strokes.Trace(points));
    }

    /// <param name="lineWidth">Draws the shape's line instead of filling it.</param>
    public void Path(VectorPath path, Fill fill, float lineWidth = 0)
        => Surface.DrawPath(path.Path, Shape(fill, path.Path.Bounds, lineWidth, form: path.GetHashCode()));

    /// <summary>A line of lettering in a rectangle. Pass the same look and text again and nothing has to be set anew.</summary>
    public void Text(string text, TextLook look, Rect area, TextAlign align = TextAlign.MiddleCenter)
    {
        var key = (text, look, area.Size, align);
        if (!texts.TryGetValue(key, out var set))
        {
            if (texts.Count >= MostTexts)
            {
                foreach (var old in texts.Values)
                    old.Forget();
                texts.Clear();
            }
            texts[key] = set = new TextLayout();
            set.Shape(text, look, true);
            set.Break(float.PositiveInfinity, look.Size);
            set.Set(area.Size, align.Share(), set.LinesWithin(float.PositiveInfinity), int.MaxValue);
        }
        Surface.Save();
        Surface.Translate(area.X, area.Y);
        set.Draw(this, look.Color, look.RimWidth > 0, look.ShadowOffset != Vector2.Zero);
        Surface.Restore();
    }

    internal void Text(SKTextBlob text, float x, float y, Color color, float rim = 0)
    {
        var paint = Shape(color, SKRect.Inflate(text.Bounds, MathF.Abs(x) + rim, MathF.Abs(y) + rim), form: HashCode.Combine(text.UniqueId, x, y, rim));
        if (rim > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = rim;
        }
        Surface.DrawText(text, x, y, paint);
    }

    void Draw(Fill fill, float lineWidth, int form)
    {
        using var path = builder.Detach();
        Surface.DrawPath(path, Shape(fill, path.Bounds, lineWidth, form: form));
    }

    /// <param name="area">What is painted, without its soft edge or the outer half of its line.</param>
    /// <param name="form">Tells it from others in the same area.</param>
    SKPaint Shape(Fill fill, SKRect area, float lineWidth = 0, float blur = 0, int form = 0, [CallerMemberName] string kind = "")
    {
        Strokes?.Add(Surface, SKRect.Inflate(area, lineWidth + 2 * blur, lineWidth + 2 * blur),
            HashCode.Combine(HashCode.Combine(kind, form, lineWidth, blur), fill.Color, fill.Gradient, Alpha, Blend, Recolor));
        shape.Color = fill.Color.ToSkia(Alpha);
        shape.Shader = fill.Gradient?.Over(area);
        shape.BlendMode = Blend.ToSkia();
        shape.ColorFilter = Recolor?.Filter;
        shape.Style = lineWidth > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill;
        shape.StrokeWidth = lineWidth;
        return shape;
    }

    SKPaint Picture(Color tint, SKRect area, SKImage image, SKRect part = default)
    {
        Strokes?.Add(Surface, area, HashCode.Combine(image.UniqueId, part, tint, Alpha, Blend, Recolor));
        return Picture(tint);
    }

    SKPaint Picture(Color tint)
    {
        byte alpha = tint.ToSkia(Alpha).Alpha;
        if (alpha != pictureAlpha)
            picture.Color = new SKColor(255, 255, 255, pictureAlpha = alpha);
        var filter = Tint(tint);
        if (filter != pictureFilter)
            picture.ColorFilter = pictureFilter = filter;
        if (Blend != pictureBlend)
            picture.BlendMode = (pictureBlend = Blend).ToSkia();
        return picture;
    }

    /// <summary>A colour filter for a tint; none for white.</summary>
    SKColorFilter Tint(Color tint)
    {
        var solid = tint.WithAlpha(1);
        if (solid == Color.White)
            return Recolor?.Filter;
        if (tints.TryGetValue((solid, Recolor), out var filter))
            return filter;
        if (tints.Count > MostTints)
            tints.Clear();
        filter = SKColorFilter.CreateBlendMode(solid.ToSkia(), SKBlendMode.Modulate);
        if (Recolor is not null)
            filter = SKColorFilter.CreateCompose(Recolor.Filter, filter);
        return tints[(solid, Recolor)] = filter;
    }

    SKPath Pie(float x, float y, float radius, float from, float sweep)
    {
        if (MathF.Abs(sweep) >= 360)
            builder.AddCircle(x, y, radius, SKPathDirection.Clockwise);
        else
        {
            builder.MoveTo(x, y);
            builder.ArcTo(Around(x, y, radius), from - 90, sweep, false);
            builder.Close();
        }
        return builder.Detach();
    }

    static SKRect Around(float x, float y, float radius) => new(x - radius, y - radius, x + radius, y + radius);

    static float Determinant(in SKMatrix m)
        => m.ScaleX * (m.ScaleY * m.Persp2 - m.TransY * m.Persp1) - m.SkewX * (m.SkewY * m.Persp2 - m.TransY * m.Persp0)
            + m.TransX * (m.SkewY * m.Persp1 - m.ScaleY * m.Persp0);
}
