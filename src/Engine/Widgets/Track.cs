using System.Numerics;

namespace Engine;

public enum SlideDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom }

/// <summary>A handle on a way from 0 to 1, moved by the finger that presses or drags it.</summary>
public abstract class Track : Selectable, IPrepareDrag, IDrag
{
    float grip;

    public SlideDirection Direction;
    /// <summary>Moves within the rectangle in which it hangs.</summary>
    public RectTransform Handle;

    /// <summary>Where it stands, from 0 to 1.</summary>
    protected abstract float Position { get; set; }
    /// <summary>The share of the way that the handle takes.</summary>
    protected virtual float HandleLength => 0;
    protected virtual RectTransform Way => Handle.Exists() ? Handle.Parent as RectTransform : RectTransform;

    protected int Axis => (int)Direction / 2;
    protected bool IsReversed => Direction is SlideDirection.RightToLeft or SlideDirection.TopToBottom;

    protected override void OnEnable()
    {
        base.OnEnable();
        Show();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!IsInteractable() || !Find(e, out float at))
            return;
        // Taken at its handle it doesn't jump; elsewhere the handle comes to the finger.
        bool isOnHandle = Handle.Exists() && e.In(Handle, out var local) && Handle.Rect.Contains(local);
        grip = isOnHandle ? at - Middle : 0;
        Position = ToPosition(at);
    }

    public void OnPrepareDrag(PointerEvent e)
    {
        if (IsInteractable())
            e.UseDragThreshold = false;
        // A bar that only shows something leaves the drag to the list around it.
        else if (e.Dragged == GameObject)
            e.Dragged = PointerDispatch.Nearest<IDrag>(Transform.Parent?.GameObject);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (IsInteractable() && Find(e, out float at))
            Position = ToPosition(at);
    }

    /// <summary>The middle of the handle along the way.</summary>
    float Middle => Position * (1 - HandleLength) + HandleLength / 2;

    float ToPosition(float at)
        => HandleLength >= 1 ? 0 : Math.Clamp((at - grip - HandleLength / 2) / (1 - HandleLength), 0, 1);

    bool Find(PointerEvent e, out float at)
    {
        at = 0;
        if (Way is not { } way || way.Size[Axis] <= 0 || !e.In(way, out var local))
            return false;
        at = (local[Axis] - way.Rect.Min[Axis]) / way.Size[Axis];
        if (IsReversed)
            at = 1 - at;
        return true;
    }

    /// <summary>Brings the handle to where it belongs.</summary>
    protected virtual void Show()
    {
        if (Handle.Exists())
            Span(Handle, Position * (1 - HandleLength), Position * (1 - HandleLength) + HandleLength);
    }

    /// <summary>Lets a rectangle reach over a part of its parent.</summary>
    protected void Span(RectTransform rect, float from, float to)
    {
        if (IsReversed)
            (from, to) = (1 - to, 1 - from);
        var (low, high) = (rect.AnchorMin, rect.AnchorMax);
        (low[Axis], high[Axis]) = (from, to);
        if ((low, high) != (rect.AnchorMin, rect.AnchorMax))
            (rect.AnchorMin, rect.AnchorMax) = (low, high);
    }
}
