using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// The named looks of the game: boxes, lettering, and styles that bundle them with attributes, components and parts.
/// A style called like an element holds for every element of that kind.
/// </summary>
static class Styles
{
    const string File = "styles";

    static readonly Dictionary<string, XElement> styles = [];
    static readonly Dictionary<string, BoxLook> boxes = [];
    static readonly Dictionary<string, TextLook> letterings = [];

    static Styles()
    {
        ViewValues.AddReader(name => boxes.GetValueOrDefault(name) ?? throw new FormatException($"there is no box '{name}'"));
        ViewValues.AddReader(name => letterings.GetValueOrDefault(name) ?? throw new FormatException($"there is no lettering '{name}'"));
    }

    internal static IEnumerable<string> Names => styles.Keys;

    /// <summary>Whether a file among the views holds styles: styles.xml, or any in a folder of that name.</summary>
    internal static bool AreIn(string path) => Path.GetFileNameWithoutExtension(path) == File || Path.GetFileName(Path.GetDirectoryName(path)) == File;

    internal static void Read(IEnumerable<string> paths)
    {
        Clear();
        var places = new Dictionary<(string Kind, string Name), string>();
        foreach (var path in paths.Order(StringComparer.Ordinal))
            foreach (var e in ViewFile.Read(path).Elements())
            {
                var (kind, name) = (e.Name.LocalName, (string)e.Attribute("name"));
                string place = $"{File}/{Path.GetFileName(path)}:{((IXmlLineInfo)e).LineNumber}";
                if (places.TryAdd((kind, name), place))
                    Add(kind, name, e);
                else
                    Logger.Error($"[Views] {place}: a second {kind} named '{name}'; the first is at {places[(kind, name)]}");
            }
    }

    static void Add(string kind, string name, XElement e)
    {
        if (kind == "box")
            boxes[name] = BoxLook.Read(e);
        else if (kind == "lettering")
            letterings[name] = TextLook.Read(e);
        // A look that no style mentions is put on by its own name.
        if (kind == "style")
            styles[name] = e;
        else
            styles.TryAdd(name, new XElement("style", new XAttribute("look", name)));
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
