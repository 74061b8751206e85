using SkiaSharp;

namespace Engine;

/// <summary>Turns every colour that is painted into another one.</summary>
public sealed class Recolor
{
    /// <summary>All colour taken out.</summary>
    public static readonly Recolor Grey = Saturation(0);

    const int MostTints = 200;

    static readonly Dictionary<Color, Recolor> tints = [];

    internal readonly SKColorFilter Filter;

    Recolor(SKColorFilter filter) => Filter = filter;

    /// <summary>Four rows for red, green, blue and opacity: shares of the old red, green, blue and opacity, and what is added.</summary>
    public static Recolor Matrix(params ReadOnlySpan<float> rows) => new(SKColorFilter.CreateColorMatrix(rows));

    /// <summary>Rounds opacity to the nearest of so many even steps.</summary>
    public static Recolor AlphaSteps(int steps)
    {
        float step = 255f / Math.Clamp(steps, 1, 255);
        byte[] same = [.. Enumerable.Range(0, 256).Select(static value => (byte)value)];
        byte[] rounded = [.. same.Select(alpha => (byte)MathF.Round(MathF.Round(alpha / step) * step))];
        return new(SKColorFilter.CreateTable(rounded, same, same, same));
    }

    /// <summary>Null for white. Opacity is not its business.</summary>
    public static Recolor Tint(Color color)
    {
        color = color.WithAlpha(1);
        if (color == Color.White)
            return null;
        if (tints.TryGetValue(color, out var known))
            return known;
        if (tints.Count > MostTints)
            tints.Clear();
        return tints[color] = Matrix(color.R, 0, 0, 0, 0, 0, color.G, 0, 0, 0, 0, 0, color.B, 0, 0, 0, 0, 0, 1, 0);
    }

    /// <summary>Lighter above 1, darker below.</summary>
    public static Recolor Brightness(float by) => Matrix(by, 0, 0, 0, 0, 0, by, 0, 0, 0, 0, 0, by, 0, 0, 0, 0, 0, 1, 0);

    public static Recolor Saturation(float share)
    {
        // How bright the eye sees red, green and blue.
        float r = 0.299f * (1 - share), g = 0.587f * (1 - share), b = 0.114f * (1 - share);
        return Matrix(r + share, g, b, 0, 0, r, g + share, b, 0, 0, r, g, b + share, 0, 0, 0, 0, 0, 1, 0);
    }
}
