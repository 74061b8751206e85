using System.Runtime.CompilerServices;
using System.Xml.Linq;

namespace Engine;

/// <summary>A file of views or styles as it was written.</summary>
static class ViewFile
{
    /// <summary>What a piece lets its users say: the names that it has in braces, on itself and inside, and whether it has a place for children.</summary>
    internal sealed record Openings(HashSet<string> Own, HashSet<string> Inside, bool HasPlaceForChildren);

    static readonly ConditionalWeakTable<XElement, Openings> openings = [];

    internal static XElement Read(string path)
    {
        var root = AssetFile.ReadXml(path, LoadOptions.SetBaseUri | LoadOptions.SetLineInfo);
        // <text>Play</text> says the same as <text text="Play"/>.
        foreach (var e in root.DescendantsAndSelf())
            if (!e.HasElements && !e.IsEmpty && e.Value.Trim() is { Length: > 0 } text)
                e.SetAttributeValue("text", text);
        return root;
    }

    internal static Openings OpeningsOf(XElement piece)
    {
        if (!openings.TryGetValue(piece, out var found))
            openings.Add(piece, found = new(NamesIn(piece.Attributes()), NamesIn(piece.Descendants().Attributes()), piece.Descendants("children").Any()));
        return found;
    }

    static HashSet<string> NamesIn(IEnumerable<XAttribute> attributes)
    {
        var names = new HashSet<string>();
        foreach (var attribute in attributes)
            for (int open = attribute.Value.IndexOf('{'); open >= 0; open = attribute.Value.IndexOf('{', open + 1))
                names.Add(attribute.Value[(open + 1)..].Split('}', '|')[0]);
        return names;
    }
}
