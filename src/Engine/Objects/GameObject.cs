namespace Engine;

/// <summary>A named thing in the tree. What it is and does comes from its components.</summary>
public sealed class GameObject : EngineObject
{
    internal readonly List<Component> Components = new(4);
    internal Scene Scene;
    internal bool IsComingApart;
    // What drawing asks of every object in every frame.
    internal Renderable[] Renderables = [];
    internal CanvasGroup Group;
    internal Canvas Canvas;
    internal SortingGroup Sorting;
    internal Mask Mask;
    /// <summary>Whether it is sorted by itself, together with all below it, and not drawn in the order of the tree.</summary>
    internal bool IsSheet => Canvas is { OverrideSorting: true, Enabled: true } || Sorting is { Enabled: true };

    /// <summary>A new object in the active scene, without a parent.</summary>
    public GameObject(string name, bool rect = false) : this(name, rect ? new RectTransform() : new Transform())
        => Scenes.Active.Add(this);

    GameObject(string name, Transform transform)
    {
        Name = name;
        Transform = transform;
        transform.GameObject = this;
        Components.Add(transform);
    }

    /// <summary>An object outside every scene: none of its hooks run. Templates are made of such objects.</summary>
    public static GameObject Prototype(string name, bool rect) => new(name, rect ? new RectTransform() : new Transform());

    public override string Name { get; set; }
    public string Tag = "";
    /// <summary>Which cameras see it (their culling masks) and which queries find it. Names stand in <see cref="Layers"/>.</summary>
    public int Layer;
    public Transform Transform { get; private set; }
    public RectTransform RectTransform => Transform as RectTransform;
    /// <summary>The object's own switch.</summary>
    public bool ActiveSelf { get; internal set; } = true;
    /// <summary>On together with everything above it, in a loaded scene.</summary>
    public bool ActiveInTree { get; internal set; }

    public void SetActive(bool active)
    {
        if (ActiveSelf == active)
            return;
        ActiveSelf = active;
        Activation.Refresh(this);
    }

    public T AddComponent<T>() where T : Component, new() => (T)Attach(new T());

    public Component AddComponent(Type type) => Attach((Component)Activator.CreateInstance(type, true));

    /// <summary>The first component that is a T; interfaces count. Null when there is none.</summary>
    public T GetComponent<T>() where T : class
    {
        for (int i = 0; i < Components.Count; i++)
            if (Components[i] is T found && (IsDoomed || !Components[i].IsDoomed))
                return found;
        return null;
    }

    public Component GetComponent(Type type)
    {
        foreach (var c in Components)
            if (type.IsInstanceOfType(c) && (IsDoomed || !c.IsDoomed))
                return c;
        return null;
    }

    public bool TryGetComponent<T>(out T found) where T : class => (found = GetComponent<T>()) is not null;

    public T GetOrAdd<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    public void GetComponents<T>(List<T> into) where T : class
    {
        foreach (var c in Components)
            if (c is T found && !c.IsDoomed)
                into.Add(found);
    }

    /// <summary>Looks here first, then below, depth first.</summary>
    public T GetComponentInChildren<T>(bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !ActiveSelf)
            return null;
        if (GetComponent<T>() is { } own)
            return own;
        foreach (var child in Transform.Children)
            if (child.GameObject.GetComponentInChildren<T>(inactiveToo) is { } found)
                return found;
        return null;
    }

    public List<T> GetComponentsInChildren<T>(bool inactiveToo = false) where T : class
    {
        var all = new List<T>();
        GetComponentsInChildren(all, inactiveToo);
        return all;
    }

    public void GetComponentsInChildren<T>(List<T> into, bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !ActiveSelf)
            return;
        GetComponents(into);
        foreach (var child in Transform.Children)
            child.GameObject.GetComponentsInChildren(into, inactiveToo);
    }

    /// <summary>Looks here first, then upwards.</summary>
    public T GetComponentInParent<T>() where T : class
    {
        for (var t = Transform; t is not null; t = t.Parent)
            if (t.GameObject.GetComponent<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Calls a method by name on every component that has it. Nobody has to.</summary>
    public void SendMessage(string method, object argument = null)
    {
        for (int i = 0; i < Components.Count; i++)
            Members.Of(Components[i].GetType()).Method(method)?.Call(Components[i], argument);
    }

    /// <summary><see cref="SendMessage"/> here and on all active objects below.</summary>
    public void BroadcastMessage(string method, object argument = null)
    {
        if (!ActiveInTree)
            return;
        SendMessage(method, argument);
        for (int i = 0; i < Transform.Children.Count; i++)
            Transform.Children[i].GameObject.BroadcastMessage(method, argument);
    }

    /// <summary>An active object by name. "Root/a/b" finds an active object and, below it, children that may be inactive.</summary>
    public static GameObject Find(string path)
    {
        int cut = path.IndexOf('/');
        var root = Scenes.Find(o => o.Name == (cut < 0 ? path : path[..cut]));
        return cut < 0 || root is null ? root : root.Transform.Find(path[(cut + 1)..])?.GameObject;
    }

    public static GameObject FindWithTag(string tag) => Scenes.Find(o => o.Tag == tag);

    /// <summary>The first component of a type on an active object of the loaded scenes.</summary>
    public static T FindComponent<T>() where T : class => Scenes.Find(o => o.GetComponent<T>() is not null)?.GetComponent<T>();

    /// <summary>All components here and below, those that are about to go as well.</summary>
    internal void CollectComponents(List<Component> into)
    {
        into.AddRange(Components);
        foreach (var child in Transform.Children)
            child.GameObject.CollectComponents(into);
    }

    /// <summary>Puts a component on the object without waking it up.</summary>
    internal void Hold(Component part)
    {
        if (part is INeedsRect && RectTransform is null)
            BecomeRect();
        part.GameObject = this;
        Components.Add(part);
        Index(part, true);
    }

    internal void Detach(Component part)
    {
        Components.Remove(part);
        Index(part, false);
    }

    Component Attach(Component part)
    {
        Hold(part);
        if (ActiveInTree)
        {
            part.CreateOnce();
            part.RefreshOn();
        }
        return part;
    }

    void BecomeRect()
    {
        var old = Transform;
        Transform = new RectTransform { GameObject = this };
        Components[0] = Transform;
        Transform.TakeOver(old);
        old.IsDestroyed = true;
    }

    void Index(Component part, bool add)
    {
        switch (part)
        {
            case Renderable r: Renderables = add ? [.. Renderables, r] : [.. Renderables.Where(x => x != r)]; break;
            case CanvasGroup g: Group = add ? g : null; break;
            case Canvas c: Canvas = add ? c : null; break;
            case SortingGroup s: Sorting = add ? s : null; break;
            case Mask m: Mask = add ? m : null; break;
        }
    }
}

/// <summary>A component that only makes sense on a rectangle: an object without one gets it.</summary>
public interface INeedsRect;
