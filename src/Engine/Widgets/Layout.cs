using System.Numerics;

namespace Engine;

/// <summary>
/// Sizes and places that follow from what there is to show. It runs by itself at the end of each tick, before anything is drawn;
/// <see cref="RebuildNow"/> makes them right inside any call. First all widths, then all heights, which may depend on them.
/// </summary>
public static class Layout
{
    /// <summary>One change can lead to another in a part that was already done.</summary>
    const int MostRounds = 4;

    internal static readonly List<LayoutPart> Active = new(128);

    static Layout() => Frame.Resetting += Active.Clear;

    public static void RebuildNow(RectTransform rect)
    {
        if (!rect.Exists())
            return;
        Arrange(rect, 0);
        Arrange(rect, 1);
        Remember(rect);
    }

    /// <summary><see cref="RebuildNow"/>, if something has changed since the last time.</summary>
    internal static void Settle(RectTransform rect)
    {
        foreach (var part in rect.GameObject.Components)
            if (part is LayoutPart { Enabled: true, IsSettled: false })
            {
                RebuildNow(rect);
                return;
            }
    }

    internal static void Tick()
    {
        bool changed = true;
        for (int round = 0; changed && round < MostRounds; round++)
        {
            changed = false;
            for (int i = 0; i < Active.Count; i++)
            {
                if (Active[i].IsSettled)
                    continue;
                changed = true;
                RebuildNow(Top(Active[i].RectTransform));
            }
        }
    }

    /// <summary>What a rectangle asks for along an axis: at least, at best, and its share of what is left over.</summary>
    internal static (float Min, float Preferred, float Flexible) Wishes(RectTransform rect, int axis)
    {
        var (min, preferred, flexible) = (0f, 0f, 0f);
        LayoutElement own = null;
        foreach (var part in rect.GameObject.Components)
        {
            if (!part.Enabled)
                continue;
            if (part is LayoutElement element)
                own = element;
            else if (part is LayoutGroup group)
            {
                var wishes = group.Wishes(axis);
                min = MathF.Max(min, wishes.Min);
                preferred = MathF.Max(preferred, wishes.Preferred);
                flexible = MathF.Max(flexible, wishes.Flexible);
            }
            else if (part is Graphic graphic)
                preferred = MathF.Max(preferred, axis == 1 && graphic is IFlowing text ? text.PreferredHeight : graphic.PreferredSize[axis]);
        }
        if (own is not null)
        {
            min = own.Min[axis] >= 0 ? own.Min[axis] : min;
            preferred = own.Preferred[axis] >= 0 ? own.Preferred[axis] : preferred;
            flexible = own.Flexible[axis] >= 0 ? own.Flexible[axis] : flexible;
        }
        return (min, MathF.Max(min, preferred), flexible);
    }

    /// <summary>The part of a rectangle's wishes that its parents can't see change by themselves.</summary>
    internal static void NoteWishes(RectTransform rect, ref LayoutState state)
    {
        foreach (var part in rect.GameObject.Components)
        {
            if (!part.Enabled)
                continue;
            if (part is Graphic graphic)
                state.Add(graphic.PreferredSize);
            else if (part is LayoutElement element)
            {
                state.Add(element.Min);
                state.Add(element.Preferred);
                state.Add(element.Flexible);
            }
        }
    }

    /// <summary>A child whose size is its own is done before the group that lines it up, all others after what is around them.</summary>
    static void Arrange(RectTransform rect, int axis)
    {
        var children = rect.Children;
        var group = rect.GameObject.GetComponent<LayoutGroup>() is { Enabled: true } found ? found : null;
        bool childrenFirst = group is not null && !group.Sizes(axis);
        if (childrenFirst)
            ArrangeChildren(children, axis);
        var parts = rect.GameObject.Components;
        for (int i = 0; i < parts.Count; i++)
            if (parts[i] is LayoutPart { Enabled: true } part && part != group)
                part.Arrange(axis);
        group?.Arrange(axis);
        if (!childrenFirst)
            ArrangeChildren(children, axis);
    }

    static void ArrangeChildren(List<Transform> children, int axis)
    {
        for (int i = 0; i < children.Count; i++)
            if (children[i] is RectTransform child && child.GameObject.ActiveSelf)
                Arrange(child, axis);
    }

    static void Remember(RectTransform rect)
    {
        foreach (var part in rect.GameObject.Components)
            if (part is LayoutPart layout)
                layout.Remember();
        foreach (var child in rect.Children)
            if (child is RectTransform r && r.GameObject.ActiveSelf)
                Remember(r);
    }

    /// <summary>The outermost group that a change here may matter to.</summary>
    static RectTransform Top(RectTransform rect)
    {
        while (rect.Parent is RectTransform parent && parent.GameObject.GetComponent<LayoutGroup>() is { Enabled: true })
            rect = parent;
        return rect;
    }
}

/// <summary>A graphic that grows in height when it gets narrower.</summary>
public interface IFlowing
{
    /// <summary>The height it would like to have at its present width.</summary>
    float PreferredHeight { get; }
}
