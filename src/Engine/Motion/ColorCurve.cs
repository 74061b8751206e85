/*
 * Mixes the colours of the two stops around a point; before the first and after the last, that
 * stop's colour holds.
 */
namespace Engine;

/// <summary>A colour over a lifetime, from 0 to 1. In text "#FFFFFF, #FFCC33 40%, #FF330000".</summary>
public sealed class ColorCurve(params (float At, Color Color)[] stops)
{
    public static ColorCurve Parse(string text) => new(Gradient.ReadStops(text));

    public Color Evaluate(float at)
    {
        if (stops.Length == 0)
            return Color.White;
        int next = 0;
        // Needs ascending stops; with stops at 0 and 0.4, 0.1 mixes a quarter of the second.
        while (next < stops.Length && stops[next].At <= at)
            next++;
        if (next == 0)
            return stops[0].Color;
        if (next == stops.Length)
            return stops[^1].Color;
        var (from, to) = (stops[next - 1], stops[next]);
        return Color.Lerp(from.Color, to.Color, (at - from.At) / (to.At - from.At));
    }
}
