using SkiaSharp;

namespace Engine;

/// <summary>Paints all particles of a system at once.</summary>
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

    internal static void Paint(Painter painter, ReadOnlySpan<Particle> particles, ParticleSheet sheet, ParticleOverLife life)
    {
        int set = 0;
        while (Least << set < particles.Length)
            set++;
        var to = sets[set] ??= new(Least << set);
        int count = 0;
        foreach (ref readonly var p in particles)
        {
            int step = ParticleOverLife.Step(p);
            var color = p.Color * life.Color[step];
            float size = p.Size * life.Size[step];
            if (size <= 0 || color.A <= 0.002f)
                continue;
            int picture = Math.Min(p.Picture, sheet.Parts.Length - 1);
            var part = sheet.Parts[picture];
            float scale = size / sheet.Sides[picture];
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
            painter.Crowd(sheet.Texture, to.Parts, to.Places, to.Colors);
    }
}
