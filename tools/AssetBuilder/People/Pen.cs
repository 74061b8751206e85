/*
 * Builds drawings as strings of SVG. A stroke that needs a gradient, clip or filter hands its
 * markup to Define, which keeps it in a table shared by all drawings and returns a link to it.
 * Sheet finds these links in the finished art, puts the markup behind them into the defs and
 * parses the whole as XML. Art must therefore reach Sheet in the same run of the program that made
 * it.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;

namespace AssetBuilder.People;

/// <summary>The strokes that people are drawn with, each a piece of SVG. There are no outlines: shapes are rounded by light and warm shade.</summary>
static partial class Pen
{
    internal const string Tomato = "#f2573d", Cream = "#fff8ea", Gold = "#ffc53d", Wood = "#a9622f", Ink = "#3d1f18", White = "#ffffff", Blush = "#ff6f61";

    /// <summary>Gradients, clips and filters by their ids, which follow from what they are.</summary>
    static readonly ConcurrentDictionary<string, string> definitions = [];

    [GeneratedRegex(@"url\(#(\w+)\)")]
    private static partial Regex Link { get; }

    /// <summary>A whole drawing, with the definitions that it uses.</summary>
    internal static XElement Sheet(SKRect box, string art)
    {
        // Only links in the art itself are followed, so a definition must not link to another.
        // Distinct writes each once, however often it is used. A link that Define did not make
        // throws here.
        var used = Link.Matches(art).Select(link => definitions[link.Groups[1].Value]).Distinct();
        return XElement.Parse($"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="{box.Left} {box.Top} {box.Width} {box.Height}">"""
            + $"<defs>{string.Concat(used)}</defs>{art}</svg>");
    }

    /// <summary>Above 0 lighter towards cream, below 0 darker towards red-brown; never towards grey.</summary>
    internal static string Tone(string colour, double by)
    {
        // White by -0.2 has red 255 + (255 * 0.55 - 255) * 0.2 = 232, green 217 and blue 215, so
        // "#e8d9d7". Blue and green fall faster than red, which keeps shadows warm.
        var from = SKColor.Parse(colour);
        return $"#{Mix(from.Red, 255, 0.55):x2}{Mix(from.Green, 246, 0.25):x2}{Mix(from.Blue, 222, 0.22):x2}";

        // Goes the share |by| of the way to the light or dark end. Keep by between -1 and 1, or a
        // channel may leave 0 to 255 and no longer fit two digits.
        int Mix(int value, int light, double dark) => (int)Math.Round(value + ((by > 0 ? light : value * dark) - value) * Math.Abs(by));
    }

    /// <summary>
    /// From top to bottom of whatever shape it fills, as SVG measures gradients by the shape's own
    /// box; one definition thus serves shapes of any size.
    /// </summary>
    internal static string Ramp(params string[] colours) => Gradient("x2='0' y2='1'", colours);
    internal static string RampAcross(params string[] colours) => Gradient("x2='1' y2='0'", colours);
    internal static string Lit(string colour) => Ramp(Tone(colour, 0.12), colour, Tone(colour, -0.1));

    internal static string Fill(string d, string fill, double opacity = 1) => $"<path d='{d}' fill='{fill}'{Faint("fill", opacity)}/>";
    internal static string Solid(string d, string colour, double depth = 3) => Soft(Fill(d, Lit(colour)), depth);

    internal static string Oval(double x, double y, double rx, double ry, string fill, double opacity = 1)
        => $"<ellipse cx='{x:0.#}' cy='{y:0.#}' rx='{rx}' ry='{ry}' fill='{fill}'{Faint("fill", opacity)}/>";

    internal static string Box(double x, double y, double width, double height, double radius, string fill)
        => $"<rect x='{x:0.#}' y='{y:0.#}' width='{width:0.#}' height='{height:0.#}' rx='{radius}' fill='{fill}'/>";

    /// <summary>
    /// No path gives no element, so callers may pass an empty string for strokes that a person
    /// lacks.
    /// </summary>
    internal static string Line(string d, string colour, double width, double opacity = 1)
        => d == "" ? ""
            : $"<path d='{d}' fill='none' stroke='{colour}' stroke-width='{width}'{Faint("stroke", opacity)} stroke-linecap='round' stroke-linejoin='round'/>";

    /// <param name="points">x and y in turn.</param>
    internal static string Dots(double radius, string fill, double opacity, params double[] points)
        => string.Concat(points.Chunk(2).Select(at => Oval(at[0], at[1], radius, radius, fill, opacity)));

    /// <summary>Discs along a part of an ellipse, from one angle to another.</summary>
    internal static string Curls(string colour, double rx, double ry, double y, double from, double to, int count, double radius)
        => string.Concat(Enumerable.Range(0, count).Select(i => double.DegreesToRadians(from + (to - from) * i / (count - 1)))
            .Select(turn => Oval(rx * Math.Cos(turn), y + ry * Math.Sin(turn), radius, radius, colour)));

    /// <summary>
    /// Full colour out to 30% of the radius, then fading to nothing. Opacity sits on the oval, so
    /// glows of one colour share a definition.
    /// </summary>
    internal static string Glow(double x, double y, double rx, double ry, string colour, double opacity)
        => Oval(x, y, rx, ry, Define($"<radialGradient id='@'><stop offset='.3' stop-color='{colour}'/>"
            + $"<stop offset='1' stop-color='{colour}' stop-opacity='0'/></radialGradient>"), opacity);

    /// <summary>Never put this inside <see cref="Soft"/>: the renderer loses a clip that lies within a filter.</summary>
    internal static string Inside(string d, string art) => $"<g clip-path='{Define($"<clipPath id='@'><path d='{d}'/></clipPath>")}'>{art}</g>";

    /// <summary>
    /// SVG applies these from right to left: scale, turn, then shift, so x and y are not scaled.
    /// At(10, 0, art, 2) takes the point (3, 0) to (16, 0). A negative wide mirrors the art.
    /// </summary>
    internal static string At(double x, double y, string art, double scale = 1, double turn = 0, double wide = 1)
        => $"<g transform='translate({x:0.##} {y:0.##}) rotate({turn:0.#}) scale({scale * wide:0.###} {scale:0.###})'>{art}</g>";

    internal static string Mirrored(string art) => At(0, 0, art, wide: -1);

    /// <summary>A warm shade inside the foot of a shape, and a light inside its top.</summary>
    internal static string Soft(string art, double depth = 3)
    {
        // The region reaches 30% past the shape on each side to leave room for the blur. The first
        // edge moves the core up and left, which leaves shade at the foot and right; the second
        // moves it down and right, which leaves light at the top and left, and builds on "shaded".
        // At depth 3 the first shift is -1.2 and -3.
        string filter = Define("<filter id='@' x='-.3' y='-.3' width='1.6' height='1.6' color-interpolation-filters='sRGB'>"
            + Edge(".88 0 0 0 0 0 .72 0 0 0 0 0 .66 0 0", -0.4 * depth, -depth, 0.9 * depth, "SourceGraphic", "shaded")
            + Edge("1 0 0 0 .13 0 1 0 0 .09 0 0 1 0 .08", 0.3 * depth, 0.8 * depth, 0.4 * depth, "shaded", "lit") + "</filter>");
        return $"<g filter='{filter}'>{art}</g>";

        // Tints the art, cuts away the part under a shifted, blurred copy and lays the remaining
        // rim on the layer below, within its shape. Steps without an "in" take the result just
        // before them, so their order matters. The matrix brings 15 numbers; the last five keep
        // alpha as it is.
        static string Edge(string matrix, double dx, double dy, double blur, string under, string result)
            => $"<feColorMatrix in='SourceGraphic' values='{matrix} 0 0 0 1 0' result='tint'/>"
                + $"<feOffset in='SourceAlpha' dx='{dx:0.#}' dy='{dy:0.#}'/><feGaussianBlur stdDeviation='{blur:0.#}' result='core'/>"
                + $"<feComposite in='tint' in2='core' operator='out'/><feComposite in2='{under}' operator='atop' result='{result}'/>";
    }

    /// <param name="markup">Its '@' stands for its id.</param>
    internal static string Define(string markup)
    {
        // The id is hashed from the markup while '@' is still in it, so equal markup shares one
        // entry and keeps its id from run to run. The leading letter is there because an XML id
        // may not begin with a digit.
        string id = "d" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(markup)), 0, 6);
        definitions.TryAdd(id, markup.Replace("@", id));
        return $"url(#{id})";
    }

    /// <summary>
    /// Spreads the colours evenly: three stand at 0, 0.5 and 1. It needs at least two, as one would
    /// divide 0 by 0.
    /// </summary>
    static string Gradient(string way, string[] colours)
    {
        var stops = colours.Select((colour, i) => $"<stop offset='{(double)i / (colours.Length - 1):0.##}' stop-color='{colour}'/>");
        return Define($"<linearGradient id='@' {way}>{string.Concat(stops)}</linearGradient>");
    }

    static string Faint(string what, double opacity) => opacity < 1 ? $" {what}-opacity='{opacity}'" : "";
}
