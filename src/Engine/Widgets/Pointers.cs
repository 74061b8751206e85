using System.Numerics;

namespace Engine;

/// <summary>
/// Turns fingers and mouse into notifications for what lies under them, the uppermost thing alone. A press, a click and a drag each go to
/// the nearest object upwards that takes them. The mouse is finger 0 and also hovers when no button is held.
/// </summary>
public static class Pointers
{
    static readonly List<PointerEvent> all = [];
    static GameObject selected;
    static bool isOn = true;

    /// <summary>How far a finger strays, in design units, before a press becomes a drag.</summary>
    public static float DragThreshold = 15;
    /// <summary>The same in stage pixels, for small windows: the hand doesn't shrink with them.</summary>
    const float LeastStray = 12;
    /// <summary>Seconds after a click in which a press at the same place is the second one of a double click.</summary>
    const double DoubleClick = 0.4;

    static Pointers() => Frame.Resetting += Reset;

    /// <summary>The switch for all touches of the interface. Off: presses that are under way end without a click.</summary>
    public static bool Enabled
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            isOn = value;
            if (value)
                return;
            for (int i = 0; i < all.Count; i++)
                Abandon(all[i]);
            Selected = null;
        }
    }

    /// <summary>The object that keys go to: the button pressed last, the field being typed in.</summary>
    public static GameObject Selected
    {
        get => selected.Exists() ? selected : null;
        set
        {
            if (value == selected)
                return;
            var before = selected;
            selected = value;
            PointerDispatch.Deselect(before);
            if (selected == value)
                PointerDispatch.Select(value);
        }
    }

    /// <summary>Whether a finger is over a part of the interface that stops it; it still is in the tick that lifts it.</summary>
    public static bool IsOverInterface(int finger = 0)
    {
        foreach (var p in all)
            if (p.Finger == finger)
                return isOn && p.IsOverInterface;
        return false;
    }

    /// <summary>Whether a finger's press only ends a double click whose first one has closed what lay there: for whoever hears touches himself.</summary>
    public static bool IsEcho(int finger = 0)
    {
        foreach (var p in all)
            if (p.Finger == finger)
                return isOn && p.IsEcho;
        return false;
    }

    /// <summary>All that lies under a stage pixel, the uppermost first.</summary>
    public static void Raycast(Vector2 at, List<Hit> into) => HitTest.All(at, into);

    internal static void Tick()
    {
        for (int i = all.Count - 1; i >= 0; i--)
            if (all[i].Finger != 0 && !IsTouching(all[i].Finger))
                all.RemoveAt(i);
        for (int i = 0; i < Input.TouchCount && isOn; i++)
            Follow(Input.Touches[i]);
        if (isOn && !IsTouching(0))
            Hover();
        if (isOn && Input.Wheel != Vector2.Zero)
            Turn();
        if (isOn && Selected is not null)
            Keys();
    }

    static void Follow(Touch touch)
    {
        var p = Of(touch.FingerId);
        (p.Position, p.Delta) = (touch.Position, touch.Delta);
        Look(p);
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                Enter(p, p.Over);
                Press(p);
                break;
            case TouchPhase.Ended:
                Drag(p);
                Release(p);
                if (p.Finger != 0)
                    Enter(p, null);
                break;
            case TouchPhase.Canceled:
                Abandon(p);
                break;
            default:
                Enter(p, p.Over);
                Drag(p);
                break;
        }
    }

    static void Hover()
    {
        // Nobody has touched the mouse yet.
        if (Input.PointerPosition == Vector2.Zero)
            return;
        var p = Of(0);
        p.Delta = Input.PointerPosition - p.Position;
        p.Position = Input.PointerPosition;
        Look(p);
        Enter(p, p.Over);
    }

    static void Look(PointerEvent p)
    {
        var hit = HitTest.First(p.Position);
        if (p.IsHeld && p.CanClick && hit.Object != p.Clickable && !HasStrayed(p) && p.Clickable.Exists() && !IsWithin(hit.Object, p.Clickable))
            hit = StillUnder(p, hit);
        (p.Over, p.IsOverInterface) = (hit.Object, hit.IsInterface);
        if (!p.IsHeld)
            p.Camera = hit.Camera;
    }

    /// <summary>A button that shrinks when it is pressed must not slip away from a finger at its edge.</summary>
    static Hit StillUnder(PointerEvent p, Hit otherwise)
    {
        if (!p.Camera.Exists())
            return otherwise;
        var middle = p.Camera.WorldToScreen(p.Clickable.Transform.ToWorld(new(p.Clickable.RectTransform?.Rect.Center ?? Vector2.Zero, 0)));
        var inwards = HitTest.First(Vector2.Lerp(p.Position, new(middle.X, middle.Y), 0.2f));
        return IsWithin(inwards.Object, p.Clickable) ? inwards : otherwise;
    }

    static void Press(PointerEvent p)
    {
        bool isSecond = Clock.UnscaledTime - p.ClickedAt < DoubleClick && !HasStrayed(p);
        // A quick finger has gone on in the same tick.
        (p.PressPosition, p.BeganOnInterface) = (p.Position - p.Delta, p.IsOverInterface);
        (p.IsHeld, p.CanClick, p.IsDragging, p.UseDragThreshold, p.Patience) = (true, true, false, true, 1);
        if (Selected is not null && PointerDispatch.Nearest<ISelect>(p.Over) != selected)
            Selected = null;
        p.Clickable = PointerDispatch.Nearest<IPointerClick>(p.Over);
        // The second press of a double click means what the first has met, not what has come to its place since. A third one counts again.
        p.IsEcho = isSecond && p.Clickable != p.Clicked;
        if (p.IsEcho)
            p.Clickable = null;
        p.ClickedAt = double.NegativeInfinity;
        p.Pressed = PointerDispatch.Nearest<IPointerDown>(p.Over) ?? p.Clickable;
        p.Dragged = PointerDispatch.Nearest<IDrag>(p.Over) ?? PointerDispatch.Nearest<IBeginDrag>(p.Over);
        PointerDispatch.Down(p.Pressed, p);
        // A list that still glides stops, also when something inside it takes the drag.
        for (var o = PointerDispatch.Nearest<IPrepareDrag>(p.Over); o is not null; o = PointerDispatch.Nearest<IPrepareDrag>(o.Transform.Parent?.GameObject))
            PointerDispatch.PrepareDrag(o, p);
    }

    static void Drag(PointerEvent p)
    {
        if (!p.IsHeld)
            return;
        if (!p.IsDragging)
        {
            if (p.Position == p.PressPosition || p.UseDragThreshold && !HasStrayed(p))
                return;
            if (!p.Dragged.Exists())
            {
                // Who moves the town by grabbing a guest doesn't mean the guest.
                p.CanClick &= p.BeganOnInterface;
                return;
            }
            // Who only hears of the beginning doesn't move along: the press goes on.
            (p.IsDragging, p.CanClick) = (true, p.CanClick && p.BeganOnInterface && !PointerDispatch.Takes<IDrag>(p.Dragged));
            if (p.Pressed != p.Dragged)
            {
                var pressed = p.Pressed;
                p.Pressed = null;
                PointerDispatch.Up(pressed, p);
            }
            PointerDispatch.BeginDrag(p.Dragged, p);
        }
        if (p.Delta != Vector2.Zero)
            PointerDispatch.Drag(p.Dragged, p);
    }

    static void Release(PointerEvent p)
    {
        if (!p.IsHeld)
            return;
        p.IsHeld = false;
        PointerDispatch.Up(p.Pressed, p);
        if (p.CanClick && p.Clickable.Exists() && PointerDispatch.Nearest<IPointerClick>(p.Over) == p.Clickable)
        {
            (p.Clicked, p.ClickedAt) = (p.Clickable, Clock.UnscaledTime);
            PointerDispatch.Click(p.Clickable, p);
        }
        else if (p.IsDragging)
            PointerDispatch.Drop(PointerDispatch.Nearest<IDrop>(p.Over), p);
        LetGo(p);
    }

    static void Abandon(PointerEvent p)
    {
        if (p.IsHeld)
        {
            (p.IsHeld, p.CanClick) = (false, false);
            PointerDispatch.Up(p.Pressed, p);
            LetGo(p);
        }
        Enter(p, null);
    }

    static void LetGo(PointerEvent p)
    {
        if (p.IsDragging)
            PointerDispatch.EndDrag(p.Dragged, p);
        (p.Pressed, p.Clickable, p.Dragged, p.IsDragging) = (null, null, null, false);
    }

    /// <summary>Tells who the finger has left and who it has come to, parents included.</summary>
    static void Enter(PointerEvent p, GameObject now)
    {
        if (now == (p.Inside.Count > 0 ? p.Inside[0] : null))
            return;
        var before = Borrowed<GameObject>.Take();
        var after = Borrowed<GameObject>.Take();
        before.AddRange(p.Inside);
        for (var t = now?.Transform; t is not null; t = t.Parent)
            after.Add(t.GameObject);
        p.Inside.Clear();
        p.Inside.AddRange(after);
        foreach (var left in before)
            if (!after.Contains(left))
                PointerDispatch.Exit(left, p);
        foreach (var entered in after)
            if (!before.Contains(entered))
                PointerDispatch.Enter(entered, p);
        Borrowed<GameObject>.Return(before);
        Borrowed<GameObject>.Return(after);
    }

    static void Turn()
    {
        var p = Of(0);
        p.Wheel = Input.Wheel;
        PointerDispatch.Wheel(PointerDispatch.Nearest<IWheel>(p.Over), p);
        p.Wheel = default;
    }

    static void Keys()
    {
        PointerDispatch.UpdateSelected(selected);
        if (Input.KeyDown(Key.Enter) && Selected is { } target && IsReachable(target))
            PointerDispatch.Submit(target);
    }

    /// <summary>A key must not press what a finger couldn't: something may have opened in front.</summary>
    static bool IsReachable(GameObject o)
    {
        var camera = o.GetComponentInParent<Canvas>()?.RootCanvas.Camera;
        if (!camera.Exists() || o.RectTransform is not { } rect)
            return false;
        var middle = camera.WorldToScreen(rect.ToWorld(new(rect.Rect.Center, 0)));
        return IsWithin(HitTest.First(new(middle.X, middle.Y)).Object, o);
    }

    static bool IsWithin(GameObject o, GameObject outer) => o is not null && o.Transform.IsWithin(outer.Transform);

    /// <summary>Whether the finger has gone too far from where it came down to mean only that place.</summary>
    public static bool HasStrayed(PointerEvent p)
        => Vector2.Distance(p.Position, p.PressPosition) >= p.Patience * MathF.Max(DragThreshold * Canvas.ScaleFactor, LeastStray);

    static bool IsTouching(int finger)
    {
        for (int i = 0; i < Input.TouchCount; i++)
            if (Input.Touches[i].FingerId == finger)
                return true;
        return false;
    }

    static PointerEvent Of(int finger)
    {
        foreach (var p in all)
            if (p.Finger == finger)
                return p;
        var fresh = new PointerEvent { Finger = finger };
        all.Add(fresh);
        return fresh;
    }

    static void Reset()
    {
        all.Clear();
        (selected, isOn) = (null, true);
    }
}
