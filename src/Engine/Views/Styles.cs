using System.Xml.Linq;

namespace Engine;

/// <summary>The named looks of the game, all from one file. A style called like an element holds for every element of that kind.</summary>
static class Styles
{
    internal const string File = "styles";

    static readonly Dictionary<string, XElement> styles = [];

    internal static IEnumerable<XElement> All => styles.Values;

    internal static void Read(string path)
    {
        styles.Clear();
        foreach (var e in ViewFile.Read(path).Elements("style"))
            styles[(string)e.Attribute("name")] = e;
    }

    internal static void Clear() => styles.Clear();

    internal static bool Has(string name) => styles.ContainsKey(name);

    /// <summary>Adds a style and what it builds on, the strongest first.</summary>
    /// <returns>False when one of them does not exist.</returns>
    internal static bool Collect(string name, List<XElement> into)
    {
        while (name is not null)
        {
            if (!styles.TryGetValue(name, out var style) || into.Contains(style))
                return false;
            into.Add(style);
            name = (string)style.Attribute("base");
        }
        return true;
    }
}
