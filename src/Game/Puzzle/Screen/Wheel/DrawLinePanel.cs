/// <summary>Draws a line that bends softly through its points.</summary>
public sealed class DrawLinePanel : Component
{
    const int PiecesOfABend = 20;
    /// <summary>How far a point bends the line to both sides.</summary>
    const float Reach = 30;

    [Optional] public LineRenderer mLineRenderer;

    protected override void OnCreate()
    {
        mLineRenderer ??= GetComponent<LineRenderer>();
        mLineRenderer?.Points.Clear();
    }

    /// <summary>Two points are joined straight.</summary>
    public void SetDraw(List<Vector3> vec)
    {
        GameObject.SetActive(true);
        mLineRenderer.SetPoints(vec.Count < 3 ? vec : Smooth(vec));
    }

    public void Clear() => GameObject.SetActive(false);

    /// <returns>Points along the curve that the given ones pull at; null when there are fewer than two.</returns>
    public List<Vector3> GetDrawBezirPoints(List<Vector3> pointArray, int section)
    {
        int n = pointArray.Count - 1;
        if (n < 1)
            return null;
        int nj = CalculateJ(n);
        var points = new List<Vector3>(section + 2);
        for (int i = 0; i <= section; i++)
            points.Add(CalculateP(n, nj, i * (1f / section), pointArray));
        // Rounding must not keep the line from its end.
        points.Add(CalculateP(n, nj, 1, pointArray));
        return points;
    }

    /// <summary>The point at a share of the curve's way.</summary>
    public Vector3 CalculateP(int n, int nj, float tt, List<Vector3> pointArray)
    {
        var point = Vector3.Zero;
        for (int i = 0; i <= n; i++)
            point += (float)(nj / (CalculateJ(i) * CalculateJ(n - i)) * Math.Pow(1 - tt, n - i) * Math.Pow(tt, i)) * pointArray[i];
        return point;
    }

    /// <summary>1 × 2 × … × v.</summary>
    public int CalculateJ(int v) => v <= 1 ? 1 : v * CalculateJ(v - 1);

    List<Vector3> Smooth(List<Vector3> points)
    {
        var line = new List<Vector3>();
        for (int i = 0; i < points.Count - 1; i++)
        {
            List<Vector3> bend = [points[i]];
            if (i > 0)
                bend.Add(points[i] + Reach * Tangent(points, i));
            if (i < points.Count - 2)
                bend.Add(points[i + 1] - Reach * Tangent(points, i + 1));
            bend.Add(points[i + 1]);
            line.AddRange(GetDrawBezirPoints(bend, PiecesOfABend));
        }
        return line;
    }

    static Vector3 Tangent(List<Vector3> points, int at) => Direction(Direction(points[at] - points[at - 1]) + Direction(points[at + 1] - points[at]));

    static Vector3 Direction(Vector3 way) => way == Vector3.Zero ? way : Vector3.Normalize(way);
}
