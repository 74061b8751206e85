namespace Engine;

/// <summary>A set of root objects that come and go together.</summary>
public sealed class Scene(string name)
{
    internal readonly List<GameObject> Roots = [];

    public string Name => name;
    public IReadOnlyList<GameObject> RootObjects => Roots;

    /// <summary>Takes an object in as a root and wakes it up.</summary>
    public void Add(GameObject root)
    {
        root.Transform.SetParent(null);
        Hold(root);
        Activation.Refresh(root);
    }

    internal void Hold(GameObject root)
    {
        root.Scene?.Forget(root);
        root.Scene = this;
        Roots.Add(root);
    }

    internal void Forget(GameObject root)
    {
        Roots.Remove(root);
        root.Scene = null;
    }

    internal void Move(GameObject root, int index)
    {
        Roots.Remove(root);
        Roots.Insert(Math.Clamp(index, 0, Roots.Count), root);
    }
}

/// <summary>The loaded scenes. A scene is a template whose top object only holds the roots together.</summary>
public static class Scenes
{
    static readonly List<Scene> loaded = [];

    /// <summary>Objects that outlive every scene.</summary>
    public static Scene Lasting { get; private set; }
    /// <summary>Where new objects without a parent go.</summary>
    public static Scene Active { get; private set; }
    public static IReadOnlyList<Scene> Loaded => loaded;

    static Scenes() => Reset();

    /// <summary>Opens a scene in place of all others, or beside them. The scene clock starts anew with a replacing load.</summary>
    public static Scene Load(string name, GameObject template = null, bool additive = false)
    {
        var scene = new Scene(name);
        if (!additive)
        {
            foreach (var old in loaded.ToArray())
                if (old != Lasting)
                    Unload(old);
            Clock.SceneLoaded();
            Active = scene;
        }
        loaded.Add(scene);
        if (template is null)
            return scene;
        var before = Active;
        Active = scene;
        var holder = EngineObject.Instantiate(template);
        holder.Name = template.Name;
        Active = before;
        return scene;
    }

    public static void Unload(string name)
    {
        if (loaded.Find(s => s.Name == name) is { } scene)
            Unload(scene);
    }

    internal static void Unload(Scene scene)
    {
        foreach (var root in scene.Roots.ToArray())
            EngineObject.DestroyNow(root);
        loaded.Remove(scene);
    }

    /// <summary>The first active object, depth first, that fits.</summary>
    internal static GameObject Find(Predicate<GameObject> fits)
    {
        foreach (var scene in loaded)
            foreach (var root in scene.Roots)
                if (Find(root, fits) is { } found)
                    return found;
        return null;
    }

    static GameObject Find(GameObject from, Predicate<GameObject> fits)
    {
        if (!from.ActiveSelf || !from.Exists())
            return null;
        if (fits(from))
            return from;
        foreach (var child in from.Transform.Children)
            if (Find(child.GameObject, fits) is { } found)
                return found;
        return null;
    }

    internal static void Reset()
    {
        loaded.Clear();
        Lasting = new Scene("Lasting");
        Active = new Scene("");
        loaded.AddRange([Lasting, Active]);
    }
}
