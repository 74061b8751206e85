/*
 * Draws a stroke through the points that its owner puts in the list, shifting them on each paint
 * so that they count from the rectangle's top left corner with y downwards.
 */
using System.Runtime.InteropServices;

/// <summary>The stroke through the chosen letters, in its rectangle's own space.</summary>
public sealed class GalleryLine : Graphic
{
    public float width = 24;
    public readonly List<Vector2> points = [];

    readonly List<Vector2> drawn = [];

    protected override void Paint(Painter painter)
    {
        // A stroke needs two ends, so with no point or a single one nothing is painted.
        if (points.Count < 2)
            return;
        var r = RectTransform.Rect;
        drawn.Clear();
        // With XMin -50 and YMax 50, the point (0, 20) becomes (50, 30).
        foreach (var p in points)
            drawn.Add(new(p.X - r.XMin, r.YMax - p.Y));
        painter.Line(CollectionsMarshal.AsSpan(drawn), width, Color);
    }
}
