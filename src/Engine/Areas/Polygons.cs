using System.Numerics;

namespace Engine;

/// <summary>Questions about closed outlines.</summary>
public static class Polygons
{
    /// <summary>Whether a line from the point to the right crosses the outline an odd number of times.</summary>
    public static bool Contains(IReadOnlyList<Vector2> outline, Vector2 p)
    {
        bool inside = false;
        for (int i = 0, before = outline.Count - 1; i < outline.Count; before = i++)
        {
            var (a, b) = (outline[before], outline[i]);
            if (a.Y <= p.Y != b.Y <= p.Y && p.X < a.X + (p.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X))
                inside = !inside;
        }
        return inside;
    }

    /// <summary>How far a point is from the nearest edge.</summary>
    internal static float Distance(List<Vector2> outline, Vector2 p)
    {
        float least = float.PositiveInfinity;
        for (int i = 0, before = outline.Count - 1; i < outline.Count; before = i++)
        {
            var (a, along) = (outline[before], outline[i] - outline[before]);
            float t = along == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(p - a, along) / along.LengthSquared(), 0, 1);
            least = MathF.Min(least, Vector2.Distance(p, a + along * t));
        }
        return least;
    }

    internal static bool Overlap(List<Vector2> a, List<Vector2> b)
    {
        if (a.Count == 0 || b.Count == 0)
            return false;
        if (Contains(a, b[0]) || Contains(b, a[0]))
            return true;
        for (int i = 0, before = a.Count - 1; i < a.Count; before = i++)
            if (Meet(b, a[before], a[i] - a[before]) <= 1)
                return true;
        return false;
    }

    /// <summary>How often a direction fits between a point and the first edge that lies that way; infinite when there is none.</summary>
    internal static float Meet(List<Vector2> outline, Vector2 from, Vector2 direction)
    {
        float first = float.PositiveInfinity;
        for (int i = 0, before = outline.Count - 1; i < outline.Count; before = i++)
        {
            var edge = outline[i] - outline[before];
            var to = outline[before] - from;
            float turn = Cross(direction, edge);
            if (turn == 0)
                continue;
            float far = Cross(to, edge) / turn;
            float along = Cross(to, direction) / turn;
            if (far >= 0 && along is >= 0 and <= 1)
                first = MathF.Min(first, far);
        }
        return first;
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
