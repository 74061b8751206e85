/*
 * Records shapes into the current Part through a state of matrix, tint, blur and height. The block
 * methods change one piece of that state, run the body and put the old value back, so blocks can
 * be nested freely. Every shape ends in Canvas, which gives the matrix to the part's canvas, and
 * in Paint, which applies tint and blur.
 */
using System.Globalization;
using AssetBuilder.Art;
using SkiaSharp;
using static AssetBuilder.Town.Tones;

namespace AssetBuilder.Town;

/// <summary>Flat drawing, and the blocks that move it, lay it on the ground or stand it up. An edge is outlined in its dark tone.</summary>
sealed class Pen
{
    /// <summary>
    /// Applied to every colour at the moment of drawing; blocks wrap it in further changes.
    /// </summary>
    Func<SKColor, SKColor> tint = colour => colour;
    float blur;

    internal Pen() => Parts.Add(Part = new("body", Layer.Standing, default, 0));

    internal List<Part> Parts { get; } = [];
    internal Part Part { get; private set; }
    internal SKMatrix Matrix { get; private set; } = SKMatrix.Identity;
    /// <summary>How far above the ground the origin is.</summary>
    internal float Height { get; private set; }

    public void Path(string d, Ink fill, SKColor? edge = null, float o = 1)
    {
        // Tight bounds leave out control points beyond the curve, so a gradient spans just the
        // shape itself.
        using var path = Parse(d);
        Shape(path.TightBounds, fill, edge, o, (canvas, paint) => canvas.DrawPath(path, paint));
    }

    public void Rect(float x, float y, float w, float h, Ink fill, float r = 0, SKColor? edge = null, float o = 1)
    {
        // Put in order, so a negative width or height reaches left or up.
        var box = SKRect.Create(x, y, w, h).Standardized;
        Shape(box, fill, edge, o, (canvas, paint) => canvas.DrawRoundRect(box, r, r, paint));
    }

    public void Oval(float x, float y, float rx, float ry, Ink fill, SKColor? edge = null, float o = 1)
    {
        var box = new SKRect(x - rx, y - ry, x + rx, y + ry);
        Shape(box, fill, edge, o, (canvas, paint) => canvas.DrawOval(box, paint));
    }

    public void Line(string d, SKColor c, float w = 1, float o = 1, string dash = null)
    {
        using var path = Parse(d);
        using var paint = Stroke(c, w, o);
        // The lengths are doubled because a dash effect needs an even count: "4 2 1" becomes 4 2 1
        // 4 2 1. Butt ends keep round caps from filling the gaps.
        if (dash?.Split(' ').Select(length => float.Parse(length, CultureInfo.InvariantCulture)).ToArray() is { } lengths)
            (paint.PathEffect, paint.StrokeCap) = (SKPathEffect.CreateDash([.. lengths, .. lengths], 0), SKStrokeCap.Butt);
        Canvas().DrawPath(path, paint);
    }

    public void Glow(float x, float y, float rx, float ry, SKColor c, float o)
        => Oval(x, y, rx, ry, new([c, c.WithAlpha(153), c.WithAlpha(0)], [0, .45f, 1], new(.5f, .5f), .5f), null, o);

    public void Text(float x, float y, string words, float size, SKColor? c = null, SKColor? rim = null)
    {
        // The words are centred on x, and y is their baseline.
        using var font = new SKFont(Lettering.FaceFor("Lilita One", words), size);
        using var path = font.GetTextPath(words, new SKPoint(x - font.MeasureText(words) / 2, y));
        var d = path.ToSvgPathData();
        // The rim is stroked first, once 2 lower and once in place. The letters then cover its
        // inner half, so at size 20 a stroke of 4 shows 2 around them.
        if (rim is { } around)
            foreach (float drop in (float[])[2, 0])
                Moved(() => Line(d, around, size / 5), 0, drop);
        Path(d, c ?? White);
    }

    /// <summary>
    /// Inside, things are scaled, then turned, then moved. A flip of -1 mirrors left and right.
    /// </summary>
    public void Moved(Action body, float x, float y, float turn = 0, float scale = 1, float flip = 1)
        => With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateRotationDegrees(turn)).PreConcat(SKMatrix.CreateScale(scale * flip, scale)), body);

    public void At(Action body, float u, float v, float z = 0, float turn = 0, float scale = 1)
    {
        var point = Ground.ToScreen(u, v, z);
        // Matrix can't tell height from a move down the screen, so z is summed up separately while
        // the body runs.
        Height += z;
        Moved(body, point.X, point.Y, turn, scale);
        Height -= z;
    }

    /// <summary>Inside, flat drawing lies on the ground, or z above it: x is u, y is v.</summary>
    public void Flat(Action body, float z = 0) => With(new(1, -1, 0, .5f, .5f, -z, 0, 0, 1), body);

    /// <summary>Inside, flat drawing stands upright on (u, v, z): x runs to the right, y is −z. The right side, −1, lies in shade.</summary>
    public void Face(Action body, float side, float u = 0, float v = 0, float z = 0)
    {
        var point = Ground.ToScreen(u, v, z);
        // The slant follows the ground's axes: 10 to the right sinks by 5 on side 1, as 10 along u
        // does, and rises by 5 on side -1.
        With(new(1, 0, point.X, side / 2, 1, point.Y, 0, 0, 1), () => Toned(body, side > 0 ? 0 : -.16f));
    }

    public void Clipped(Action body, string d)
    {
        using var path = Parse(d);
        // The clip belongs to this part's canvas, so what the body draws into another part isn't
        // clipped. The matrices set by the body's drawing don't move the clip.
        var canvas = Canvas();
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        body();
        canvas.Restore();
    }

    /// <summary>
    /// An inner amount replaces the outer one; they don't add up.
    /// </summary>
    public void Blurred(Action body, float amount)
    {
        (var before, blur) = (blur, amount);
        body();
        blur = before;
    }

    public void Toned(Action body, float t) => Tinted(colour => Tone(colour, t), body);

    public void Dusty(Action body) => Tinted(Aged, body);

    /// <summary>Inside, colours stay as they are written, also in a wreck.</summary>
    public void Fresh(Action body)
    {
        (var before, tint) = (tint, colour => colour);
        body();
        tint = before;
    }

    internal void Tinted(Func<SKColor, SKColor> change, Action body)
    {
        var before = tint;
        // The inner change comes first and the outer ones work on its result: Toned inside Dusty
        // tones the colour, then ages it.
        tint = colour => before(change(colour));
        body();
        tint = before;
    }

    /// <summary>
    /// Matrix, tint and blur carry over into the other part. It isn't added to Parts here.
    /// </summary>
    internal void Into(Part part, Action body)
    {
        (var before, Part) = (Part, part);
        body();
        Part = before;
    }

    void With(SKMatrix change, Action body)
    {
        (var before, Matrix) = (Matrix, Matrix.PreConcat(change));
        body();
        Matrix = before;
    }

    void Shape(SKRect box, Ink fill, SKColor? edge, float opacity, Action<SKCanvas, SKPaint> draw)
    {
        if (fill is not null)
        {
            // One colour is filled flat and needs no shader. With several, the shader brings the
            // tinted colours and the paint adds only its opacity, hence the white.
            using var shader = fill.Colours.Length > 1 ? fill.Over(box, tint) : null;
            using var paint = Paint(shader is null ? fill.Colours[0] : SKColors.White, opacity);
            paint.Shader = shader;
            draw(Canvas(), paint);
        }
        // With no fill, only the edge is drawn.
        if (edge is not { } own)
            return;
        using var outline = Stroke(Dark(own, .75f), 1.2f, .75f);
        draw(Canvas(), outline);
    }

    SKPaint Stroke(SKColor colour, float width, float opacity)
    {
        var paint = Paint(colour, opacity);
        (paint.IsStroke, paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin) = (true, width, SKStrokeCap.Round, SKStrokeJoin.Round);
        return paint;
    }

    /// <summary>
    /// Opacity replaces the alpha of a flat colour, while the stops of a gradient keep theirs and
    /// are multiplied by it.
    /// </summary>
    SKPaint Paint(SKColor colour, float opacity) => new()
    {
        IsAntialias = true,
        Color = tint(colour).WithAlpha((byte)(Math.Clamp(opacity, 0, 1) * 255)),
        MaskFilter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null,
    };

    SKCanvas Canvas()
    {
        // Set outright, not added to what the canvas had, so each shape lands by Matrix alone,
        // whichever part was drawn on before.
        Part.Canvas.SetMatrix(Matrix);
        return Part.Canvas;
    }

    /// <summary>
    /// ParseSvgPathData returns null for text it can't read; this names the text instead of failing
    /// later.
    /// </summary>
    static SKPath Parse(string d) => SKPath.ParseSvgPathData(d) ?? throw new FormatException($"'{d}' is no path");
}
