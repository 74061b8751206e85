/*
 * Turns lists of stops into an Ink. Down, Across and Radial differ only in the end point and
 * radius they give to Of; RoundPaint and BallPaint derive their stops from one colour.
 */
using SkiaSharp;
using static AssetBuilder.Town.Tones;

namespace AssetBuilder.Town;

/// <summary>The gradients of the kit. A stop is a colour, spread evenly, or [place colour opacity].</summary>
static class Inks
{
    public static Ink Down(params object[] stops) => Of(stops, new(0, 1));

    public static Ink Across(params object[] stops) => Of(stops, new(1, 0));

    /// <summary>
    /// The end is the middle of the box here, and the radius reaches its sides.
    /// </summary>
    public static Ink Radial(params object[] stops) => Of(stops, new(.5f, .5f)) with { Radius = .5f };

    public static Ink RoundPaint(SKColor c) => new([c, Light(c, .25f), Dark(c, .06f), Dark(c, .42f)], [0, .24f, .55f, 1], new(1, 0));

    public static Ink BallPaint(SKColor c, float shade = .34f) => new([Light(c, .34f), c, Dark(c, shade)], null, new(.36f, .26f), .82f);

    static Ink Of(object[] stops, SKPoint end)
    {
        var (colours, places) = (new SKColor[stops.Length], new float[stops.Length]);
        // A plain colour is placed by its index among all stops: three stand at 0, .5 and 1. A
        // place must be a float, as a boxed int matches no pattern and throws.
        for (int i = 0; i < stops.Length; i++)
            (places[i], colours[i]) = stops[i] switch
            {
                SKColor colour => (i / (stops.Length - 1f), colour),
                List<object> and [float place, SKColor colour] => (place, colour),
                List<object> and [float place, SKColor colour, float opacity] => (place, colour.WithAlpha((byte)(opacity * 255))),
                _ => throw new FormatException("a stop is a colour or [place colour opacity]"),
            };
        return new(colours, places, end);
    }
}
