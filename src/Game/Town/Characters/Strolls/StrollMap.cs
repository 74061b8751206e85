/// <summary>The ways of a stroll. A point's id is its place in the list.</summary>
public sealed class StrollMap(List<CharacterPoint> points)
{
    /// <summary>The points at which there is something to do.</summary>
    public List<int> Destinations { get; } = [.. points.Where(static point => point.ActionID.Count > 0).Select(static point => point.PointID)];

    /// <summary>Why it can't be walked; null when it can.</summary>
    public string Fault()
    {
        if (points.Index().Any(point => point.Item.PointID != point.Index || point.Item.ToPoint.Exists(to => to < 0 || to >= points.Count)))
            return "its points are not numbered from 0, or lead nowhere";
        if (Destinations.Count == 0)
            return "it has no destination";
        return points.Exists(from => Dijkstra(from.PointID) is var last && Destinations.Exists(to => last[to] < 0)) ? "a destination is out of reach" : null;
    }

    public int GetBorderPointID(Vector3 place) => points.MinBy(point => Vector2.DistanceSquared(point.Point.AsVector2(), place.AsVector2()))?.PointID ?? 0;

    /// <summary>The shortest way, from its end back to its beginning.</summary>
    public List<int> GetPath(int begin, int end)
    {
        int[] last = Dijkstra(begin);
        List<int> path = [end];
        do
            path.Add(last[path[^1]]);
        while (path[^1] != begin);
        return path;
    }

    /// <summary>For each point the one before it on the shortest way there; -1 without a way.</summary>
    int[] Dijkstra(int begin)
    {
        int[] last = [.. points.Select(static _ => -1)];
        float[] length = [.. points.Select(static _ => float.PositiveInfinity)];
        (last[begin], length[begin]) = (begin, 0);
        // Backwards, so that of equally near points the later one is settled first.
        var open = Enumerable.Range(0, points.Count).Reverse().ToList();
        while (open.Count > 0)
        {
            int here = open.MinBy(id => length[id]);
            open.Remove(here);
            foreach (int to in points[here].ToPoint)
                if (length[here] + Vector3.Distance(points[here].Point, points[to].Point) is var way && way < length[to])
                    (last[to], length[to]) = (here, way);
        }
        return last;
    }
}
