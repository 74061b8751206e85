/*
 * Finds the components of an object that implement a given handler interface and calls them one by
 * one. The named methods only pick the interface and the call; Send does the work for all of them.
 * Pointers first uses Nearest to choose a receiver up the hierarchy, then sends to that object
 * alone. Nothing is kept between calls.
 */
namespace Engine;

/// <summary>
/// Delivers one notification to an object's own components, not to its parents, and says whether any of them takes it.
/// The pointer system uses it; whoever passes on what it caught may, too.
/// </summary>
public static class PointerDispatch
{
    /// <summary>
    /// The lambdas are static and capture nothing, so sending creates no closure; the event is
    /// handed through Send instead.
    /// </summary>
    public static bool Down(GameObject to, PointerEvent e) => Send<IPointerDown>(to, e, static (on, e) => on.OnPointerDown(e));
    public static bool Up(GameObject to, PointerEvent e) => Send<IPointerUp>(to, e, static (on, e) => on.OnPointerUp(e));
    public static bool Click(GameObject to, PointerEvent e) => Send<IPointerClick>(to, e, static (on, e) => on.OnPointerClick(e));
    public static bool Enter(GameObject to, PointerEvent e) => Send<IPointerEnter>(to, e, static (on, e) => on.OnPointerEnter(e));
    public static bool Exit(GameObject to, PointerEvent e) => Send<IPointerExit>(to, e, static (on, e) => on.OnPointerExit(e));
    public static bool PrepareDrag(GameObject to, PointerEvent e) => Send<IPrepareDrag>(to, e, static (on, e) => on.OnPrepareDrag(e));
    public static bool BeginDrag(GameObject to, PointerEvent e) => Send<IBeginDrag>(to, e, static (on, e) => on.OnBeginDrag(e));
    public static bool Drag(GameObject to, PointerEvent e) => Send<IDrag>(to, e, static (on, e) => on.OnDrag(e));
    public static bool EndDrag(GameObject to, PointerEvent e) => Send<IEndDrag>(to, e, static (on, e) => on.OnEndDrag(e));
    public static bool Drop(GameObject to, PointerEvent e) => Send<IDrop>(to, e, static (on, e) => on.OnDrop(e));
    public static bool Wheel(GameObject to, PointerEvent e) => Send<IWheel>(to, e, static (on, e) => on.OnWheel(e));
    /// <summary>
    /// The handlers from here on take no event, so null is passed and the lambda ignores it.
    /// </summary>
    public static bool Submit(GameObject to) => Send<ISubmit>(to, null, static (on, _) => on.OnSubmit());
    public static bool Select(GameObject to) => Send<ISelect>(to, null, static (on, _) => on.OnSelect());
    public static bool Deselect(GameObject to) => Send<IDeselect>(to, null, static (on, _) => on.OnDeselect());
    public static bool UpdateSelected(GameObject to) => Send<IUpdateSelected>(to, null, static (on, _) => on.OnUpdateSelected());

    /// <summary>The nearest object, from this one upwards, with an enabled component that takes a T.</summary>
    public static GameObject Nearest<T>(GameObject from) where T : class
    {
        // Lets callers pass whatever lies under the finger, or the parent of a root, without
        // checking for null first.
        if (!from.Exists())
            return null;
        for (var t = from.Transform; t is not null; t = t.Parent)
            if (Takes<T>(t.GameObject))
                return t.GameObject;
        return null;
    }

    /// <summary>
    /// Expects an object that exists; Send and Nearest see to that before they ask.
    /// </summary>
    public static bool Takes<T>(GameObject o) where T : class
    {
        var parts = o.Components;
        for (int i = 0; i < parts.Count; i++)
            if (parts[i] is T && parts[i].IsActiveAndEnabled && parts[i].Exists())
                return true;
        return false;
    }

    static bool Send<T>(GameObject to, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        // A missing receiver counts as nobody taking it. Asking Takes first avoids borrowing a
        // list when there is nobody to call.
        if (!to.Exists() || !Takes<T>(to))
            return false;
        // The receivers are collected before the first call, because a handler may add or remove
        // components while the loop runs.
        var takers = Borrowed<T>.Take();
        foreach (var part in to.Components)
            if (part is T taker && part.IsActiveAndEnabled)
                takers.Add(taker);
        foreach (var taker in takers)
        {
            // An earlier handler in this loop may have destroyed this one.
            if (!taker.Exists())
                continue;
            try
            {
                call(taker, e);
            }
            catch (Exception fault)
            {
                // A handler that throws is logged, and the remaining ones still get their call.
                Logger.Exception(fault, taker as Component);
            }
        }
        Borrowed<T>.Return(takers);
        // True means that there was a taker, even if its handler threw.
        return true;
    }
}
