/*
 * Turns the name of a property into a slot that reads and writes it on one object. Make tries the
 * short names in the table first, whose entries choose the component that owns the value. Any
 * other name is split at its dot, the component is found by class name, and MakeMember builds the
 * slot over generated accessors. These are kept by member for all later slots. A slot comes back
 * null when its owner or member is missing.
 */
using System.Numerics;
using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>The properties that clips can move by name. Everything else is written "Component.Member".</summary>
static class Slots
{
    /// <summary>
    /// Entries for a single coordinate write it into the current vector, so clips on x and y leave
    /// each other's value alone. Asking for alpha can change the object: without a sprite renderer,
    /// or inside a group, it adds a CanvasGroup if there is none.
    /// </summary>
    static readonly Dictionary<string, Func<GameObject, Slot>> known = new()
    {
        ["position"] = static o => Of(o.Transform, static t => t.LocalPosition, static (t, v) => t.LocalPosition = v),
        ["x"] = static o => Of(o.Transform, static t => t.LocalPosition.X, static (t, v) => t.LocalPosition = t.LocalPosition with { X = v }),
        ["y"] = static o => Of(o.Transform, static t => t.LocalPosition.Y, static (t, v) => t.LocalPosition = t.LocalPosition with { Y = v }),
        ["z"] = static o => Of(o.Transform, static t => t.LocalPosition.Z, static (t, v) => t.LocalPosition = t.LocalPosition with { Z = v }),
        ["anchored"] = static o => Of(o.RectTransform, static t => t.AnchoredPosition, static (t, v) => t.AnchoredPosition = v),
        // An offset from wherever the node stands, so that one slide serves all.
        ["shift"] = static o => Shift.Of(o.Transform),
        ["turn"] = static o => Of(o.Transform, static t => Angles.Shortest(0, t.LocalEulerAngles.Z),
            static (t, v) => t.LocalEulerAngles = t.LocalEulerAngles with { Z = v }),
        ["angles"] = static o => Of(o.Transform, static t => t.LocalEulerAngles, static (t, v) => t.LocalEulerAngles = v),
        ["scale"] = static o => Of(o.Transform, static t => t.LocalScale, static (t, v) => t.LocalScale = v),
        ["scaleX"] = static o => Of(o.Transform, static t => t.LocalScale.X, static (t, v) => t.LocalScale = t.LocalScale with { X = v }),
        ["scaleY"] = static o => Of(o.Transform, static t => t.LocalScale.Y, static (t, v) => t.LocalScale = t.LocalScale with { Y = v }),
        ["size"] = static o => Of(o.RectTransform, static t => t.Size, static (t, v) => t.SetSize(v)),
        ["active"] = static o => Of(o, static o => o.ActiveSelf, static (o, v) => o.SetActive(v)),
        ["alpha"] = static o => o.GetComponent<SpriteRenderer>() is { } r && o.Group is null
            ? Of(r, static r => r.Color.A, static (r, v) => r.Color = r.Color.WithAlpha(v))
            : Of(o.GetOrAdd<CanvasGroup>(), static g => g.Alpha, static (g, v) => g.Alpha = v),
        ["color"] = static o => o.GetComponent<SpriteRenderer>() is { } r
            ? Of(r, static r => r.Color, static (r, v) => r.Color = v)
            : Of(o.GetComponent<Graphic>(), static g => g.Color, static (g, v) => g.Color = v),
        ["sprite"] = static o => o.GetComponent<SpriteRenderer>() is { } r
            ? Of(r, static r => r.Sprite, static (r, v) => r.Sprite = v)
            : Of(o.GetComponent<Image>(), static i => i.Sprite, static (i, v) => i.Sprite = v),
    };

    static readonly MethodInfo makeMember = typeof(Slots).GetMethod(nameof(MakeMember), BindingFlags.Static | BindingFlags.NonPublic);
    /// <summary>
    /// Kept as plain delegates because T differs from member to member. The component is an
    /// argument, so one pair serves every instance.
    /// </summary>
    static readonly Dictionary<MemberInfo, (Delegate Get, Delegate Set)> accessors = [];

    /// <summary>
    /// A dotted name passes unchecked, since only Make has an object on which to look for the
    /// component and member.
    /// </summary>
    internal static bool IsKnown(string property) => property.Contains('.') || known.ContainsKey(property);

    /// <summary>Null when the object has no such thing.</summary>
    internal static Slot Make(GameObject on, string property)
    {
        if (known.TryGetValue(property, out var make))
            return make(on);
        // The first dot divides: "Body.speed" gives "Body" and "speed". A name with no dot gives
        // -1, which the range below can't take, so check names with IsKnown before.
        int dot = property.IndexOf('.');
        // With several matching components, the first in the list is taken.
        var part = on.Components.Find(c => IsCalled(c.GetType(), property[..dot]));
        if (part is null || Members.Of(part.GetType()).Field(property[(dot + 1)..]) is not { } member)
            return null;
        // The member's type is known only at run time, so the generic method is closed over it
        // here.
        return (Slot)makeMember.MakeGenericMethod(member.Type).Invoke(null, [part, member.Info]);
    }

    /// <summary>
    /// The null test must come first, because a slot reads its rest value from the owner while it
    /// is constructed.
    /// </summary>
    static Slot Of<TOwner, T>(TOwner owner, Func<TOwner, T> get, Action<TOwner, T> set) where TOwner : class
        => owner is null ? null : new Slot<TOwner, T>(owner, get, set) { Owner = owner };

    /// <summary>
    /// The casts hold only while a member always comes with the same T.
    /// </summary>
    static Slot MakeMember<T>(Component part, MemberInfo info)
    {
        if (!accessors.TryGetValue(info, out var access))
            accessors[info] = access = (Getter<T>(info), Setter<T>(info));
        return Of(part, (Func<Component, T>)access.Get, (Action<Component, T>)access.Set);
    }

    /// <summary>
    /// Base classes count too, so a component also answers to the name of its parent class. The
    /// walk stops before Component itself, which therefore never matches.
    /// </summary>
    static bool IsCalled(Type type, string name)
    {
        for (; type != typeof(Component); type = type.BaseType)
            if (type.Name == name)
                return true;
        return false;
    }

    /// <summary>Reads a member without packing its value into an object: clips do it in every tick.</summary>
    static Func<Component, T> Getter<T>(MemberInfo info)
    {
        // The last argument skips visibility checks, so private members work too. Nothing casts
        // the component: it must be of the declaring type, as it is when the member was looked up
        // on its own type.
        var method = new DynamicMethod($"get {info.Name}", typeof(T), [typeof(Component)], info.DeclaringType, true);
        var il = method.GetILGenerator();
        il.Emit(OpCodes.Ldarg_0);
        if (info is FieldInfo field)
            il.Emit(OpCodes.Ldfld, field);
        else
            il.Emit(OpCodes.Callvirt, ((PropertyInfo)info).GetMethod);
        il.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<Component, T>>();
    }

    static Action<Component, T> Setter<T>(MemberInfo info)
    {
        // It is built together with the getter, so a property needs both accessors before it can
        // have a slot.
        var method = new DynamicMethod($"set {info.Name}", null, [typeof(Component), typeof(T)], info.DeclaringType, true);
        var il = method.GetILGenerator();
        il.Emit(OpCodes.Ldarg_0);
        il.Emit(OpCodes.Ldarg_1);
        if (info is FieldInfo field)
            il.Emit(OpCodes.Stfld, field);
        else
            il.Emit(OpCodes.Callvirt, ((PropertyInfo)info).SetMethod);
        il.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<Component, T>>();
    }
}
