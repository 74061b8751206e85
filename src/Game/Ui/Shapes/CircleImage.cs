using System.Runtime.InteropServices;

/// <summary>A picture as a disc, a piece of one or a ring, made of straight edges. It is touched only where it is seen.</summary>
public sealed class CircleImage : BaseImage
{
    /// <summary>The shown part of the full turn, from the right, counter-clockwise.</summary>
    public float fillPercent = 1;
    /// <summary>A disc; otherwise a ring.</summary>
    public bool fill = true;
    /// <summary>The width of the ring.</summary>
    public float thickness = 5;
    /// <summary>Edges of the full turn.</summary>
    public int segements = 20;

    /// <summary>The corners as they were last built, in the rectangle's own space.</summary>
    [NotCopied] public List<Vector3> innerVertices = [];
    [NotCopied] public List<Vector3> outterVertices = [];

    readonly List<Vector2> corners = [];
    (Vector2 Size, Vector2 Pivot, float Part, bool IsDisc, float Thickness, int Segments) built;
    VectorPath outline;

    protected override void OnFrame() => thickness = Math.Clamp(thickness, 0, RectTransform.Width / 2);

    protected override void Paint(Painter painter)
    {
        Build();
        if (outline is null)
            return;
        painter.Save();
        painter.Clip(outline);
        PaintPicture(painter);
        painter.Restore();
    }

    public override bool Contains(Vector2 local)
    {
        if (!base.Contains(local) || overrideSprite is null)
            return base.Contains(local);
        Build();
        return Contains(local, outterVertices, innerVertices);
    }

    /// <summary>Inside the outer corners and outside the inner ones.</summary>
    public bool Contains(Vector2 p, List<Vector3> outterVertices, List<Vector3> innerVertices)
    {
        int crossNumber = 0;
        RayCrossing(p, innerVertices, ref crossNumber);
        RayCrossing(p, outterVertices, ref crossNumber);
        return crossNumber % 2 == 1;
    }

    /// <summary>Counts the edges that lie to the right of a point.</summary>
    public void RayCrossing(Vector2 p, List<Vector3> vertices, ref int crossNumber)
    {
        for (int i = 0; i < vertices.Count; i++)
        {
            var (a, b) = (vertices[i], vertices[(i + 1) % vertices.Count]);
            if (a.Y <= p.Y != b.Y <= p.Y && p.X < a.X + (p.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X))
                crossNumber++;
        }
    }

    void Build()
    {
        var rect = RectTransform;
        var now = (rect.Size, rect.Pivot, fillPercent, fill, thickness, segements);
        if (now == built)
            return;
        built = now;
        innerVertices.Clear();
        outterVertices.Clear();
        float radius = rect.Pivot.X * rect.Width;
        int count = (int)(segements * fillPercent);
        for (int i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / segements);
            outterVertices.Add(new(cos * radius, sin * radius, 0));
            if (!fill)
                innerVertices.Add(new(cos * (radius - thickness), sin * (radius - thickness), 0));
        }
        outline = count < 2 ? null : Outline(fillPercent >= 1);
    }

    /// <summary>Around the outside, and back along the inside or to the middle.</summary>
    VectorPath Outline(bool isWhole)
    {
        corners.Clear();
        foreach (var corner in outterVertices)
            corners.Add(OnPaper(corner));
        if (isWhole && outterVertices.Count > 0)
            corners.Add(corners[0]);
        if (fill && !isWhole)
            corners.Add(OnPaper(Vector3.Zero));
        if (!fill && isWhole)
            corners.Add(OnPaper(innerVertices[0]));
        for (int i = innerVertices.Count - 1; i >= 0; i--)
            corners.Add(OnPaper(innerVertices[i]));
        return VectorPath.Polygon(CollectionsMarshal.AsSpan(corners));
    }

    Vector2 OnPaper(Vector3 corner)
    {
        var r = RectTransform.Rect;
        return new(corner.X - r.XMin, r.YMax - corner.Y);
    }
}
