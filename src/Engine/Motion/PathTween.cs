/*
 * Moves a transform along a path at a pace measured by length, not by number of points. `Begin`
 * lays out the corners and sums their distances; `Show` turns a share into a length, and `At`
 * finds the place there. `Begin` must run first, since it fills the arrays that the others read.
 */
using System.Numerics;

namespace Engine;

public enum PathKind
{
    /// <summary>Straight from point to point.</summary>
    Straight,
    /// <summary>A smooth curve through the points.</summary>
    Smooth,
}

/// <summary>Follows points from wherever the thing is, evenly over the whole length.</summary>
sealed class PathTween(Transform target, Vector3[] points, PathKind kind, double seconds) : Tween(seconds)
{
    const int PiecesOfACurve = 16;

    Vector3[] way;
    float[] passed;
    /// <summary>
    /// End index of the piece last used; the search starts here, so small steps cost little.
    /// </summary>
    int near;

    protected override void Begin()
    {
        var start = target.Position;
        // Relative points all count from the start, not from each other: start 5 with 1, 2 gives
        // 5, 6, 7.
        Vector3[] all = [start, .. IsRelative ? points.Select(p => p + start) : points];
        way = kind == PathKind.Straight ? all : Smooth(all);
        passed = new float[way.Length];
        // Pieces of 3 and 4 give 0, 3, 7; share 0.5 is then length 3.5, an eighth into the second.
        for (int i = 1; i < way.Length; i++)
            passed[i] = passed[i - 1] + Vector3.Distance(way[i - 1], way[i]);
    }

    protected override void Show(float share, int run)
    {
        var place = At(share * passed[^1]);
        if (Loop == Loop.Incremental)
            place += (way[^1] - way[0]) * run;
        target.Position = place;
    }

    Vector3 At(float length)
    {
        if (way.Length == 1)
            return way[0];
        near = Math.Clamp(near, 1, way.Length - 1);
        while (near < way.Length - 1 && passed[near] < length)
            near++;
        // Shares may also run backwards.
        while (near > 1 && passed[near - 1] > length)
            near--;
        float span = passed[near] - passed[near - 1];
        // Coinciding points give a span of zero, which must not divide.
        return span <= 0 ? way[near] : Vector3.Lerp(way[near - 1], way[near], (length - passed[near - 1]) / span);
    }

    /// <summary>A Catmull-Rom curve, cut into short straight pieces.</summary>
    static Vector3[] Smooth(Vector3[] p)
    {
        var fine = new Vector3[(p.Length - 1) * PiecesOfACurve + 1];
        fine[0] = p[0];
        for (int i = 1; i < p.Length; i++)
        {
            var (a, b) = (p[i - 1], p[i]);
            // The ends lack a neighbour, so one is mirrored: 0 and 10 give -10.
            var before = i > 1 ? p[i - 2] : a * 2 - b;
            var after = i + 1 < p.Length ? p[i + 1] : b * 2 - a;
            for (int k = 1; k <= PiecesOfACurve; k++)
            {
                float t = k / (float)PiecesOfACurve;
                fine[(i - 1) * PiecesOfACurve + k] =
                    (2 * a + (b - before) * t + (2 * before - 5 * a + 4 * b - after) * (t * t) + (3 * a - before - 3 * b + after) * (t * t * t)) / 2;
            }
        }
        return fine;
    }
}
