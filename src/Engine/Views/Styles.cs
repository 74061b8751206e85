using System.Xml.Linq;

namespace Engine;

/// <summary>
/// The named looks of the game, all from one file: boxes, lettering, and styles that bundle them with attributes, components and parts.
/// A style called like an element holds for every element of that kind.
/// </summary>
static class Styles
{
    internal const string File = "styles";

    static readonly Dictionary<string, XElement> styles = [];
    static readonly Dictionary<string, BoxLook> boxes = [];
    static readonly Dictionary<string, TextLook> letterings = [];

    static Styles()
    {
        ViewValues.AddReader(name => boxes.GetValueOrDefault(name) ?? throw new FormatException($"there is no box '{name}'"));
        ViewValues.AddReader(name => letterings.GetValueOrDefault(name) ?? throw new FormatException($"there is no lettering '{name}'"));
    }

    internal static IEnumerable<string> Names => styles.Keys;

    internal static void Read(string path)
    {
        Clear();
        foreach (var e in ViewFile.Read(path).Elements())
        {
            string name = (string)e.Attribute("name");
            if (e.Name.LocalName == "box")
                boxes[name] = BoxLook.Read(e);
            else if (e.Name.LocalName == "lettering")
                letterings[name] = TextLook.Read(e);
            // A look that no style mentions is put on by its own name.
            if (e.Name.LocalName == "style")
                styles[name] = e;
            else
                styles.TryAdd(name, new XElement("style", new XAttribute("look", name)));
        }
    }

    internal static void Clear()
    {
        styles.Clear();
        boxes.Clear();
        letterings.Clear();
    }

    /// <summary>Adds the style that holds for every element of a kind, if there is one.</summary>
    internal static void CollectFor(string element, List<XElement> into)
    {
        if (styles.TryGetValue(element, out var style) && style.Attribute("name") is not null)
            Collect(element, into);
    }

    /// <summary>Adds a style and what it builds on, the strongest first.</summary>
    /// <returns>False when one of them does not exist.</returns>
    internal static bool Collect(string name, List<XElement> into)
    {
        while (name is not null)
        {
            if (!styles.TryGetValue(name, out var style))
                return false;
            if (into.Contains(style))
                return true;
            into.Add(style);
            name = (string)style.Attribute("base");
        }
        return true;
    }
}
