/*
 * Searches the cameras that draw to no target, last in depth order first, and goes through all
 * their interfaces before any of their worlds. For the interface, canvases and sorting groups
 * become sheets, sorted topmost first, and each sheet's tree is walked against the drawing order.
 * The static fields carry the point, camera and results between the methods, so one search must
 * end before another begins. Steps return true to end the search, which happens only when the
 * first hit is enough.
 */
using System.Numerics;

namespace Engine;

/// <summary>What lies under a stage pixel, from top to bottom as the player sees it: what is drawn last is hit first.</summary>
static class HitTest
{
    /// <summary>
    /// A tree that is sorted on its own; Index is its place in the order of adding and settles
    /// ties.
    /// </summary>
    readonly record struct Sheet(Transform Top, int Layer, int Order, float Distance, int Index);

    static readonly List<Sheet> sheets = new(16);
    static Camera camera;
    static Matrix4x4 toPixels;
    static Vector2 pixel;
    static List<Hit> found;
    static bool onlyFirst;

    /// <summary>The uppermost thing only.</summary>
    internal static Hit First(Vector2 at)
    {
        var hits = Borrowed<Hit>.Take();
        Run(at, hits, true);
        var first = hits.Count > 0 ? hits[0] : default;
        Borrowed<Hit>.Return(hits);
        return first;
    }

    internal static void All(Vector2 at, List<Hit> into) => Run(at, into, false);

    static void Run(Vector2 at, List<Hit> into, bool first)
    {
        // Points on the far edges still pass here and are then pulled half a pixel inward: Y =
        // 1080 on a stage 1080 high becomes 1079.5.
        if (at.X < 0 || at.Y < 0 || at.X > Screen.Width || at.Y > Screen.Height)
            return;
        // The middle of the pixel: its upper edge would already be outside of what covers the stage.
        at = Vector2.Clamp(at, new(0.5f), Screen.Size - new Vector2(0.5f));
        (pixel, found, onlyFirst) = (new(at.X, Screen.Height - at.Y), into, first);
        Camera.SortByDepth();
        bool done = false;
        for (int i = Camera.All.Count - 1; i >= 0 && !done; i--)
            done = Camera.All[i].Target is null && Interface(Camera.All[i]);
        for (int i = Camera.All.Count - 1; i >= 0 && !done; i--)
            done = Camera.All[i].Target is null && World(Camera.All[i], at);
        (camera, found) = (null, null);
    }

    static bool Interface(Camera through)
    {
        camera = through;
        toPixels = through.WorldToPixels(Screen.Width, Screen.Height);
        foreach (var canvas in Canvas.All)
            if (canvas.IsSheet && canvas.IsShownBy(through))
                Add(canvas.Transform, canvas.SortingLayer, canvas.SortingOrder, canvas.FitsStage ? 0
                    : Vector3.Dot(canvas.Transform.Position, through.SortAxis));
        // Groups inside a canvas are sheets too. One on the canvas's own object is left out, since
        // that tree is already added.
        foreach (var group in SortingGroup.All)
            if (group.GetComponentInParent<Canvas>() is { } canvas && canvas.Transform != group.Transform && canvas.IsShownBy(through))
                Add(group.Transform, group.SortingLayer, group.SortingOrder, 0);
        // Higher layer, higher order, smaller distance, then later added. Index makes each
        // comparison decisive, which matters because List.Sort doesn't keep the order of equals.
        sheets.Sort(static (a, b) =>
            a.Layer != b.Layer ? b.Layer.CompareTo(a.Layer)
            : a.Order != b.Order ? b.Order.CompareTo(a.Order)
            : a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance)
            : b.Index.CompareTo(a.Index));
        bool done = false;
        // The walk begins at the sheet's top, so what the groups above it say has to be gathered
        // first.
        for (int i = 0; i < sheets.Count && !done; i++)
            done = Walk(sheets[i].Top, true, LetsTouchesIn(sheets[i].Top.Parent));
        sheets.Clear();
        return done;
    }

    static void Add(Transform top, string layer, int order, float distance)
        => sheets.Add(new(top, Layers.SortingValue(layer), order, distance, sheets.Count));

    /// <returns>Whether the search is over.</returns>
    static bool Walk(Transform t, bool isTop, bool isOpen)
    {
        var o = t.GameObject;
        // A nested object with its own sorting is skipped with all below it: it is walked as its
        // own sheet, and would otherwise be hit out of order.
        if (!o.ActiveSelf || !isTop && (o.Canvas is { OverrideSorting: true, Enabled: true } || o.Sorting is { Enabled: true }))
            return false;
        // A closed group doesn't end the walk, because a group further down may ignore its parents
        // and open its part again.
        if (o.Group is { Enabled: true } group)
            isOpen = group.BlocksRaycasts && (isOpen || group.IgnoreParentGroups);
        // Children are drawn over their parent, and later ones over earlier ones, so they are
        // tried first and backwards. Outside the mask's window they are passed over, but the
        // object itself is still tested.
        if (o.Mask is not { Enabled: true } window || Locate(t, out var inWindow) && window.Contains(inWindow))
            for (int i = t.Children.Count - 1; i >= 0; i--)
                if (Walk(t.Children[i], false, isOpen))
                    return true;
        if (!isOpen || o.Renderables.Length == 0 || (camera.CullingMask & 1 << o.Layer) == 0 || !IsHit(o))
            return false;
        found.Add(new(o, camera, true));
        return onlyFirst;
    }

    /// <summary>
    /// The first graphic that contains the point decides; if a filter then refuses, the object's
    /// other graphics aren't tried.
    /// </summary>
    static bool IsHit(GameObject o)
    {
        foreach (var drawn in o.Renderables)
            if (drawn is Graphic { RaycastTarget: true, Enabled: true } graphic && Locate(o.Transform, out var local) && graphic.Contains(local))
                return Accept(o, local);
        return false;
    }

    static bool Accept(GameObject o, Vector2 local)
    {
        for (int i = 0; i < o.Components.Count; i++)
            if (o.Components[i] is ITouchFilter filter && o.Components[i].Enabled && !filter.Accepts(local))
                return false;
        return true;
    }

    static bool Locate(Transform t, out Vector2 local)
    {
        local = default;
        // Takes the pixel back into the object's own plane. Without an inverse, as with a scale of
        // zero, nothing can be hit.
        if (!Painter.Flatten(t.LocalToWorld * toPixels).TryInvert(out var back))
            return false;
        var p = back.MapPoint(pixel.X, pixel.Y);
        local = new(p.X, p.Y);
        return true;
    }

    /// <summary>What the groups above a canvas of its own say.</summary>
    static bool LetsTouchesIn(Transform t)
    {
        // Same rule as in Walk, read upwards: the nearest closed group refuses, unless an open one
        // that ignores its parents comes before it.
        for (; t is not null; t = t.Parent)
        {
            if (t.GameObject.Group is not { Enabled: true } group)
                continue;
            if (!group.BlocksRaycasts)
                return false;
            if (group.IgnoreParentGroups)
                break;
        }
        return true;
    }

    static bool World(Camera through, Vector2 at)
    {
        if (!through.ShowsWorld)
            return false;
        var objects = Borrowed<GameObject>.Take();
        Areas.Under(through, at, objects);
        // Objects without a pointer handler to be found from them are passed over, so they don't
        // hide those behind them.
        foreach (var o in objects)
            if (PointerDispatch.Nearest<IPointerHandler>(o) is not null)
            {
                found.Add(new(o, through, false));
                if (onlyFirst)
                    break;
            }
        bool done = onlyFirst && found.Count > 0;
        Borrowed<GameObject>.Return(objects);
        return done;
    }
}
