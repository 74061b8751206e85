/*
 * Collects things to be destroyed and takes them apart in EndTick, or at once through TakeApart.
 * Doom only marks and queues; Later holds a thing until its time has come and then passes it to
 * Doom. Taking apart runs the disable hooks first, then the destroy hooks, and sets IsDestroyed
 * last.
 */
namespace Engine;

/// <summary>Takes objects apart: at once, at the end of the tick, or after some seconds.</summary>
static class DestroyQueue
{
    static readonly List<EngineObject> doomed = new(64);
    static readonly List<(EngineObject Thing, double At)> later = [];

    internal static void Doom(EngineObject thing)
    {
        // A transform cannot go alone, so its whole object goes.
        if (thing is Transform t)
            thing = t.GameObject;
        thing.IsDoomed = true;
        // The parts are marked as well, so that Exists is false for them at once. Objects further
        // below stay unmarked until they are buried.
        if (thing is GameObject o)
            foreach (var part in o.Components)
                part.IsDoomed = true;
        doomed.Add(thing);
    }

    internal static void Later(EngineObject thing, float seconds) => later.Add((thing, Clock.Time + seconds));

    internal static void EndTick()
    {
        // Runs backwards because RemoveAt shifts only entries that were already looked at.
        for (int i = later.Count - 1; i >= 0; i--)
        {
            if (later[i].At > Clock.Time)
                continue;
            var thing = later[i].Thing;
            later.RemoveAt(i);
            if (thing.Exists())
                Doom(thing);
        }
        // Hooks called here may doom more things; the count is read anew, so those go in the same
        // tick.
        for (int i = 0; i < doomed.Count; i++)
            if (!doomed[i].IsDestroyed)
                TakeApart(doomed[i]);
        doomed.Clear();
    }

    internal static void TakeApart(EngineObject thing)
    {
        switch (thing)
        {
            case Transform t:
                TakeApart(t.GameObject);
                break;
            case Component c:
                Remove(c);
                break;
            case GameObject o:
                Remove(o);
                break;
        }
    }

    static void Remove(Component c)
    {
        c.IsDoomed = true;
        Routines.StopAll(c);
        // Leads to OnDisable if the component was on, while it is still attached to its object.
        c.Enabled = false;
        if (c.IsCreated)
            c.Run(Hook.Destroy);
        c.GameObject.Detach(c);
        c.IsDestroyed = true;
    }

    static void Remove(GameObject root)
    {
        // A hook may ask for the same object to be destroyed again while it is being taken apart;
        // that call ends here.
        if (root.IsComingApart)
            return;
        root.IsComingApart = true;
        root.IsDoomed = true;
        root.SetActive(false);
        var all = Borrowed<Component>.Take();
        root.CollectComponents(all);
        // Checked anew for each component, since an earlier hook may have destroyed it or moved it
        // out of this tree.
        foreach (var c in all)
            if (c.IsCreated && !c.IsDestroyed && c.Transform.IsWithin(root.Transform))
                c.Run(Hook.Destroy);
        Borrowed<Component>.Return(all);
        // A pool may have taken a part out while it heard of the end: only what is still below goes.
        root.Transform.SetParent(null, false);
        root.Scene?.Forget(root);
        Bury(root);
    }

    static void Bury(GameObject o)
    {
        o.IsDestroyed = true;
        foreach (var c in o.Components)
            c.IsDestroyed = true;
        foreach (var child in o.Transform.Children)
            Bury(child.GameObject);
    }

    internal static void Reset()
    {
        doomed.Clear();
        later.Clear();
    }
}
