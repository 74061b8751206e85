/*
 * Replaces a text element by a path of its glyphs' outlines, so that painting it needs no font.
 * Outline gets its typeface from FaceFor, which tries a family's latin file before latin-ext. Face
 * unpacks these files and keeps the typefaces in a dictionary that threads may share.
 */
using System.Collections.Concurrent;
using System.Xml.Linq;
using AssetBuilder.Fonts;
using SkiaSharp;

namespace AssetBuilder.Art;

/// <summary>Turns text in a drawing into outlines of the game's own lettering.</summary>
static class Lettering
{
    static readonly ConcurrentDictionary<string, SKTypeface> faces = [];

    /// <summary>Reads x, y, font-size, font-family and text-anchor; everything else (fill, stroke, transform) stays as it is.</summary>
    internal static XElement Outline(XElement text, float x, float y)
    {
        var family = (string)text.Attribute("font-family") ?? "Lilita One";
        using var font = new SKFont(FaceFor(family, text.Value), float.Parse((string)text.Attribute("font-size") ?? "16"));
        // The outline starts at its left end, but x may mean the middle or end: text 40 wide at x
        // = 100 starts at 80 for "middle", at 60 for "end".
        float shift = (string)text.Attribute("text-anchor") switch
        {
            "middle" => font.MeasureText(text.Value) / 2,
            "end" => font.MeasureText(text.Value),
            _ => 0,
        };
        using var path = font.GetTextPath(text.Value, new SKPoint(x - shift, y));
        var rest = text.Attributes().Where(own => own.Name.LocalName is not ("x" or "y" or "font-size" or "font-family" or "text-anchor"));
        return new XElement(text.Name.Namespace + "path", new XAttribute("d", path.ToSvgPathData()), rest);
    }

    internal static SKTypeface FaceFor(string family, string text)
    {
        var files = family == "Baloo 2" ? "baloo-2/files/baloo-2-{0}-800" : "lilita-one/files/lilita-one-{0}-400";
        var plain = Face(string.Format(files, "latin"));
        using var font = new SKFont(plain);
        // One glyph that latin lacks sends the whole text to latin-ext.
        return font.ContainsGlyphs(text) ? plain : Face(string.Format(files, "latin-ext"));
    }

    /// <summary>
    /// Later calls get the same typeface again, so callers must not dispose it.
    /// </summary>
    static SKTypeface Face(string file) => faces.GetOrAdd(file, static name =>
    {
        using var letters = SKData.CreateCopy(Woff.Unpack(Packages.PathOf($"@fontsource/{name}-normal.woff")));
        return SKTypeface.FromData(letters);
    });
}
