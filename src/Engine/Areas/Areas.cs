/*
 * Keeps the enabled areas in one list and answers queries by going through it and testing
 * outlines. An Area adds and removes itself as it is switched on and off; Under asks Solids as
 * well, to find what the camera sees at a pixel. When Frame.Motion is raised, TellOfContacts
 * compares what touches a trigger with its Touching list, and Report tells the trigger's
 * components the difference. The lists are static and unlocked, so calls must not overlap on
 * several threads.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Asks which areas of the world lie somewhere. Only areas on active objects count, layers are given as a mask, answers come in the order
/// in which the areas were made, as many as fit the caller's buffer.
/// </summary>
public static class Areas
{
    readonly record struct Seen(GameObject Object, float Distance, int Number);

    static readonly List<Area> active = new(256);
    static readonly List<Area> triggers = [];
    static readonly List<Seen> seen = [];

    static Areas()
    {
        Frame.Motion += TellOfContacts;
        Frame.Resetting += Reset;
    }

    public static int At(Vector2 point, int layers, Span<Area> into)
    {
        int count = 0;
        for (int i = 0; i < active.Count && count < into.Length; i++)
            if (IsOn(active[i], layers) && active[i].Contains(point))
                into[count++] = active[i];
        return count;
    }

    public static int InCircle(Vector2 middle, float radius, int layers, Span<Area> into)
    {
        int count = 0;
        // A cheap first test. The box's corners reach past the circle, so the distance decides:
        // for middle (5, 5) and radius 2 it spans 3 to 7 both ways.
        var box = new Rect(middle - new Vector2(radius), new(radius * 2));
        for (int i = 0; i < active.Count && count < into.Length; i++)
            if (IsOn(active[i], layers) && active[i].Bounds.Overlaps(box) && active[i].Distance(middle) <= radius)
                into[count++] = active[i];
        return count;
    }

    /// <summary>What a straight line meets within a length; an area in which it begins counts too.</summary>
    public static int AlongLine(Vector2 from, Vector2 direction, float length, int layers, Span<Area> into)
    {
        int count = 0;
        // At length one, Meet answers in world units and can be compared with the length: (3, 4)
        // becomes (0.6, 0.8).
        direction = Vector2.Normalize(direction);
        for (int i = 0; i < active.Count && count < into.Length; i++)
            if (IsOn(active[i], layers) && active[i].Meet(from, direction) <= length)
                into[count++] = active[i];
        return count;
    }

    /// <summary>Objects with an area or a solid under a stage pixel, the nearest to the camera first, of equally near ones the newest.</summary>
    internal static void Under(Camera camera, Vector2 pixel, List<GameObject> into)
    {
        if (active.Count == 0 && Solids.Active.Count == 0)
            return;
        var (from, direction) = camera.ScreenRay(pixel);
        foreach (var area in active)
        {
            // Steps along the ray to the area's depth: from Z -10 with direction Z 1, an area at Z
            // 5 gives 15. A ray that runs level with the plane gets -1 and, like an area behind
            // the camera, fails the test below.
            float far = direction.Z == 0 ? -1 : (area.Transform.Position.Z - from.Z) / direction.Z;
            var at = from + direction * far;
            if (far >= 0 && IsOn(area, camera.CullingMask) && area.Contains(new(at.X, at.Y)))
                seen.Add(new(area.GameObject, far, area.Number));
        }
        foreach (var solid in Solids.Active)
            if ((camera.CullingMask & 1 << solid.GameObject.Layer) != 0 && solid.Meet(from, direction) is var far and < float.PositiveInfinity)
                seen.Add(new(solid.GameObject, far, solid.Number));
        seen.Sort(static (a, b) => a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : b.Number.CompareTo(a.Number));
        foreach (var thing in seen)
            into.Add(thing.Object);
        seen.Clear();
    }

    internal static void Add(Area area)
    {
        // Keeps the list sorted by Number, which the queries' order rests on. An area switched on
        // again finds its old rank: 3 goes into 1, 4, 5 at index 1.
        int at = active.Count;
        while (at > 0 && active[at - 1].Number > area.Number)
            at--;
        active.Insert(at, area);
    }

    internal static void Remove(Area area)
    {
        active.Remove(area);
        // No exit is reported for what lay in it; once switched on again, it reports those areas
        // as entering anew.
        area.Touching.Clear();
    }

    static bool IsOn(Area area, int layers) => (layers & 1 << area.GameObject.Layer) != 0 && area.Exists();

    /// <summary>A listener may switch, move or destroy any of them: the round goes over a list of its own.</summary>
    static void TellOfContacts()
    {
        foreach (var area in active)
            if (area.IsTrigger)
                triggers.Add(area);
        if (triggers.Count == 0)
            return;
        var others = Borrowed<Area>.Take();
        others.AddRange(active);
        foreach (var trigger in triggers)
        {
            // Areas switched off get their exit here, since the loop below skips them. It runs
            // backwards because entries are removed, and checks the index again because a listener
            // that switches the trigger off empties Touching.
            for (int i = trigger.Touching.Count - 1; i >= 0; i--)
                if (i < trigger.Touching.Count && trigger.Touching[i] is var gone && !gone.IsOn)
                {
                    trigger.Touching.RemoveAt(i);
                    Report(trigger, gone, false);
                }
            foreach (var other in others)
            {
                if (other.GameObject == trigger.GameObject || !other.IsOn || !trigger.IsOn)
                    continue;
                bool touches = trigger.Touches(other);
                // Equal means no news: touching and already known, or neither.
                if (touches == trigger.Touching.Contains(other))
                    continue;
                if (touches)
                    trigger.Touching.Add(other);
                else
                    trigger.Touching.Remove(other);
                Report(trigger, other, touches);
            }
        }
        triggers.Clear();
        Borrowed<Area>.Return(others);
    }

    static void Report(Area trigger, Area other, bool entered)
    {
        // A copy, so that a listener may add or remove components during the round.
        var parts = Borrowed<Component>.Take();
        parts.AddRange(trigger.GameObject.Components);
        foreach (var part in parts)
        {
            if (!part.IsActiveAndEnabled)
                continue;
            try
            {
                if (entered)
                    (part as IAreaEnter)?.OnAreaEnter(other);
                else
                    (part as IAreaExit)?.OnAreaExit(other);
            }
            catch (Exception fault)
            {
                // The fault ends here, so the other listeners still hear and the round gets to
                // clear triggers and return its list.
                Logger.Exception(fault, part);
            }
        }
        Borrowed<Component>.Return(parts);
    }

    static void Reset()
    {
        active.Clear();
        triggers.Clear();
    }
}
