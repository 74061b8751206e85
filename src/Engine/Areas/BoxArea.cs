/*
 * Gives Area a rectangle of four corners around Offset; a new Size marks the outline for
 * rebuilding.
 */
using System.Numerics;

namespace Engine;

public sealed class BoxArea : CentredArea
{
    [State] Vector2 size = Vector2.One;

    public Vector2 Size
    {
        get => size;
        set
        {
            size = value;
            Reshape();
        }
    }

    protected override void Draw(List<Vector2> corners)
    {
        var half = size / 2;
        // Corners go round the edge, since neighbours are joined into sides.
        corners.Add(Offset - half);
        corners.Add(Offset + new Vector2(-half.X, half.Y));
        corners.Add(Offset + half);
        corners.Add(Offset + new Vector2(half.X, -half.Y));
    }
}
