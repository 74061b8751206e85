using System.Numerics;

namespace Engine;

/// <summary>What happens at the ends of a scrolled content.</summary>
public enum ScrollLimit { Unrestricted, Elastic, Clamped }

/// <summary>
/// A window on a larger content, which hangs directly in the window's rectangle. It follows the finger, glides on when let go and
/// gives way at its ends; the wheel moves it softly.
/// </summary>
public sealed class ScrollView : Component, INeedsRect, IPrepareDrag, IBeginDrag, IDrag, IEndDrag, IWheel
{
    /// <summary>Ticks over which the speed of a flick is measured.</summary>
    const int TrailLength = 4;
    /// <summary>How much an end gives way under the finger.</summary>
    const float Give = 0.55f;
    const float WheelTime = 0.07f;
    /// <summary>A press on a list that glides faster than this, in units a second, only stops it.</summary>
    const float CatchSpeed = 250;

    readonly Vector2[] trail = new Vector2[TrailLength];
    int trailCount;
    PointerEvent finger;
    bool isDragging;
    Vector2 fingerStart;
    Vector2 contentStart;
    Vector2 speed;
    Vector2 wheelGoal;
    bool isTurning;
    (Vector2 Position, Vector2 Size, Vector2 Window) before;
    /// <summary>What the scroll bars last showed: a bar that says something else was moved by hand.</summary>
    Vector2 shown = new(float.NaN);

    public RectTransform Content;
    public bool Horizontal;
    public bool Vertical = true;
    public ScrollLimit Limit = ScrollLimit.Elastic;
    /// <summary>Seconds in which a content that was pulled too far comes back.</summary>
    public float Elasticity = 0.1f;
    public bool Inertia = true;
    /// <summary>The share of its speed that a gliding content still has after a second.</summary>
    public float Deceleration = 0.135f;
    /// <summary>Design units for a notch of the wheel.</summary>
    public float WheelStep = 110;

    public ScrollBar HorizontalBar;
    public ScrollBar VerticalBar;

    /// <summary>Every move of the content, by whomever. Brings the normalised position.</summary>
    public Signal<Vector2> ValueChanged = new();

    public RectTransform Viewport => Content.Exists() ? Content.Parent as RectTransform : RectTransform;

    /// <summary>Design units a second.</summary>
    public Vector2 Velocity
    {
        get => speed;
        set => (speed, isTurning) = (value, false);
    }

    public bool IsDragging => isDragging;

    /// <summary>0 at the left, 1 at the right end.</summary>
    public float HorizontalPosition
    {
        get => GetPosition(0);
        set => SetPosition(0, value);
    }

    /// <summary>1 at the top, 0 at the bottom end.</summary>
    public float VerticalPosition
    {
        get => GetPosition(1);
        set => SetPosition(1, value);
    }

    public Vector2 NormalizedPosition
    {
        get => new(GetPosition(0), GetPosition(1));
        set
        {
            SetPosition(0, value.X);
            SetPosition(1, value.Y);
        }
    }

    public void StopMovement() => Velocity = Vector2.Zero;

    protected override void OnEnable() => Remember();

    protected override void OnDisable()
    {
        StopMovement();
        if (!GameObject.ActiveInTree)
            isDragging = false;
    }

    public void OnPrepareDrag(PointerEvent e)
    {
        if (!IsActiveAndEnabled)
            return;
        if (speed.Length() > CatchSpeed)
            e.CanClick = false;
        // A list that is all in sight leaves the finger to the list around it, or else for longer to the button under it.
        if (e.Dragged == GameObject && Content.Exists() && !(Vertical && Hidden(1) > 0 || Horizontal && Hidden(0) > 0))
            (e.Dragged, e.Patience) = PointerDispatch.Nearest<IDrag>(Transform.Parent?.GameObject) is { } outer ? (outer, 1) : (GameObject, 1.5f);
        finger = e;
        StopMovement();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (!IsActiveAndEnabled || !Content.Exists() || !e.In(Viewport, out fingerStart))
            return;
        (finger, isDragging, trailCount) = (e, true, 0);
        StopMovement();
        contentStart = Content.AnchoredPosition;
        for (int axis = 0; axis < 2; axis++)
            contentStart[axis] -= Unbent(Overhang(axis, contentStart[axis]), Viewport.Size[axis]) - Overhang(axis, contentStart[axis]);
        Leave(Content.AnchoredPosition);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!isDragging || !IsActiveAndEnabled || !Content.Exists() || !e.In(Viewport, out var at))
            return;
        var to = contentStart + at - fingerStart;
        for (int axis = 0; axis < 2; axis++)
        {
            float back = Overhang(axis, to[axis]);
            if (Limit != ScrollLimit.Unrestricted)
                to[axis] += back;
            if (Limit == ScrollLimit.Elastic)
                to[axis] -= Bent(back, Viewport.Size[axis]);
        }
        Place(to);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!isDragging)
            return;
        isDragging = false;
        if (Inertia && Content.Exists() && IsActiveAndEnabled)
            speed = FlickSpeed();
    }

    public void OnWheel(PointerEvent e)
    {
        if (!IsActiveAndEnabled || !Content.Exists())
            return;
        var by = -e.Wheel;
        var outer = Transform.Parent is null ? null : PointerDispatch.Nearest<IWheel>(Transform.Parent.GameObject);
        if (!(Vertical && by.Y != 0 && Hidden(1) > 0 || Horizontal && by.X != 0 && Hidden(0) > 0))
        {
            if (outer is not null)
            {
                PointerDispatch.Wheel(outer, e);
                return;
            }
            if (!Vertical)
                by = new(-by.Y, 0);
        }
        if (!isTurning)
            (isTurning, wheelGoal, speed) = (true, Content.AnchoredPosition, Vector2.Zero);
        wheelGoal += by * WheelStep;
        for (int axis = 0; axis < 2; axis++)
            if (Limit != ScrollLimit.Unrestricted)
                wheelGoal[axis] += Overhang(axis, wheelGoal[axis]);
    }

    protected override void OnLateFrame()
    {
        if (!Content.Exists())
            return;
        Follow(HorizontalBar, 0);
        Follow(VerticalBar, 1);
        // Whoever was switched off in the middle of a drag has not heard of its end.
        if (isDragging && !finger.IsDragging)
            isDragging = false;
        if (isDragging)
            Leave(Content.AnchoredPosition);
        else if (finger is not { IsHeld: true })
            Glide(Clock.UnscaledDelta);
        Show(HorizontalBar, 0);
        Show(VerticalBar, 1);
        if (before == (Content.AnchoredPosition, Content.Size, Viewport.Size))
            return;
        Remember();
        ValueChanged.Invoke(NormalizedPosition);
    }

    void Follow(ScrollBar bar, int axis)
    {
        if (bar.Exists() && !float.IsNaN(shown[axis]) && bar.Value != shown[axis])
            SetPosition(axis, bar.Value);
    }

    /// <summary>The handle gets shorter when the content is pulled beyond its end.</summary>
    void Show(ScrollBar bar, int axis)
    {
        if (!bar.Exists())
            return;
        float seen = Viewport.Size[axis] - MathF.Abs(Overhang(axis, Content.AnchoredPosition[axis]));
        bar.Size = MathF.Max(0, seen) / MathF.Max(Length(axis), Viewport.Size[axis]);
        bar.Value = GetPosition(axis);
        shown[axis] = bar.Value;
    }

    void Glide(float step)
    {
        var to = Content.AnchoredPosition;
        for (int axis = 0; axis < 2; axis++)
        {
            float fast = speed[axis];
            float back = Limit == ScrollLimit.Elastic ? Overhang(axis, to[axis]) : 0;
            if (isTurning)
                to[axis] = Smooth.Damp(to[axis], wheelGoal[axis], ref fast, WheelTime, step);
            else if (back != 0)
            {
                float end = to[axis] + back;
                to[axis] = Smooth.Damp(to[axis], end, ref fast, Elasticity, step);
                if (MathF.Abs(to[axis] - end) < 0.1f && MathF.Abs(fast) < 10)
                    (to[axis], fast) = (end, 0);
            }
            else if (fast != 0)
            {
                fast *= MathF.Pow(Deceleration, step);
                if (MathF.Abs(fast) < 4)
                    fast = 0;
                to[axis] += fast * step;
            }
            if (Limit == ScrollLimit.Clamped && Overhang(axis, to[axis]) is var over and not 0)
                (to[axis], fast) = (to[axis] + over, 0);
            speed[axis] = fast;
        }
        if (isTurning && Vector2.Distance(to, wheelGoal) < 0.1f)
            (to, isTurning, speed) = (wheelGoal, false, Vector2.Zero);
        Place(to);
    }

    void Place(Vector2 to)
    {
        var now = Content.AnchoredPosition;
        if (!Horizontal)
            (to.X, speed.X) = (now.X, 0);
        if (!Vertical)
            (to.Y, speed.Y) = (now.Y, 0);
        if (to != now)
            Content.AnchoredPosition = to;
    }

    float GetPosition(int axis)
    {
        if (!Content.Exists())
            return axis;
        float hidden = Hidden(axis);
        return hidden <= 0.001f ? axis : (Viewport.Rect.Min[axis] - Start(axis)) / hidden;
    }

    void SetPosition(int axis, float value)
    {
        if (!Content.Exists() || !float.IsFinite(value))
            return;
        Layout.Settle(Content);
        float by = Viewport.Rect.Min[axis] - value * Hidden(axis) - Start(axis);
        if (MathF.Abs(by) < 0.01f)
            return;
        var to = Content.AnchoredPosition;
        to[axis] += by;
        speed[axis] = 0;
        isTurning = false;
        Content.AnchoredPosition = to;
    }

    /// <summary>How much longer the content is than the window.</summary>
    float Hidden(int axis) => Length(axis) - Viewport.Size[axis];

    float Length(int axis) => Content.Size[axis] * Content.LocalScale[axis];

    /// <summary>The content's left or lower edge in the window's space.</summary>
    float Start(int axis) => Content.LocalPosition[axis] + Content.Rect.Min[axis] * Content.LocalScale[axis];

    /// <summary>The way back to the nearest end for a content that was put too far; 0 inside. A short content rests as its pivot says.</summary>
    float Overhang(int axis, float position)
    {
        var window = Viewport.Rect;
        float start = Start(axis) + position - Content.AnchoredPosition[axis];
        float spare = MathF.Max(0, -Hidden(axis));
        start -= spare * Content.Pivot[axis];
        float end = start + Length(axis) + spare;
        float back = start > window.Min[axis] ? window.Min[axis] - start : end < window.Max[axis] ? window.Max[axis] - end : 0;
        return MathF.Abs(back) < 0.01f ? 0 : back;
    }

    /// <summary>How far an end gives way when it is pulled this far: less and less.</summary>
    static float Bent(float pull, float window)
        => window <= 0 ? 0 : (1 - 1 / (MathF.Abs(pull) * Give / window + 1)) * window * MathF.Sign(pull);

    static float Unbent(float given, float window)
        => window <= MathF.Abs(given) ? given : (1 / (1 - MathF.Abs(given) / window) - 1) * window / Give * MathF.Sign(given);

    void Leave(Vector2 position)
    {
        if (trailCount == TrailLength)
            Array.Copy(trail, 1, trail, 0, --trailCount);
        trail[trailCount++] = position;
    }

    /// <summary>The way of the last ticks; none when the finger had come to rest.</summary>
    Vector2 FlickSpeed()
    {
        var now = Content.AnchoredPosition;
        if (trailCount == 0 || Vector2.Distance(now, trail[Math.Max(0, trailCount - 3)]) < 1)
            return Vector2.Zero;
        return (now - trail[0]) / (trailCount * Clock.Step);
    }

    void Remember()
    {
        if (Content.Exists())
            before = (Content.AnchoredPosition, Content.Size, Viewport.Size);
    }
}
