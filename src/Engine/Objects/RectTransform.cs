using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangle in a rectangle. Anchors are shares of the parent's rectangle (0, 0 bottom left; 1, 1 top right), the pivot a share of its own.
/// Everything is worked out when it is asked for: a size set on one line counts on the next.
/// </summary>
public sealed class RectTransform : Transform
{
    static readonly Vector2 middle = new(0.5f);

    Vector2 anchorMin = middle;
    Vector2 anchorMax = middle;
    Vector2 pivot = middle;
    Vector2 anchored;
    Vector2 sizeDelta = new(100);
    Vector2 size;
    /// <summary>When set, it is set for every rectangle below as well.</summary>
    bool isStale = true;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set
        {
            anchorMin = value;
            MarkResized();
        }
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set
        {
            anchorMax = value;
            MarkResized();
        }
    }

    /// <summary>The point that <see cref="AnchoredPosition"/> places and about which the rectangle turns and scales.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            pivot = value;
            MarkResized();
        }
    }

    /// <summary>The pivot's place, seen from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchored;
        set
        {
            if (!isStale)
                position += new Vector3(value - anchored, 0);
            anchored = value;
            MarkMoved();
        }
    }

    public Vector3 AnchoredPosition3D
    {
        get => new(anchored, position.Z);
        set
        {
            position.Z = value.Z;
            AnchoredPosition = new(value.X, value.Y);
        }
    }

    /// <summary>How much larger the rectangle is than the space between its anchors; its size when they are one point.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set
        {
            if (sizeDelta == value)
                return;
            sizeDelta = value;
            MarkResized();
        }
    }

    /// <summary>The lower left corner, seen from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchored - sizeDelta * pivot;
        set
        {
            var by = value - OffsetMin;
            sizeDelta -= by;
            anchored += by * (Vector2.One - pivot);
            MarkResized();
        }
    }

    /// <summary>The upper right corner, seen from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchored + sizeDelta * (Vector2.One - pivot);
        set
        {
            var by = value - OffsetMax;
            sizeDelta += by;
            anchored += by * pivot;
            MarkResized();
        }
    }

    public Vector2 Size
    {
        get
        {
            Resolve();
            return size;
        }
    }

    public float Width => Size.X;
    public float Height => Size.Y;

    /// <summary>The rectangle in its own space: the pivot is 0, 0.</summary>
    public Rect Rect
    {
        get
        {
            Resolve();
            return new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }

    public override Vector3 LocalPosition
    {
        get
        {
            Resolve();
            return position;
        }
        set
        {
            Resolve();
            anchored += new Vector2(value.X - position.X, value.Y - position.Y);
            position = value;
            MarkMoved();
        }
    }

    /// <summary>Gives the rectangle a width (axis 0) or height (axis 1) and leaves its anchors.</summary>
    public void SetSize(int axis, float length)
    {
        var parentSize = (Parent as RectTransform)?.Size ?? Vector2.Zero;
        var between = (anchorMax - anchorMin) * parentSize;
        SizeDelta = axis == 0 ? new(length - between.X, sizeDelta.Y) : new(sizeDelta.X, length - between.Y);
    }

    public void SetSize(Vector2 to)
    {
        SetSize(0, to.X);
        SetSize(1, to.Y);
    }

    /// <summary>Fills the parent, less a margin on each side.</summary>
    public void Stretch(float margin = 0)
    {
        anchorMin = Vector2.Zero;
        anchorMax = Vector2.One;
        anchored = Vector2.Zero;
        sizeDelta = new(-2 * margin);
        MarkResized();
    }

    /// <summary>Bottom left, top left, top right, bottom right.</summary>
    public void GetLocalCorners(Span<Vector3> corners)
    {
        var r = Rect;
        corners[0] = new(r.XMin, r.YMin, 0);
        corners[1] = new(r.XMin, r.YMax, 0);
        corners[2] = new(r.XMax, r.YMax, 0);
        corners[3] = new(r.XMax, r.YMin, 0);
    }

    public void GetWorldCorners(Span<Vector3> corners)
    {
        GetLocalCorners(corners);
        for (int i = 0; i < 4; i++)
            corners[i] = ToWorld(corners[i]);
    }

    protected override Matrix4x4 LocalMatrix()
    {
        Resolve();
        return base.LocalMatrix();
    }

    internal override void MarkResized()
    {
        MarkMoved();
        if (isStale)
            return;
        isStale = true;
        for (int i = 0; i < Children.Count; i++)
            Children[i].MarkResized();
    }

    internal override void CopyPlace(Transform from)
    {
        base.CopyPlace(from);
        if (from is not RectTransform r)
            return;
        (anchorMin, anchorMax, pivot, anchored, sizeDelta) = (r.anchorMin, r.anchorMax, r.pivot, r.anchored, r.sizeDelta);
    }

    void Resolve()
    {
        if (!isStale)
            return;
        isStale = false;
        var space = (Parent as RectTransform)?.Rect ?? default;
        size = (anchorMax - anchorMin) * space.Size + sizeDelta;
        var reference = space.Min + space.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
        position = new(reference + anchored, position.Z);
    }
}
