/*
 * Brings ActiveInTree into line with an object's own switch, its parent and its scene. Refresh
 * works out the new state, Mark writes it to the whole affected tree and collects the objects, and
 * only then do Wake or Rest call hooks, so a hook finds the flags of the tree already set.
 */
namespace Engine;

/// <summary>Carries a change of activity through a tree and calls the hooks that go with it.</summary>
static class Activation
{
    internal static void Refresh(GameObject root)
    {
        bool now = root.ActiveSelf && !root.IsDestroyed && (root.Transform.Parent is { } parent ? parent.GameObject.ActiveInTree : root.Scene is not null);
        if (now == root.ActiveInTree)
            return;
        var changed = Borrowed<GameObject>.Take();
        Mark(root, now, changed);
        if (now)
            Wake(changed);
        else
            Rest(changed);
        Borrowed<GameObject>.Return(changed);
    }

    static void Mark(GameObject o, bool active, List<GameObject> changed)
    {
        o.ActiveInTree = active;
        changed.Add(o);
        var children = o.Transform.Children;
        for (int i = 0; i < children.Count; i++)
        {
            var child = children[i].GameObject;
            // A child switched off by itself is inactive either way, so it and all below it are
            // left out.
            if (child.ActiveSelf && child.ActiveInTree != active)
                Mark(child, active, changed);
        }
    }

    static void Wake(List<GameObject> changed)
    {
        // The loops go by index and read the count anew, because a hook may add components while
        // they run.
        for (int i = 0; i < changed.Count; i++)
        {
            var parts = changed[i].Components;
            for (int k = 0; k < parts.Count; k++)
                parts[k].CreateOnce();
        }
        for (int i = 0; i < changed.Count; i++)
        {
            var parts = changed[i].Components;
            for (int k = 0; k < parts.Count; k++)
                parts[k].RefreshOn();
        }
    }

    static void Rest(List<GameObject> changed)
    {
        for (int i = 0; i < changed.Count; i++)
        {
            // Routines end before the first OnDisable of this object is called.
            Routines.StopAll(changed[i]);
            var parts = changed[i].Components;
            for (int k = 0; k < parts.Count; k++)
                parts[k].RefreshOn();
        }
    }
}
