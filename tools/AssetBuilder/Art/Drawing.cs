/*
 * Loads SVG as XML with its variables replaced, and makes it self-contained. Read fills in the
 * text, parses it and hands the tree to Expand, which turns text elements into outlines and swaps
 * each image element for the content it names, calling itself for what lies inside. One counter
 * runs through the whole recursion and gives each insert its own id prefix. Numbers and Fill also
 * serve the code that paints and cuts drawings.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace AssetBuilder.Art;

/// <summary>
/// A vector file made ready to be drawn: its variables filled in, and the icons and other drawings that it shows put in their places.
/// </summary>
static partial class Drawing
{
    /// <summary>
    /// Elements are looked up in this namespace, so text and images in a file that doesn't declare
    /// it stay unexpanded.
    /// </summary>
    static readonly XNamespace svg = "http://www.w3.org/2000/svg";

    /// <summary>
    /// Group 1 is the name in var(), group 2 its default and group 3 the name in braces. A default
    /// may hold one pair of brackets, as in var(--leaf, rgb(1, 2, 3)); with nested brackets the
    /// pattern doesn't match and the text stays.
    /// </summary>
    [GeneratedRegex(@"var\(--([\w-]+)(?:,\s*([^()]*(?:\([^()]*\))?[^()]*))?\)|\{([\w-]+)\}")]
    private static partial Regex Variable { get; }

    [GeneratedRegex(@"url\(#([^)]+)\)")]
    private static partial Regex Link { get; }

    /// <param name="values">What stands for var(--name, default) and {name}.</param>
    internal static XElement Read(Sources assets, string file, IReadOnlyDictionary<string, string> values)
    {
        // Filled before parsing, so a variable can stand anywhere in the file, and a value must be
        // valid XML where it lands.
        var root = XElement.Parse(Fill(assets.Read(file), values));
        int count = 0;
        Expand(root, assets, values, ref count);
        return root;
    }

    internal static XElement Icon(string name, string cache)
    {
        var body = IconSet.Find(name, cache) ?? throw new FileNotFoundException($"no icon is called '{name}'");
        return XElement.Parse($"<svg xmlns=\"{svg}\" viewBox=\"0 0 {IconSet.Side} {IconSet.Side}\">{body}</svg>");
    }

    internal static string Fill(string text, IReadOnlyDictionary<string, string> values) => Variable.Replace(text, found =>
    {
        var name = found.Groups[1].Success ? found.Groups[1].Value : found.Groups[3].Value;
        if (values.TryGetValue(name, out var value))
            return value;
        // A given value goes before the default. An empty default, var(--a,), still counts as one
        // and gives empty text; only a name with neither is refused.
        return found.Groups[2].Success ? found.Groups[2].Value : throw new InvalidDataException($"nothing is given for '{name}'");
    });

    internal static float[] Numbers(string text)
        => [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(part => float.Parse(part, CultureInfo.InvariantCulture))];

    /// <summary>Puts icons ("icon:tulip") and drawings ("pieces/palm.svg") in the place of the image elements that name them.</summary>
    static void Expand(XElement root, Sources assets, IReadOnlyDictionary<string, string> values, ref int count)
    {
        // The list is copied first, here and for images, because replacing elements while walking
        // the tree would upset the walk.
        foreach (var text in root.Descendants(svg + "text").ToList())
            text.ReplaceWith(Lettering.Outline(text, Number(text, "x", 0), Number(text, "y", 0)));
        foreach (var image in root.Descendants(svg + "image").ToList())
        {
            var name = (string)image.Attribute("href");
            var inner = name.StartsWith("icon:", StringComparison.Ordinal)
                ? Icon(name[5..], assets.Cache)
                : XElement.Parse(Fill(assets.Read("art/" + name), Own(image, values)));
            // Inner images are expanded before the renaming, so ids further down collect a prefix
            // at each level: glow becomes i0-glow, then i1-i0-glow, and the links to it change in
            // step.
            Expand(inner, assets, values, ref count);
            Rename(inner, $"i{count++}-");

            var box = Numbers((string)inner.Attribute("viewBox"));
            float x = Number(image, "x", 0), y = Number(image, "y", 0);
            // Without a height the proportions are kept: a 40 by 20 box shown 100 wide becomes 50
            // high.
            float width = Number(image, "width", box[2]), height = Number(image, "height", width * box[3] / box[2]);
            // Works from right to left: the box's corner moves to zero, the content is scaled,
            // then it is moved to x and y. The corner of a box that starts at 10 10 so lands
            // exactly on the image's place.
            var place = FormattableString.Invariant($"translate({x} {y}) scale({width / box[2]} {height / box[3]}) translate({-box[0]} {-box[1]})");
            var group = new XElement(svg + "g", new XAttribute("transform", place), inner.Nodes());
            // The image's other attributes go on an outer group, so that a transform of its own is
            // applied around the placement and doesn't replace it.
            var rest = image.Attributes().Where(own => own.Name.LocalName is not ("href" or "x" or "y" or "width" or "height"));
            image.ReplaceWith(new XElement(svg + "g", rest, group));
        }
    }

    /// <summary>A drawing shown inside another may be given colours of its own: data-leaf="#8a4" fills its var(--leaf).</summary>
    static IReadOnlyDictionary<string, string> Own(XElement image, IReadOnlyDictionary<string, string> values)
    {
        var own = image.Attributes().Where(a => a.Name.LocalName.StartsWith("data-", StringComparison.Ordinal)).ToList();
        if (own.Count == 0)
            return values;
        // A copy, so that colours given to one image don't reach the drawings beside it.
        var all = new Dictionary<string, string>(values);
        foreach (var value in own)
            all[value.Name.LocalName[5..]] = value.Value;
        return all;
    }

    /// <summary>
    /// Takes plain numbers only; a unit, as in "10px", is a format error.
    /// </summary>
    static float Number(XElement e, string name, float otherwise)
        => e.Attribute(name) is { } a ? float.Parse(a.Value, CultureInfo.InvariantCulture) : otherwise;

    /// <summary>Gradients and filters are found by id, and two drawings may use the same.</summary>
    static void Rename(XElement root, string prefix)
    {
        // Ids and the links to them must change together. With the prefix i3-, id="glow" becomes
        // i3-glow and url(#glow) becomes url(#i3-glow); an href that doesn't start with # points
        // elsewhere and is left as it is.
        foreach (var e in root.DescendantsAndSelf())
            foreach (var a in e.Attributes())
                if (a.Name.LocalName == "id")
                    a.Value = prefix + a.Value;
                else if (a.Name.LocalName == "href" && a.Value.StartsWith('#'))
                    a.Value = "#" + prefix + a.Value[1..];
                else if (a.Value.Contains("url(#"))
                    a.Value = Link.Replace(a.Value, $"url(#{prefix}$1)");
    }
}
