using System.Reflection;

namespace Engine;

/// <summary>Component classes by their simple name, wherever they are written.</summary>
static class ComponentTypes
{
    /// <summary>Where views look for classes, first match first.</summary>
    static readonly string[] namespaces = ["", "QTK.", "Engine."];
    static readonly Dictionary<string, Type> known = [];

    /// <summary>Nothing when there is no such component.</summary>
    internal static Type Find(string name)
    {
        if (known.TryGetValue(name, out var type))
            return type;
        // The runtime's own index finds a full name at once: nothing has to be listed when the game starts.
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (!IsForeign(assembly) && (type = Find(assembly, name)) is not null)
                return known[name] = type;
        return null;
    }

    static Type Find(Assembly assembly, string name)
    {
        foreach (var space in namespaces)
            if (assembly.GetType(space + name) is { IsAbstract: false } type && typeof(Component).IsAssignableFrom(type))
                return type;
        return null;
    }

    static bool IsForeign(Assembly assembly)
        => assembly.IsDynamic || assembly.FullName is not { } name || name.StartsWith("System.", StringComparison.Ordinal) || name.StartsWith("Microsoft.", StringComparison.Ordinal);
}
