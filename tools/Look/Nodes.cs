namespace Look;

/// <summary>Finds what a script names: a node by name or by the end of its path, else by the text that it shows. "Row:2" is the second one.</summary>
public static class Nodes
{
    const string Copied = "(Clone)";

    /// <summary>All active nodes that fit, in the order of the tree.</summary>
    public static List<GameObject> All(string name, Transform below = null)
    {
        var found = new List<GameObject>();
        Visit(below, node =>
        {
            if (HasPath(node, name))
                found.Add(node);
        });
        if (found.Count == 0)
            Visit(below, node =>
            {
                if (node.GetComponent<Text>() is { } text && text.Value == name)
                    found.Add(node);
            });
        return found;
    }

    /// <summary>The one that a name means, null when there is none. Of several the one in reach comes first.</summary>
    public static GameObject Find(string name)
    {
        int colon = name.LastIndexOf(':');
        if (colon > 0 && int.TryParse(name.AsSpan(colon + 1), out int number))
        {
            var rest = All(name[..colon]);
            return number >= 1 && number <= rest.Count ? rest[number - 1] : null;
        }
        var all = All(name);
        return all.Find(node => Above(node) is null) ?? all.FirstOrDefault();
    }

    /// <summary>The middle of a node in stage pixels.</summary>
    public static Vector2 Middle(GameObject node)
    {
        var at = node.RectTransform is { } rect
            ? Vector3.Transform(new Vector3(rect.Rect.Min + rect.Size / 2, 0), rect.LocalToWorld)
            : node.Transform.Position;
        var seen = Eye(node)?.WorldToScreen(at) ?? throw new LookFault($"no camera shows {PathOf(node)}");
        return new(seen.X, seen.Y);
    }

    /// <summary>What takes the touches that are meant for a node; null when they reach it.</summary>
    public static GameObject Above(GameObject node)
    {
        var hits = new List<Hit>();
        Pointers.Raycast(Middle(node), hits);
        var first = hits.Count > 0 ? hits[0].Object : null;
        return first is null || IsBelow(first, node) || IsBelow(node, first) ? null : first;
    }

    public static string PathOf(GameObject node)
        => node.Transform.Parent is { } above ? PathOf(above.GameObject) + "/" + NameOf(node) : NameOf(node);

    public static string NameOf(GameObject node) => node.Name.EndsWith(Copied) ? node.Name[..^Copied.Length] : node.Name;

    public static void Visit(Transform top, Action<GameObject> see)
    {
        if (top is not null)
            Walk(top.GameObject, see);
        else
            foreach (var scene in Scenes.Loaded)
                foreach (var root in scene.RootObjects)
                    Walk(root, see);
    }

    static void Walk(GameObject node, Action<GameObject> see)
    {
        if (!node.ActiveSelf || !node.Exists())
            return;
        see(node);
        foreach (Transform child in node.Transform)
            Walk(child.GameObject, see);
    }

    static bool HasPath(GameObject node, string path)
    {
        var at = node.Transform;
        foreach (var name in path.Split('/').Reverse())
        {
            if (at is null || !(NameOf(at.GameObject) == name || at.GameObject.Name == name))
                return false;
            at = at.Parent;
        }
        return true;
    }

    static bool IsBelow(GameObject node, GameObject above)
    {
        for (var at = node.Transform; at is not null; at = at.Parent)
            if (at.GameObject == above)
                return true;
        return false;
    }

    static Camera Eye(GameObject node)
    {
        if (node.GetComponentInParent<Canvas>()?.RootCanvas.Camera is { } own)
            return own;
        return Camera.All.LastOrDefault(c => c.Target is null && (c.CullingMask & 1 << node.Layer) != 0);
    }
}
