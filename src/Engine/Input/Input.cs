using System.Numerics;

namespace Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>A finger on the glass, or the left mouse button as finger 0. Positions are stage pixels, 0, 0 at the lower left.</summary>
public struct Touch
{
    public int FingerId;
    public TouchPhase Phase;
    public Vector2 Position;
    /// <summary>The way since the last tick.</summary>
    public Vector2 Delta;
}

public enum Key { None, Escape, Enter, Backspace, Delete, Left, Right, Up, Down, Home, End, Tab, Space, A, C, V, X, F1, F2, F3, F4, F5, F11, F12 }

/// <summary>
/// What the player's hand did. Events are handed in as they happen; each tick takes as many as it can tell apart:
/// a press and its release never fall into one tick, so even the quickest click is seen by all.
/// </summary>
public static class Input
{
    enum Kind { Down, Move, Up, Cancel, KeyDown, KeyUp, Text, Wheel }

    readonly record struct Event(Kind Kind, int Finger, Vector2 At, Key Key, string Text, bool Control, bool Shift);

    static readonly Queue<Event> waiting = new();
    static readonly List<Touch> touches = [];
    static readonly List<Vector2> path = new(64);
    static readonly List<Typed> typed = [];
    static readonly HashSet<Key> held = [];
    static readonly HashSet<Key> pressed = [];
    static bool areTouchesSwallowed;

    /// <summary>A key or piece of text, in the order of typing.</summary>
    public readonly record struct Typed(Key Key, string Text, bool Control, bool Shift);

    /// <summary>Off: only the first finger counts.</summary>
    public static bool IsMultiTouch = true;

    public static IReadOnlyList<Touch> Touches => areTouchesSwallowed ? Array.Empty<Touch>() : touches;
    public static int TouchCount => Touches.Count;
    /// <summary>Where the mouse is, or the first finger is or was last.</summary>
    public static Vector2 PointerPosition { get; private set; }
    public static Vector2 PointerDelta { get; private set; }
    /// <summary>Every point that the first finger passed in this tick, oldest first, with the point where the last tick left it in front.</summary>
    public static IReadOnlyList<Vector2> PointerPath => path;
    public static bool PointerDown => Find(0) is { Phase: TouchPhase.Began };
    public static bool PointerUp => Find(0) is { Phase: TouchPhase.Ended or TouchPhase.Canceled };
    /// <summary>The first finger was taken away, by another window perhaps: it has not let go of anything.</summary>
    public static bool PointerCanceled => Find(0) is { Phase: TouchPhase.Canceled };
    public static bool PointerHeld => Find(0) is { Phase: not (TouchPhase.Ended or TouchPhase.Canceled) };
    public static bool RightButtonHeld { get; set; }
    /// <summary>Notches turned in this tick; up is positive.</summary>
    public static Vector2 Wheel { get; private set; }
    /// <summary>Keys and text of this tick for whoever has the focus.</summary>
    public static IReadOnlyList<Typed> Typing => typed;

    public static bool KeyDown(Key key) => pressed.Contains(key);

    /// <summary>The key has done its work: nobody else hears that it went down in this tick.</summary>
    public static void Swallow(Key key) => pressed.Remove(key);

    /// <summary>Fingers and wheel have done their work: for the rest of this tick there are none.</summary>
    public static void SwallowTouches() => (areTouchesSwallowed, Wheel) = (true, default);

    public static void Press(Vector2 at, int finger = 0) => waiting.Enqueue(new(Kind.Down, finger, at, default, null, false, false));
    public static void MoveTo(Vector2 at, int finger = 0) => waiting.Enqueue(new(Kind.Move, finger, at, default, null, false, false));
    public static void Release(Vector2 at, int finger = 0) => waiting.Enqueue(new(Kind.Up, finger, at, default, null, false, false));
    public static void Cancel(int finger = 0) => waiting.Enqueue(new(Kind.Cancel, finger, default, default, null, false, false));
    public static void PressKey(Key key, bool control = false, bool shift = false) => waiting.Enqueue(new(Kind.KeyDown, 0, default, key, null, control, shift));
    public static void ReleaseKey(Key key) => waiting.Enqueue(new(Kind.KeyUp, 0, default, key, null, false, false));
    public static void Type(string text) => waiting.Enqueue(new(Kind.Text, 0, default, default, text, false, false));
    public static void Turn(Vector2 notches) => waiting.Enqueue(new(Kind.Wheel, 0, notches, default, null, false, false));

    internal static void BeginTick()
    {
        areTouchesSwallowed = false;
        for (int i = touches.Count - 1; i >= 0; i--)
        {
            if (touches[i].Phase is TouchPhase.Ended or TouchPhase.Canceled)
                touches.RemoveAt(i);
            else
                touches[i] = touches[i] with { Phase = TouchPhase.Stationary, Delta = default };
        }
        pressed.Clear();
        typed.Clear();
        path.Clear();
        path.Add(PointerPosition);
        var before = PointerPosition;
        Wheel = default;
        while (waiting.TryPeek(out var e) && Take(e))
            waiting.Dequeue();
        PointerDelta = PointerPosition - before;
    }

    internal static void Reset()
    {
        areTouchesSwallowed = false;
        waiting.Clear();
        touches.Clear();
        typed.Clear();
        held.Clear();
        pressed.Clear();
        path.Clear();
        (PointerPosition, PointerDelta, Wheel, RightButtonHeld, IsMultiTouch) = (default, default, default, false, true);
    }

    /// <returns>False when the event has to wait for the next tick.</returns>
    static bool Take(Event e)
    {
        switch (e.Kind)
        {
            case Kind.KeyDown:
                if (held.Add(e.Key))
                    pressed.Add(e.Key);
                typed.Add(new(e.Key, null, e.Control, e.Shift));
                return true;
            case Kind.KeyUp:
                if (pressed.Contains(e.Key))
                    return false;
                held.Remove(e.Key);
                return true;
            case Kind.Text:
                typed.Add(new(Key.None, e.Text, false, false));
                return true;
            case Kind.Wheel:
                Wheel += e.At;
                return true;
        }
        // A further finger that lies there already is still lifted.
        if (e.Kind == Kind.Down && e.Finger != 0 && !IsMultiTouch)
            return true;
        int i = touches.FindIndex(t => t.FingerId == e.Finger);
        bool changed = i >= 0 && touches[i].Phase is TouchPhase.Began or TouchPhase.Ended or TouchPhase.Canceled;
        if (e.Kind != Kind.Move && changed)
            return false;
        // What a finger does after it was lifted belongs to the next tick.
        if (e.Kind == Kind.Move && i >= 0 && touches[i].Phase is TouchPhase.Ended or TouchPhase.Canceled)
            return false;
        var at = e.Kind == Kind.Cancel ? PointerPosition : e.At;
        if (e.Finger == 0)
        {
            PointerPosition = at;
            if (e.Kind == Kind.Down)
                path.Clear();
            path.Add(at);
        }
        if (e.Kind == Kind.Down)
        {
            if (i < 0)
                touches.Add(new Touch { FingerId = e.Finger, Phase = TouchPhase.Began, Position = at });
            return true;
        }
        if (i < 0)
            return true;
        var t = touches[i];
        t.Delta += at - t.Position;
        t.Position = at;
        t.Phase = e.Kind switch
        {
            Kind.Up => TouchPhase.Ended,
            Kind.Cancel => TouchPhase.Canceled,
            _ => t.Phase == TouchPhase.Began ? TouchPhase.Began : TouchPhase.Moved,
        };
        touches[i] = t;
        return true;
    }

    static Touch? Find(int finger)
    {
        foreach (var t in touches)
            if (t.FingerId == finger && !areTouchesSwallowed)
                return t;
        return null;
    }
}
