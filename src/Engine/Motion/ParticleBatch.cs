using SkiaSharp;

namespace Engine;

/// <summary>Paints the particles of a system in one go for each texture.</summary>
static class ParticleBatch
{
    const int Least = 16;

    /// <summary>The drawing library takes whole arrays: there is one set for each power of two.</summary>
    sealed class Arrays(int size)
    {
        internal readonly SKRect[] Parts = new SKRect[size];
        internal readonly SKRotationScaleMatrix[] Places = new SKRotationScaleMatrix[size];
        internal readonly SKColor[] Colors = new SKColor[size];
        internal int Used;
    }

    static readonly Arrays[] sets = new Arrays[32];
    /// <summary>Opacity from the middle of a dot to its edge.</summary>
    static readonly SKColor[] softness = [.. new byte[] { 255, 235, 180, 115, 62, 26, 7, 0 }.Select(SKColors.White.WithAlpha)];
    static Sprite dot;

    internal static void Paint(Painter painter, ReadOnlySpan<Particle> particles, Sprite[] sprites, ParticleOverLife life)
    {
        if (sprites.Length == 0)
        {
            Paint(painter, particles, [Dot], life, Dot.Texture);
            return;
        }
        for (int i = 0; i < sprites.Length; i++)
            if (sprites[i] is not null && IsFirstOfTexture(sprites, i))
                Paint(painter, particles, sprites, life, sprites[i].Texture);
    }

    static void Paint(Painter painter, ReadOnlySpan<Particle> particles, ReadOnlySpan<Sprite> sprites, ParticleOverLife life, Texture texture)
    {
        int set = 0;
        while (Least << set < particles.Length)
            set++;
        var to = sets[set] ??= new(Least << set);
        int count = 0;
        foreach (ref readonly var p in particles)
        {
            var sprite = sprites[p.Picture < sprites.Length ? p.Picture : 0];
            if (sprite is null || sprite.Texture != texture)
                continue;
            int step = ParticleOverLife.Step(p);
            var color = p.Color * life.Color[step];
            float size = p.Size * life.Size[step];
            if (size <= 0 || color.A <= 0.002f)
                continue;
            var part = sprite.Source;
            float scale = size / MathF.Max(part.Width, part.Height);
            // The drawing's y points down, so that a turn to the left is a negative one.
            var (sin, cos) = MathF.SinCos(-p.Turn * MathF.PI / 180);
            (sin, cos) = (sin * scale, cos * scale);
            float x = part.Width / 2, y = part.Height / 2;
            to.Parts[count] = part;
            to.Places[count] = new(cos, sin, p.Position.X - cos * x + sin * y, -p.Position.Y - sin * x - cos * y);
            to.Colors[count++] = color.ToSkia();
        }
        // What is left over from a larger crowd shrinks to nothing.
        if (count < to.Used)
            Array.Clear(to.Places, count, to.Used - count);
        to.Used = count;
        if (count > 0)
            painter.Crowd(texture, to.Parts, to.Places, to.Colors);
    }

    static bool IsFirstOfTexture(Sprite[] sprites, int index)
    {
        for (int i = 0; i < index; i++)
            if (sprites[i]?.Texture == sprites[index].Texture)
                return false;
        return true;
    }

    static Sprite Dot
    {
        get
        {
            if (dot is not null)
                return dot;
            using var surface = SKSurface.Create(new SKImageInfo(64, 64, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var paint = new SKPaint
            {
                Shader = SKShader.CreateRadialGradient(new(32, 32), 31, softness, SKShaderTileMode.Clamp),
            };
            surface.Canvas.DrawPaint(paint);
            return dot = Sprite.Whole(new Texture("Dot", surface.Snapshot()));
        }
    }
}
