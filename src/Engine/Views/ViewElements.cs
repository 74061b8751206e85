namespace Engine;

/// <summary>The elements that views are written in, and the components that each of them stands for.</summary>
static class ViewElements
{
    /// <summary>The element of a whole screen: as large as the design, stretched over whatever it opens on.</summary>
    internal const string Screen = "view";

    internal sealed record Element(string Name, bool IsRect, params Type[] Parts);

    static readonly Dictionary<string, Element> elements = new()
    {
        [Screen] = new("View", true),
        ["node"] = new("Node", true),
        ["image"] = new("Image", true, typeof(Image)),
        ["box"] = new("Box", true, typeof(Box)),
        ["text"] = new("Text", true, typeof(Text)),
        ["button"] = new("Button", true, typeof(Box), typeof(Button)),
        ["toggle"] = new("Toggle", true, typeof(Box), typeof(Toggle)),
        ["slider"] = new("Slider", true, typeof(Box), typeof(Slider)),
        ["row"] = new("Row", true, typeof(RowLayout)),
        ["column"] = new("Column", true, typeof(ColumnLayout)),
        ["grid"] = new("Grid", true, typeof(GridLayout)),
        ["scroll"] = new("Scroll", true, typeof(RectMask), typeof(ScrollView)),
        ["input"] = new("Field", true, typeof(Box), typeof(InputField)),
        ["puppet"] = new("Puppet", true, typeof(Puppet)),
        ["particles"] = new("Particles", true, typeof(ParticleSystem)),
        ["object"] = new("Object", false),
        ["sprite"] = new("Sprite", false, typeof(SpriteRenderer)),
    };

    /// <summary>Elements that are no objects.</summary>
    static readonly HashSet<string> words = ["include", "children", "set", "clip", "skin", "burst"];

    internal static bool Find(string kind, out Element element) => elements.TryGetValue(kind, out element);

    internal static bool IsElement(string name) => elements.ContainsKey(name) || words.Contains(name);
}
