using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Lines up the active children. Switched off, it leaves them where they are.</summary>
public abstract class LayoutGroup : LayoutPart
{
    public float PaddingLeft;
    public float PaddingRight;
    public float PaddingTop;
    public float PaddingBottom;
    public TextAlign ChildAlignment;

    /// <summary>The same on all sides.</summary>
    public float Padding
    {
        set => PaddingLeft = PaddingRight = PaddingTop = PaddingBottom = value;
    }

    /// <summary>Whether it gives its children their size along an axis.</summary>
    internal abstract bool Sizes(int axis);

    internal abstract (float Min, float Preferred, float Flexible) Wishes(int axis);

    protected float PaddingBefore(int axis) => axis == 0 ? PaddingLeft : PaddingTop;
    protected float PaddingAlong(int axis) => axis == 0 ? PaddingLeft + PaddingRight : PaddingTop + PaddingBottom;

    /// <summary>How much of the free space lies before the children.</summary>
    protected float AlignmentAlong(int axis) => (axis == 0 ? (int)ChildAlignment % 3 : (int)ChildAlignment / 3) / 2f;

    /// <summary>The children that take part, in a borrowed list.</summary>
    protected List<RectTransform> TakeChildren()
    {
        var taken = Borrowed<RectTransform>.Take();
        var children = Transform.Children;
        for (int i = 0; i < children.Count; i++)
            if (children[i] is RectTransform child && child.GameObject.ActiveSelf && child.Exists()
                && child.GameObject.GetComponent<LayoutElement>() is not { IgnoresLayout: true, Enabled: true })
                taken.Add(child);
        return taken;
    }

    /// <summary>Puts a child's edge at a distance from the left or the top.</summary>
    protected static void Put(RectTransform child, int axis, float from, float length)
    {
        float anchor = axis;
        if (child.AnchorMin[axis] != anchor || child.AnchorMax[axis] != anchor)
        {
            var (low, high) = (child.AnchorMin, child.AnchorMax);
            (low[axis], high[axis]) = (anchor, anchor);
            (child.AnchorMin, child.AnchorMax) = (low, high);
        }
        var size = child.SizeDelta;
        size[axis] = length;
        child.SizeDelta = size;
        var at = child.AnchoredPosition;
        at[axis] = axis == 0 ? from + length * child.Pivot.X : -from - length * (1 - child.Pivot.Y);
        if (at != child.AnchoredPosition)
            child.AnchoredPosition = at;
    }

    internal override void Note(ref LayoutState state)
    {
        state.Add(RectTransform.Size);
        state.Add(new Vector2(PaddingLeft, PaddingRight));
        state.Add(new Vector2(PaddingTop, PaddingBottom));
        state.Add((int)ChildAlignment);
        var children = TakeChildren();
        foreach (var child in children)
        {
            state.Add(RuntimeHelpers.GetHashCode(child));
            state.Add(child.Size);
            if (Sizes(0) || Sizes(1))
                Layout.NoteWishes(child, ref state);
        }
        Borrowed<RectTransform>.Return(children);
    }
}
