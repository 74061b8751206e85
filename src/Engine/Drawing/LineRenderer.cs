using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A line through points of the object's own space, round at its ends and bends.</summary>
public sealed class LineRenderer : Renderable
{
    static readonly List<Vector2> drawn = [];

    public List<Vector3> Points = [];
    public float Width = 0.1f;
    public Color Color = Color.White;

    public void SetPoints(IEnumerable<Vector3> points)
    {
        Points.Clear();
        Points.AddRange(points);
    }

    protected internal override void Paint(Painter painter)
    {
        drawn.Clear();
        foreach (var p in Points)
            drawn.Add(new(p.X * 100, -p.Y * 100));
        if (drawn.Count > 1)
            painter.Line(CollectionsMarshal.AsSpan(drawn), Width * 100, Color);
    }
}
