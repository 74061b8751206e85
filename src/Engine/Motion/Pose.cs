namespace Engine;

/// <summary>Everything that the clips of one object move, each property once, so that clips can mix.</summary>
sealed class Pose(GameObject root)
{
    readonly Dictionary<(string Path, string Property), Slot> slots = [];
    readonly List<Slot> all = [];

    static long movedIn = -1;

    static Pose()
    {
        Frame.Motion += static () => movedIn = Clock.Tick;
        Frame.Resetting += static () => movedIn = -1;
    }

    /// <summary>Whether this tick's movements are over: what begins now must show its first pose by itself.</summary>
    internal static bool IsLate => movedIn == Clock.Tick;

    /// <summary>The property that a track moves; null when the node or the property is not there.</summary>
    internal Slot Find(ClipTrack track)
    {
        var key = (track.Path, track.Property);
        if (slots.TryGetValue(key, out var slot))
        {
            if (slot.Owner.Exists())
                return slot;
            slots.Remove(key);
            all.Remove(slot);
        }
        if (Find(root.Transform, track.Path) is not { } node || Slots.Make(node.GameObject, track.Property) is not { } made)
            return null;
        slots[key] = made;
        all.Add(made);
        return made;
    }

    internal void Apply()
    {
        for (int i = 0; i < all.Count; i++)
            if (all[i].Owner.Exists())
                all[i].Apply();
    }

    /// <summary>All back to where they were before any clip moved them.</summary>
    internal void Rest()
    {
        foreach (var slot in all)
            slot.TakeRest(1);
        Apply();
    }

    /// <summary>A node by path; a plain name may lie anywhere below.</summary>
    internal static Transform Find(Transform from, string path)
        => path.Length == 0 ? from : from.Find(path) ?? (path.Contains('/') ? null : from.FindBelow(path));
}
