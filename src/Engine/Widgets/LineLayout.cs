/*
 * Sizes and places a group's children in a row or a column, one axis per call. Wishes adds up what
 * the children ask for along the line and takes the largest across it. A surrounding group reads
 * that through Layout.Wishes, and PutInLine uses it to find the space that is spare or lacking.
 * Note adds the settings to the state by which Layout.Tick finds out that the group must be
 * arranged again.
 */
namespace Engine;

/// <summary>Children one after the other along an axis.</summary>
public abstract class LineLayout : LayoutGroup
{
    readonly int line;

    /// <summary>Between two children; negative lets them overlap.</summary>
    public float Spacing;
    /// <summary>Gives the children the width they ask for. Otherwise they keep their own.</summary>
    public bool ChildControlWidth;
    public bool ChildControlHeight;
    /// <summary>Shares out the width that is left over.</summary>
    public bool ChildExpandWidth;
    public bool ChildExpandHeight;
    /// <summary>The last child comes first.</summary>
    public bool Reverse;

    protected LineLayout(int axis) => line = axis;

    /// <summary>
    /// Also sets the order in Layout.Arrange: children that keep their own size are arranged before
    /// this group, the others after it.
    /// </summary>
    internal override bool Sizes(int axis) => axis == 0 ? ChildControlWidth : ChildControlHeight;

    bool Expands(int axis) => axis == 0 ? ChildExpandWidth : ChildExpandHeight;

    internal override (float Min, float Preferred, float Flexible) Wishes(int axis)
    {
        var children = TakeChildren();
        var (min, preferred, flexible) = (0f, 0f, 0f);
        foreach (var child in children)
        {
            var wish = WishOf(child, axis);
            if (axis == line)
                (min, preferred, flexible) = (min + wish.Min, preferred + wish.Preferred, flexible + wish.Flexible);
            else
                (min, preferred, flexible) = (MathF.Max(min, wish.Min), MathF.Max(preferred, wish.Preferred), MathF.Max(flexible, wish.Flexible));
        }
        // Three children with a spacing of 10 add 20. Without children the Max keeps the count of
        // gaps at 0 instead of -1.
        float around = PaddingAlong(axis) + (axis == line ? Spacing * Math.Max(0, children.Count - 1) : 0);
        Borrowed<RectTransform>.Return(children);
        return (min + around, preferred + around, flexible);
    }

    (float Min, float Preferred, float Flexible) WishOf(RectTransform child, int axis)
    {
        var wish = Sizes(axis) ? Layout.Wishes(child, axis) : (child.Size[axis], child.Size[axis], 0);
        // Expanding gives at least one share even to a child that keeps its size: its slot grows,
        // and PutInLine aligns it inside.
        return Expands(axis) ? wish with { Item3 = MathF.Max(1, wish.Item3) } : wish;
    }

    internal override void Arrange(int axis)
    {
        var children = TakeChildren();
        // Turns round the borrowed list only, not the order in the hierarchy.
        if (Reverse)
            children.Reverse();
        float room = RectTransform.Size[axis] - PaddingAlong(axis);
        if (axis == line)
            PutInLine(children, axis, room);
        else
            foreach (var child in children)
                PutAcross(child, axis, room);
        Borrowed<RectTransform>.Return(children);
    }

    void PutInLine(List<RectTransform> children, int axis, float room)
    {
        var (min, preferred, flexible) = Wishes(axis);
        // Below 0 when the preferred sizes, padding and spacing don't fit. Two children with min
        // 20 and preferred 80 in a width of 100: free is -60, squeeze 60 / 120 = 0.5, and each
        // gets 50.
        float free = RectTransform.Size[axis] - preferred;
        // With too little room all give way alike, down to their least size.
        float squeeze = free < 0 && preferred > min ? Math.Clamp(-free / (preferred - min), 0, 1) : 0;
        float growth = free > 0 && flexible > 0 ? free / flexible : 0;
        // Once slots grow or shrink, the line starts right at the padding; otherwise the alignment
        // shifts it as a whole.
        float at = PaddingBefore(axis) + (growth == 0 && squeeze == 0 ? free * AlignmentAlong(axis) : 0);
        foreach (var child in children)
        {
            var wish = WishOf(child, axis);
            float slot = wish.Preferred + (wish.Min - wish.Preferred) * squeeze + wish.Flexible * growth;
            float length = Sizes(axis) ? slot : child.Size[axis];
            Put(child, axis, at + (slot - length) * AlignmentAlong(axis), length);
            at += slot + Spacing;
        }
    }

    void PutAcross(RectTransform child, int axis, float room)
    {
        float length = child.Size[axis];
        if (Sizes(axis))
        {
            var wish = WishOf(child, axis);
            // The least size wins over the room: with room 100, min 120 and preferred 140 the
            // length is 120.
            length = MathF.Max(wish.Min, wish.Flexible > 0 ? room : MathF.Min(room, wish.Preferred));
        }
        Put(child, axis, PaddingBefore(axis) + (room - length) * AlignmentAlong(axis), length);
    }

    internal override void Note(ref LayoutState state)
    {
        base.Note(ref state);
        state.Add(Spacing);
        // One bit for each switch, so no two combinations look alike. A new setting that affects
        // placing must be added to this state, or changing it won't cause a new arrangement.
        state.Add((ChildControlWidth ? 1 : 0) | (ChildControlHeight ? 2 : 0) | (ChildExpandWidth ? 4 : 0) | (ChildExpandHeight ? 8 : 0) | (Reverse ? 16 : 0));
    }
}

/// <summary>Children from left to right.</summary>
public sealed class RowLayout() : LineLayout(0);

/// <summary>Children from top to bottom.</summary>
public sealed class ColumnLayout() : LineLayout(1);
