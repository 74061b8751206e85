using System.Numerics;

namespace Engine;

/// <summary>An area with any number of corners.</summary>
public sealed class PolygonArea : Area
{
    [State] Vector2[] points = [];

    /// <summary>The corners in the object's own space. Set the whole list to change one.</summary>
    public Vector2[] Points
    {
        get => points;
        set
        {
            points = value ?? [];
            Reshape();
        }
    }

    protected override void Draw(List<Vector2> corners) => corners.AddRange(points);
}
