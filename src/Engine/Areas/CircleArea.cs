using System.Numerics;

namespace Engine;

public sealed class CircleArea : Area
{
    const int Corners = 24;

    [State] float radius = 0.5f;
    [State] Vector2 offset;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            Reshape();
        }
    }

    /// <summary>From the object's origin to the middle of the circle.</summary>
    public Vector2 Offset
    {
        get => offset;
        set
        {
            offset = value;
            Reshape();
        }
    }

    protected override void Draw(List<Vector2> corners)
    {
        for (int i = 0; i < Corners; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Corners);
            corners.Add(offset + new Vector2(cos, sin) * radius);
        }
    }
}
