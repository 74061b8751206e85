using System.Numerics;

namespace Engine;

public sealed class BoxArea : Area
{
    [State] Vector2 size = Vector2.One;
    [State] Vector2 offset;

    public Vector2 Size
    {
        get => size;
        set
        {
            size = value;
            Reshape();
        }
    }

    /// <summary>From the object's origin to the middle of the box.</summary>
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
        var half = size / 2;
        corners.Add(offset - half);
        corners.Add(offset + new Vector2(-half.X, half.Y));
        corners.Add(offset + half);
        corners.Add(offset + new Vector2(half.X, -half.Y));
    }
}
