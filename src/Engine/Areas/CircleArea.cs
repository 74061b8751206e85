/*
 * Stands in for a circle with a polygon of 24 corners, rebuilt after Radius changes.
 */
using System.Numerics;

namespace Engine;

public sealed class CircleArea : CentredArea
{
    const int Corners = 24;

    [State] float radius = 0.5f;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            Reshape();
        }
    }

    protected override void Draw(List<Vector2> corners)
    {
        for (int i = 0; i < Corners; i++)
        {
            // Steps of 15 degrees; corners lie on the circle, sides slightly inside it.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Corners);
            corners.Add(Offset + new Vector2(cos, sin) * radius);
        }
    }
}
