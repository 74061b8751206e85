/*
 * Changes one axis of a rectangle's position or size, and measures a rectangle together with its
 * active descendants. For measuring, Bounds starts an empty range and Include widens it by the
 * corners of each rectangle, going down the tree. The result is in the local space of the viewing
 * transform: GetPosInRootTrans takes the given one, GetWorldSize the rectangle itself, so its own
 * scale does not count there.
 */
namespace QTK;

public static class RectTransformExtension
{
    public static RectTransform AnchorPosX(this RectTransform rt, float x)
    {
        // The with expression makes a changed copy that has to be assigned back; Y keeps its
        // value.
        rt.AnchoredPosition = rt.AnchoredPosition with { X = x };
        return rt;
    }

    public static RectTransform AnchorPosY(this RectTransform rt, float y)
    {
        rt.AnchoredPosition = rt.AnchoredPosition with { Y = y };
        return rt;
    }

    public static RectTransform SetSizeWidth(this RectTransform rt, float w)
    {
        rt.SizeDelta = rt.SizeDelta with { X = w };
        return rt;
    }

    public static RectTransform SetSizeHeight(this RectTransform rt, float h)
    {
        rt.SizeDelta = rt.SizeDelta with { Y = h };
        return rt;
    }

    /// <summary>The middle of the rectangle and of all below it, as another object sees it.</summary>
    public static Vector2 GetPosInRootTrans(this RectTransform rt, Transform rootTrans) => Bounds(rt, rootTrans).Center;

    /// <summary>How much room the rectangle takes with all below it.</summary>
    public static Vector2 GetWorldSize(this RectTransform rt) => Bounds(rt, rt).Size;

    static Rect Bounds(RectTransform rt, Transform seenFrom)
    {
        // Starts inside out, so that the first corner replaces both ends. From (0, 0)-(100, 50)
        // and a child at (80, -10)-(120, 20) come min (0, -10) and max (120, 50), a size of 120 by
        // 60.
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        Include(rt, seenFrom, ref min, ref max);
        return Rect.Between(min, max);
    }

    static void Include(RectTransform rt, Transform seenFrom, ref Vector2 min, ref Vector2 max)
    {
        // Each level of the recursion holds its own four corners on the stack until it returns.
        Span<Vector3> corners = stackalloc Vector3[4];
        rt.GetWorldCorners(corners);
        foreach (var corner in corners)
        {
            // Corners go through world space because the viewer may be moved, turned or scaled
            // differently. All four are needed, as a turned rectangle's extremes can lie at
            // different corners; depth is ignored.
            var p = seenFrom.ToLocal(corner);
            (min, max) = (Vector2.Min(min, new(p.X, p.Y)), Vector2.Max(max, new(p.X, p.Y)));
        }
        // An inactive child is left out with everything below it, and so is a branch under a child
        // that is no RectTransform. The starting rectangle counts even when it is inactive itself.
        foreach (var child in rt)
            if (child is RectTransform below && child.GameObject.ActiveSelf)
                Include(below, seenFrom, ref min, ref max);
    }
}
