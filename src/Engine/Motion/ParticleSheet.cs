using SkiaSharp;

namespace Engine;

/// <summary>
/// The pictures of a system on a texture of their own, with free space about each: turned in great numbers, pictures only get
/// soft edges from their own transparent ones.
/// </summary>
sealed class ParticleSheet
{
    const int Space = 8;
    const int Dot = 64;

    static readonly List<(Sprite[] Of, ParticleSheet Sheet)> known = [];

    internal readonly Texture Texture;
    /// <summary>Each picture with half of the space around it.</summary>
    internal readonly SKRect[] Parts;
    /// <summary>The longer side of each picture, in pixels.</summary>
    internal readonly float[] Sides;

    static ParticleSheet() => Frame.Resetting += known.Clear;

    ParticleSheet(Sprite[] sprites)
    {
        Parts = new SKRect[Math.Max(1, sprites.Length)];
        Sides = new float[Parts.Length];
        float width = Space, height = 0;
        for (int i = 0; i < Parts.Length; i++)
        {
            var size = sprites.Length == 0 ? new(Dot, Dot) : sprites[i]?.Source.Size ?? new(1, 1);
            Sides[i] = MathF.Max(size.Width, size.Height);
            Parts[i] = SKRect.Create(width, Space, size.Width, size.Height);
            width += size.Width + 2 * Space;
            height = MathF.Max(height, size.Height);
        }
        using var surface = SKSurface.Create(new SKImageInfo((int)width, (int)height + 2 * Space));
        for (int i = 0; i < Parts.Length; i++)
        {
            if (sprites.Length == 0)
                PaintDot(surface.Canvas, Parts[i]);
            else if (sprites[i] is { } sprite)
                surface.Canvas.DrawImage(sprite.Texture.Image, sprite.Source, Parts[i], SKSamplingOptions.Default);
            Parts[i].Inflate(Space - 1, Space - 1);
        }
        Texture = new("Particles", surface.Snapshot());
    }

    internal static ParticleSheet For(Sprite[] sprites)
    {
        foreach (var (of, sheet) in known)
            if (of.AsSpan().SequenceEqual(sprites))
                return sheet;
        var made = new ParticleSheet(sprites);
        known.Add(([.. sprites], made));
        return made;
    }

    static void PaintDot(SKCanvas canvas, SKRect place)
    {
        SKColor[] softness = [.. new byte[] { 255, 235, 180, 115, 62, 26, 7, 0 }.Select(SKColors.White.WithAlpha)];
        using var shader = SKShader.CreateRadialGradient(new(place.MidX, place.MidY), place.Width / 2, softness, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(place, paint);
    }
}
