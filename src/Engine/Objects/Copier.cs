/*
 * Copies a tree in two passes. Clone first builds the new objects and components and notes each
 * copy in the Twin of its original; then TakeFields carries the field values over, sending
 * references through Twin. Reflection decides once per type which fields are carried and how. The
 * copy wakes only after its fields are filled and it has its place in a scene or under a parent.
 */
using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>
/// Copies trees of objects. Every copied component is made new and takes over public fields and <see cref="StateAttribute">state</see>;
/// references inside the tree point to the copy's own parts, arrays and lists are copied, callbacks set by code stay behind.
/// </summary>
static class Copier
{
    enum Kind { Plain, Reference, List, Array, Own }

    readonly record struct Carried(FieldInfo Field, Kind Kind);

    /// <summary>
    /// The field list of each type, kept because reflection would otherwise run again for every
    /// copy.
    /// </summary>
    static readonly Dictionary<Type, Carried[]> carried = [];

    internal static T Copy<T>(T original, Transform parent, bool keepWorld) where T : EngineObject
    {
        var source = original as GameObject ?? (original as Component)?.GameObject;
        var copies = Borrowed<EngineObject>.Take();
        var root = Clone(source, copies);
        // Needs the whole tree paired first: a component may refer to a sibling that is cloned
        // after it. Transforms are left out, as CopyPlace has served them.
        foreach (var from in copies)
            if (from is Component c and not Transform)
                TakeFields(c, c.Twin);
        // Read before the twins are cleared. If a component was passed in, this is the same
        // component on the copy.
        var result = (T)original.Twin;
        // A twin left behind would make a later copy of another tree point into this one.
        foreach (var from in copies)
            from.Twin = null;
        Borrowed<EngineObject>.Return(copies);

        root.Name += "(Clone)";
        Sheets.Expect(root);
        if (parent is null)
        {
            Scenes.Active.Add(root);
            return result;
        }
        parent.Adopt(root.Transform);
        root.Transform.MarkResized();
        if (keepWorld)
        {
            root.Transform.Position = source.Transform.Position;
            root.Transform.Rotation = source.Transform.Rotation;
        }
        Activation.Refresh(root);
        return result;
    }

    static GameObject Clone(GameObject from, List<EngineObject> copies)
    {
        var to = GameObject.Prototype(from.Name, from.Transform is RectTransform);
        to.Tag = from.Tag;
        to.Layer = from.Layer;
        to.ActiveSelf = from.ActiveSelf;
        to.Transform.CopyPlace(from.Transform);
        Pair(from, to, copies);
        Pair(from.Transform, to.Transform, copies);
        foreach (var part in from.Components)
        {
            // A doomed component is left out, unless its object is doomed too: then all its parts
            // carry the mark, and skipping them would give an empty copy.
            if (part is Transform || part.IsDoomed && !from.IsDoomed)
                continue;
            // The true lets a non-public constructor serve, but there must be one without
            // parameters.
            var twin = (Component)Activator.CreateInstance(part.GetType(), true);
            to.Hold(twin);
            Pair(part, twin, copies);
        }
        foreach (var child in from.Transform.Children)
            if (!child.IsDoomed)
                to.Transform.Adopt(Clone(child.GameObject, copies).Transform);
        return to;
    }

    static void Pair(EngineObject from, EngineObject to, List<EngineObject> copies)
    {
        from.Twin = to;
        copies.Add(from);
    }

    static void TakeFields(object from, object to)
    {
        foreach (var (field, kind) in Fields(from.GetType()))
        {
            var value = field.GetValue(from);
            field.SetValue(to, kind switch
            {
                Kind.Plain => value,
                Kind.Reference => Inside(value),
                Kind.List => CopyList((IList)value),
                Kind.Array => CopyArray((Array)value),
                _ => CopyOwn(value),
            });
        }
    }

    /// <summary>
    /// Something outside the copied tree has no twin, so original and copy share it.
    /// </summary>
    static object Inside(object value) => value is EngineObject { Twin: { } twin } ? twin : value;

    static object Element(object value)
        => value is EngineObject ? Inside(value) : value is not null && IsOwn(value.GetType()) ? CopyOwn(value) : value;

    static IList CopyList(IList list)
    {
        if (list is null)
            return null;
        var copy = (IList)Activator.CreateInstance(list.GetType());
        foreach (var item in list)
            copy.Add(Element(item));
        return copy;
    }

    static Array CopyArray(Array array)
    {
        if (array is null)
            return null;
        var copy = (Array)array.Clone();
        // Array.Clone copies only the references, so elements of reference types are replaced one
        // by one. Arrays of more than one dimension keep the shared elements.
        if (!array.GetType().GetElementType().IsValueType && array.Rank == 1)
            for (int i = 0; i < copy.Length; i++)
                copy.SetValue(Element(copy.GetValue(i)), i);
        return copy;
    }

    static object CopyOwn(object value)
    {
        if (value is null)
            return null;
        var copy = Activator.CreateInstance(value.GetType(), true);
        TakeFields(value, copy);
        return copy;
    }

    static Carried[] Fields(Type type)
    {
        if (carried.TryGetValue(type, out var found))
            return found;
        var all = new List<Carried>();
        // Climbs the base types one at a time, since GetFields does not return private fields of a
        // base class: Component's enabled is found only when the walk reaches Component itself.
        for (var t = type; t is not null && t != typeof(EngineObject) && t != typeof(object); t = t.BaseType)
            foreach (var f in t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (IsCarried(f))
                    all.Add(new(f, KindOf(f.FieldType)));
        return carried[type] = [.. all];
    }

    /// <summary>
    /// Public fields are carried unless marked NotCopied, others only when marked State. IsCreated,
    /// IsStarted and IsOn are internal and unmarked, so a copy begins its hooks afresh.
    /// </summary>
    static bool IsCarried(FieldInfo f)
        => !f.IsInitOnly && !typeof(Delegate).IsAssignableFrom(f.FieldType)
            && (f.IsPublic ? !f.IsDefined(typeof(NotCopiedAttribute)) : f.IsDefined(typeof(StateAttribute)));

    static Kind KindOf(Type type)
    {
        // A field typed as an interface or object is handled as a reference: an engine object
        // inside the tree is swapped for its twin, any other value is shared.
        if (typeof(EngineObject).IsAssignableFrom(type) || type.IsInterface || type == typeof(object))
            return Kind.Reference;
        if (type.IsArray)
            return Kind.Array;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return Kind.List;
        return IsOwn(type) ? Kind.Own : Kind.Plain;
    }

    static bool IsOwn(Type type) => type.IsClass && type.IsDefined(typeof(StateAttribute), true);
}
