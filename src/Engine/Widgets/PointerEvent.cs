using System.Numerics;

namespace Engine;

/// <summary>One finger, or the mouse, on its way over the stage. Positions are stage pixels from the lower left.</summary>
public sealed class PointerEvent
{
    /// <summary>The objects it has entered and not left yet, innermost first.</summary>
    internal readonly List<GameObject> Inside = new(16);
    internal bool IsOverInterface;
    internal bool IsHeld;
    internal bool BeganOnInterface;
    /// <summary>Its press is the second one of a double click, and has met something else than the first.</summary>
    internal bool IsEcho;
    /// <summary>The last click, which the next press forgets.</summary>
    internal GameObject Clicked;
    internal double ClickedAt = double.NegativeInfinity;

    public int Finger { get; init; }
    public Vector2 Position;
    public Vector2 PressPosition;
    /// <summary>The way since the last tick.</summary>
    public Vector2 Delta;
    /// <summary>Notches turned in this tick; up is positive.</summary>
    public Vector2 Wheel;
    /// <summary>The camera through which the object under the finger is seen, from press to release that of the press.</summary>
    public Camera Camera;
    /// <summary>The uppermost object under the finger.</summary>
    public GameObject Over;
    /// <summary>The object that took the press and will hear of the release.</summary>
    public GameObject Pressed { get; internal set; }
    /// <summary>The object that hears of a click if it comes to one.</summary>
    public GameObject Clickable { get; internal set; }
    /// <summary>The object that hears of a drag if it comes to one.</summary>
    public GameObject Dragged { get; internal set; }
    public bool IsDragging;
    /// <summary>Whether the release may still become a click.</summary>
    public bool CanClick;
    /// <summary>Off: the first movement already drags.</summary>
    public bool UseDragThreshold = true;
    /// <summary>How many times the usual way the finger may stray before its press becomes a drag.</summary>
    public float Patience = 1;

    /// <summary>The finger in a rectangle's own space. False when the rectangle can't be seen.</summary>
    public bool In(RectTransform rect, out Vector2 local) => In(rect, Position, out local);

    internal bool In(RectTransform rect, Vector2 at, out Vector2 local)
    {
        local = default;
        var camera = Camera.Exists() ? Camera : rect.GameObject.GetComponentInParent<Canvas>()?.RootCanvas.Camera;
        return camera.Exists() && camera.ScreenToLocal(rect, at, out local);
    }
}
