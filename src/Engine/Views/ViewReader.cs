/*
 * Turns the XML of one view into a tree of prototype objects, parents before children. Read builds
 * everything through Node, lets ViewLinks connect what needs the finished tree, and sets Top last.
 * For each element, Gather stacks the element itself, the pieces it includes and its styles as
 * layers, with index 0 the strongest. Node then adds components, sets attributes and place, reads
 * inner data and builds the children, working from the highest layer index down so that the
 * stronger layers come last. Faults go into the list shared with ViewLinks.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>Builds a template from what its file says. Faults are collected, and the rest is built all the same.</summary>
sealed class ViewReader(List<ViewFault> faults)
{
    /// <summary>Attributes that place and name an object; all others belong to its components or are parameters of its styles.</summary>
    static readonly HashSet<string> own =
    [
        "style", "name", "field", "class", "if", "view", "base", "place", "anchor", "anchors", "pivot", "at", "size",
        "turn", "scale", "alpha", "clip", "active", "layer", "tag", "touch",
    ];

    readonly ViewLinks links = new(faults);
    /// <summary>The files in whose middle the reader is.</summary>
    readonly List<XElement> open = [];

    /// <summary>Every component with the element it comes from, for the checker.</summary>
    internal List<(Component Part, XElement From)> Parts { get; } = [];

    /// <summary>The finished template; null when its file is broken.</summary>
    internal GameObject Top { get; private set; }

    /// <param name="begun">Told of the top object before anything is below it, so that views may name each other.</param>
    internal void Read(XElement root, Action<GameObject> begun)
    {
        var top = Node(root, default, null, begun);
        links.Connect();
        Top = top;
    }

    GameObject Node(XElement e, Scope scope, GameObject parent, Action<GameObject> begun = null)
    {
        var words = Gather(e, scope, out string kind);
        // Without an "if" the node is built; an empty one or "false" leaves it out with all that
        // is below it. The kind is still "include" only when Gather found no usable piece, which
        // it has already reported.
        if (words.Get("if") is "" or "false" || kind == "include")
            return null;
        if (!ViewElements.Find(kind, out var element))
        {
            Fault(e, $"there is no element and no component '{kind}'");
            return null;
        }
        var node = GameObject.Prototype(words.Get("name") ?? element.Name, element.IsRect);
        parent?.Transform.Adopt(node.Transform);
        begun?.Invoke(node);
        links.Add(node, words.Get("field") ?? node.Name, e);

        // Components must exist before attributes can reach them, and GiveSize must follow
        // Configure, because it asks for the size of content that the attributes have set.
        AddParts(node, element, words);
        Configure(node, words);
        // Children are placed against their parent's size, so a screen keeps the design size until
        // they are built and is stretched only after that.
        if (kind == ViewElements.Screen)
            node.RectTransform.SizeDelta = Canvas.DesignSize;
        else
            Placement.GiveSize(node, words);
        ReadInside(node, element, words);
        // Layers without a parent are the roots of files. They are noted while their content is
        // built, so that Gather can refuse a piece that includes itself at any depth, and dropped
        // afterwards, so that a sibling may include the same piece again.
        int outside = open.Count;
        for (int i = 0; i < words.Count; i++)
            if (words[i].Parent is null)
                open.Add(words[i]);
        Fill(node, words, words.Count - 1);
        open.RemoveRange(outside, open.Count - outside);
        if (kind == ViewElements.Screen)
            node.RectTransform.Stretch();
        return node;
    }

    /// <summary>The element with the piece that it includes and all styles, the strongest first.</summary>
    Words Gather(XElement e, Scope scope, out string kind)
    {
        var layers = new List<XElement>(4) { e };
        var words = new Words(layers, scope);
        // The root of an included piece may be an include too, so this goes on until another
        // element is reached.
        while (layers[^1].Name.LocalName == "include")
        {
            string view = words.Fill((string)layers[^1].Attribute("view") ?? "", layers.Count - 1);
            var piece = Views.Source(view);
            if (piece is null || layers.Contains(piece) || open.Contains(piece))
            {
                Fault(layers[^1], piece is null ? $"there is no view '{view}' to include" : $"'{view}' includes itself");
                break;
            }
            layers.Add(piece);
        }
        // Must be read before the styles are added, while the last layer is still the element that
        // gives the object its kind.
        kind = layers[^1].Name.LocalName;
        // Later styles are stronger: "a b" adds b and what it builds on, then a and what that
        // builds on. The style for the whole kind comes last and is the weakest.
        if (words.Get("style") is { } styles)
            foreach (var style in styles.Split(' ', StringSplitOptions.RemoveEmptyEntries).Reverse())
                if (!Styles.Collect(style, layers))
                    Fault(e, $"there is no style '{style}', or it builds on one that doesn't exist");
        Styles.CollectFor(kind, layers);
        return words;
    }

    void AddParts(GameObject node, ViewElements.Element element, Words words)
    {
        Type given = null;
        if (words.Get("class") is { Length: > 0 } name)
            if ((given = ComponentTypes.Find(name)) is null)
                Fault(words[0], $"there is no component '{name}'");
            else
                Hold(node, given, words[0]);
        // A button whose class derives from Button gets a Box and that class, but no second
        // Button. With an unrelated or unknown class it gets both usual parts.
        foreach (var type in element.Parts)
            if (given is null || !type.IsAssignableFrom(given))
                Hold(node, StyledKind(type, words) ?? type, words[0]);
        for (int i = words.Count - 1; i >= 0; i--)
        {
            // Counted before the layer adds anything, so only components from earlier steps can be
            // continued. If those hold two of one type, a stronger layer changes the first.
            int before = node.Components.Count;
            foreach (var e in words[i].Elements())
            {
                // Names that fit no component are passed over here; Children hands them to Node,
                // which reports them.
                if (ViewElements.IsElement(e.Name.LocalName) || ComponentTypes.Find(e.Name.LocalName) is not { } type)
                    continue;
                // A stronger layer goes on with the component that a weaker one has brought; twice in one layer are two.
                int at = node.Components.FindIndex(0, before, c => c.GetType() == type);
                var part = at < 0 ? Hold(node, type, e) : node.Components[at];
                foreach (var attribute in e.Attributes())
                    if (!Set(part, attribute, words.Within(i).Fill(attribute.Value)))
                        Fault(attribute, $"{type.Name} has no '{attribute.Name}'");
                ReadInside(part, e);
            }
        }
        // Clips bring their player along.
        for (int i = 0; i < words.Count; i++)
            if (words[i].Element("clip") is not null && node.GetComponent<Puppet>() is null && node.GetComponent<Animation>() is null)
                Hold(node, typeof(Animation), words[i]);
    }

    /// <summary>The game's own kind of button stays one when the element brings a class for something else.</summary>
    static Type StyledKind(Type part, Words words)
    {
        // Starts behind the element itself, whose class AddParts has dealt with. The strongest
        // style with a fitting class wins.
        for (int i = 1; i < words.Count; i++)
            if (words[i].Name.LocalName == "style" && (string)words[i].Attribute("class") is { } name && ComponentTypes.Find(name) is { } kind
                && part.IsAssignableFrom(kind))
                return kind;
        return null;
    }

    /// <summary>Clips, bursts and the like that stand right in an element.</summary>
    void ReadInside(GameObject node, ViewElements.Element element, Words words)
    {
        // A component's Read runs once for each layer, the element's own content last.
        for (int i = words.Count - 1; i >= 0; i--)
        {
            foreach (var type in element.Parts)
                if (typeof(IReadsElement).IsAssignableFrom(type))
                    ReadInside(node.GetComponent(type), words[i]);
            if (words[i].Element("clip") is not null && node.GetComponent<Puppet>() is null)
                ReadInside(node.GetComponent<Animation>(), words[i]);
        }
    }

    void ReadInside(Component part, XElement e)
    {
        try
        {
            (part as IReadsElement)?.Read(e);
        }
        catch (Exception fault) when (fault is FormatException or ArgumentException)
        {
            Fault(e, fault.Message);
        }
    }

    Component Hold(GameObject node, Type type, XElement from)
    {
        // The second argument admits a constructor that isn't public, but it must take no
        // parameters.
        var part = (Component)Activator.CreateInstance(type, true);
        node.Hold(part);
        Parts.Add((part, from));
        return part;
    }

    void Configure(GameObject node, Words words)
    {
        for (int i = words.Count - 1; i >= 0; i--)
            foreach (var attribute in words[i].Attributes())
            {
                string name = attribute.Name.LocalName;
                // Skipping what a stronger layer overrides keeps a weaker value from being set, or
                // reported as a fault, for nothing.
                if (own.Contains(name) || words.IsParameter(name, i) || words.IsOverridden(attribute.Name, i))
                    continue;
                if (!SetAny(node, attribute, words.Fill(attribute.Value, i)))
                    Fault(attribute, $"neither a component nor a style of {node.Name} has '{name}'");
            }
        try
        {
            // Comes after the components' attributes, because a place without width and height
            // takes the size that the graphic prefers. The first unreadable value ends the
            // placement, so the steps behind it are left out.
            Placement.Set(node, words);
        }
        catch (FormatException fault)
        {
            Fault(words[0], fault.Message);
        }
    }

    bool SetAny(GameObject node, XAttribute attribute, string text)
    {
        // The first component that has the member takes the attribute, and later ones don't see
        // it. The component at index 0 isn't asked.
        for (int i = 1; i < node.Components.Count; i++)
            if (Set(node.Components[i], attribute, text))
                return true;
        return false;
    }

    /// <returns>False when the component has no member of that name.</returns>
    bool Set(Component part, XAttribute attribute, string text)
    {
        string name = attribute.Name.LocalName;
        if (name == "name")
            return false;
        var members = Members.Of(part.GetType());
        if (part is Text && name == "text")
            name = nameof(Text.Value);
        string upper = char.ToUpperInvariant(name[0]) + name[1..];
        // "click" is tried as "click", "Click" and "OnClick", in this order.
        if ((members.Field(name) ?? members.Field(upper) ?? members.Field("On" + upper)) is not { } member)
            return false;
        try
        {
            if (typeof(Signal).IsAssignableFrom(member.Type))
                links.Bind(part, (Signal)member.Get(part), text, attribute);
            else if (ViewValues.CanRead(member.Type))
            {
                // An empty text keeps the member's default, except for a string, where empty is a
                // value like others.
                if (text.Length > 0 || member.Type == typeof(string))
                    member.Set(part, ViewValues.Read(text, member.Type));
                if (part is Text label && name == nameof(Text.Value) && text.StartsWith('@'))
                    label.Key = text[1..];
            }
            else
                links.Refer(part, member, text, attribute);
        }
        catch (Exception fault) when (fault is FormatException or OverflowException or InvalidCastException)
        {
            Fault(attribute, fault.Message);
        }
        // True even after a fault: the member was found, and false would send the attribute on to
        // the next component or have it reported twice.
        return true;
    }

    /// <summary>Builds what a layer has inside, and after it, or where it says so, what the stronger ones have.</summary>
    void Fill(GameObject node, Words words, int layer)
    {
        // With the element as layer 0 and a piece as layer 1, the piece's content is built first
        // and the element's after it. If the piece has a "children" anywhere inside, this stops
        // after layer 1, and Children builds layer 0 at that spot instead.
        Children(node, words, layer);
        if (layer > 0 && !ViewFile.OpeningsOf(words[layer]).HasPlaceForChildren)
            Fill(node, words, layer - 1);
    }

    void Children(GameObject node, Words words, int layer)
    {
        var scope = words.Within(layer);
        foreach (var e in words[layer].Elements())
            switch (e.Name.LocalName)
            {
                case "children":
                    if (scope.Words is not null)
                        Fill(node, scope.Words, scope.Layer - 1);
                    break;
                case "set":
                    Override(node, e, scope);
                    break;
                case "clip" or "skin" or "burst":
                    break;
                case var name when ViewElements.IsElement(name) || ComponentTypes.Find(name) is null:
                    Node(e, scope, node);
                    break;
            }
    }

    /// <summary>Changes a node that an included piece or a style has brought.</summary>
    void Override(GameObject top, XElement e, Scope scope)
    {
        string name = scope.Fill((string)e.Attribute("name") ?? "");
        // Finds only what has been built below this node so far, so a "set" must come after the
        // node that it changes.
        if (top.Transform.FindBelow(name) is not { } node)
        {
            Fault(e, $"there is no '{name}' to set");
            return;
        }
        // Its components are complete by now.
        foreach (var part in e.Elements())
        {
            string kind = part.Name.LocalName;
            if (kind is "clip" or "skin" or "burst" || !ViewElements.IsElement(kind) && ComponentTypes.Find(kind) is not null)
                Fault(part, $"a <set> can't give '{name}' a '{kind}'");
        }
        // A single layer: styles and includes aren't gathered for a "set". Its attributes go to
        // the components that are there, and its elements are added behind the node's present
        // children.
        var words = new Words([e], scope);
        Configure(node.GameObject, words);
        Children(node.GameObject, words, 0);
    }

    void Fault(XObject where, string text) => faults.Add(ViewFault.At(where, text));
}
