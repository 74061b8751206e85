/*
 * Takes notes while a view is built and works through them when Connect is called at the end. Add,
 * Refer and Bind only store what is wanted; Connect then resolves written references, hands nodes
 * to the fields called like them, and binds signals to methods. The order matters, because a
 * written reference must be in its field before a node's name may claim it. Lookups climb from the
 * asking object towards the top, so the nearest match wins.
 */
using System.Collections;
using System.Reflection;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// What can only be tied together once the whole view is built: references by name, fields that are filled by the nodes called like them,
/// and controls that call methods.
/// </summary>
sealed class ViewLinks(List<ViewFault> faults)
{
    readonly record struct Named(GameObject Node, string Field, XElement From);
    readonly record struct Reference(Component On, Member Member, string Text, XAttribute From);
    readonly record struct Binding(Component On, Signal Signal, string Text, XAttribute From);

    readonly List<Named> named = [];
    readonly List<Reference> references = [];
    readonly List<Binding> bindings = [];

    internal void Add(GameObject node, string field, XElement from) => named.Add(new(node, field, from));
    internal void Refer(Component on, Member member, string text, XAttribute from) => references.Add(new(on, member, text, from));
    internal void Bind(Component on, Signal signal, string text, XAttribute from) => bindings.Add(new(on, signal, text, from));

    /// <summary>
    /// Meant to run once: the notes aren't emptied, so a second run would append the same nodes to
    /// list fields again.
    /// </summary>
    internal void Connect()
    {
        foreach (var r in references)
            Connect(r);
        foreach (var n in named)
            Fill(n);
        foreach (var b in bindings)
            Connect(b);
    }

    void Connect(Reference r)
    {
        // An empty text leaves the field as it is, and a node of the right name can still fill it
        // afterwards.
        if (r.Text.Length == 0)
            return;
        object value;
        if (Values.ItemOf(r.Member.Type) is { } item)
        {
            // All names are looked up before the null check, so each missing one gets its own
            // fault; a single miss leaves the whole list unset.
            var all = r.Text.Split(',', StringSplitOptions.TrimEntries).Select(name => Find(r, name, item)).ToList();
            value = all.Contains(null) ? null : ViewValues.ToList(r.Member.Type, item, all);
        }
        else
            value = Find(r, r.Text, r.Member.Type);
        if (value is not null)
            r.Member.Set(r.On, value);
    }

    object Find(Reference r, string path, Type type)
    {
        if (!IsReference(type))
        {
            Fault(r.From, $"a {type.Name} can't be written in a view");
            return null;
        }
        // Nodes of this view come first, so a node called like a view hides that view's template.
        var node = Find(r.On.Transform, path)?.GameObject ?? (Views.Has(path) ? Views.Template(path) : null);
        if (node is null)
            Fault(r.From, $"there is no '{path}' in this view, and no view of that name");
        else if (As(node, type) is { } fit)
            return fit;
        else
            Fault(r.From, $"'{path}' has no {type.Name}");
        return null;
    }

    /// <summary>"." is the object itself, ".." the one above; other names are looked for below it, then below what is above it.</summary>
    static Transform Find(Transform from, string path)
    {
        if (path == ".")
            return from;
        if (path.StartsWith("..", StringComparison.Ordinal))
            return path.Length == 2 ? from.Parent : Find(from.Parent, path[3..]);
        int cut = path.IndexOf('/');
        // For "Panel/Icon" the first Panel found on the way up decides: if it has no Icon, the
        // result is null and the search doesn't climb on.
        for (var at = from; at is not null; at = at.Parent)
            if (at.FindBelow(cut < 0 ? path : path[..cut]) is { } found)
                return cut < 0 ? found : found.Find(path[(cut + 1)..]);
        return null;
    }

    /// <summary>Gives a node to the nearest component above that has a field of its name.</summary>
    void Fill(Named n)
    {
        // Starts at the parent, so a node doesn't fill fields of its own components. No match is
        // no fault, because the reader enters every node here, whether or not a field is meant.
        for (var t = n.Node.Transform.Parent; t is not null; t = t.Parent)
            foreach (var part in t.GameObject.Components)
                if (part is not Transform && Field(part.GetType(), n.Field) is { } member)
                {
                    Fill(n, part, member);
                    return;
                }
    }

    /// <summary>A list of that name, or of the name without its number, takes the node in.</summary>
    static Member Field(Type type, string name)
    {
        var members = Members.Of(type);
        if (members.Field(name) is { } field && (IsReference(field.Type) || IsList(field)))
            return field;
        // "Slot 12" and "slot_3" become "Slot" and "slot". Only a list takes such a shortened
        // name, and a name of digits alone matches nothing.
        string bare = name.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9', ' ', '_');
        return bare.Length < name.Length && bare.Length > 0 && members.Field(bare) is { } list && IsList(list) ? list : null;
    }

    void Fill(Named n, Component part, Member member)
    {
        var item = Values.ItemOf(member.Type) ?? member.Type;
        if (As(n.Node, item) is not { } value)
        {
            // Only a written field attribute shows that the link was wanted; a name that merely
            // happens to match is passed over quietly.
            if (n.From.Attribute("field") is not null)
                Fault(n.From, $"{part.GetType().Name}.{member.Name} wants a {item.Name}, which '{n.Node.Name}' hasn't got");
            return;
        }
        var now = member.Get(part);
        if (member.Type == item)
        {
            // The first comer stays: neither a written reference nor an earlier node is replaced.
            if (now is null)
                member.Set(part, value);
            return;
        }
        // The node goes behind what a reference or earlier nodes have put there, so the list
        // follows the order of Add.
        var all = now is IList list ? list.Cast<object>().ToList() : [];
        all.Add(value);
        member.Set(part, ViewValues.ToList(member.Type, item, all));
    }

    /// <summary>"Method", or "Method(argument)": a method of the nearest component above, or on the object itself, that has it.</summary>
    void Connect(Binding b)
    {
        // "Buy(3)" gives the name "Buy" and the argument "3". "Buy()" gives an empty argument,
        // which is bound as null, as is an argument for a method without a parameter.
        int open = b.Text.IndexOf('(');
        string name = open < 0 ? b.Text : b.Text[..open];
        string argument = open < 0 ? null : b.Text[(open + 1)..].TrimEnd(')');
        for (var t = b.On.Transform; t is not null; t = t.Parent)
            foreach (var part in t.GameObject.Components)
                if (part is not Transform && IsPublic(part.GetType(), name) && Members.Of(part.GetType()).Method(name) is { } method)
                {
                    b.Signal.Bind(part, name, argument is { Length: > 0 } && method.Parameter is { } type ? Values.Read(argument, type) : null);
                    return;
                }
        Fault(b.From, $"nothing above has a public method '{name}'");
    }

    static bool IsPublic(Type type, string method) => type.GetMember(method, MemberTypes.Method, BindingFlags.Instance | BindingFlags.Public).Length > 0;

    /// <summary>
    /// Collections are kept out although they may be interfaces, since callers test their items
    /// instead.
    /// </summary>
    internal static bool IsReference(Type type)
        => typeof(EngineObject).IsAssignableFrom(type) || type.IsInterface && !typeof(IEnumerable).IsAssignableFrom(type);

    static bool IsList(Member member) => Values.ItemOf(member.Type) is { } item && IsReference(item);

    static object As(GameObject node, Type type) => type == typeof(GameObject) ? node : node.GetComponent(type);

    void Fault(XObject where, string text) => faults.Add(ViewFault.At(where, text));
}
