using System.Reflection;

namespace Engine;

/// <summary>Component classes by their simple name, wherever they are written.</summary>
static class ComponentTypes
{
    /// <summary>Where views look for classes, first match first.</summary>
    static readonly string[] namespaces = ["", "QTK.", "Engine."];
    static readonly Dictionary<string, Type> known = [];
    static readonly HashSet<string> asked = [];

    /// <summary>Null when there is no such component.</summary>
    internal static Type Find(string name)
    {
        if (known.TryGetValue(name, out var type))
            return type;
        // The runtime's own index finds a full name at once: nothing has to be listed when the game starts.
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (!IsForeign(assembly.GetName()) && (type = Find(assembly, name)) is not null)
                return known[name] = type;
        return LoadMore() ? Find(name) : null;
    }

    /// <summary>The game's own code may not have been needed so far.</summary>
    static bool LoadMore()
    {
        var loaded = AppDomain.CurrentDomain.GetAssemblies();
        bool isNew = false;
        foreach (var wanted in loaded.Where(a => !IsForeign(a.GetName())).SelectMany(a => a.GetReferencedAssemblies()).ToArray())
            if (!IsForeign(wanted) && asked.Add(wanted.Name) && !loaded.Any(a => a.GetName().Name == wanted.Name))
            {
                Assembly.Load(wanted);
                isNew = true;
            }
        return isNew;
    }

    static Type Find(Assembly assembly, string name)
    {
        foreach (var space in namespaces)
            if (assembly.GetType(space + name) is { IsAbstract: false } type && typeof(Component).IsAssignableFrom(type))
                return type;
        return null;
    }

    static bool IsForeign(AssemblyName assembly)
        => assembly.Name.StartsWith("System", StringComparison.Ordinal) || assembly.Name.StartsWith("Microsoft", StringComparison.Ordinal);
}
