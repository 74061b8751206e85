using System.Numerics;

namespace Engine;

/// <summary>A turned box: its middle and the way from there to the middle of three sides.</summary>
readonly record struct TurnedBox(Vector3 Middle, Vector3 X, Vector3 Y, Vector3 Z)
{
    internal TurnedBox(Vector3 middle, Vector3 halfSize, Quaternion turn)
        : this(middle, Vector3.Transform(new(halfSize.X, 0, 0), turn), Vector3.Transform(new(0, halfSize.Y, 0), turn),
        Vector3.Transform(new(0, 0, halfSize.Z), turn)) { }

    /// <summary>Two boxes are apart when some side of one, or some pair of edges, has both on different sides of it.</summary>
    internal bool Overlaps(in TurnedBox other)
    {
        var between = other.Middle - Middle;
        ReadOnlySpan<Vector3> mine = [X, Y, Z];
        ReadOnlySpan<Vector3> theirs = [other.X, other.Y, other.Z];
        foreach (var a in mine)
        {
            if (IsApart(a, between, other))
                return false;
            foreach (var b in theirs)
                if (IsApart(Vector3.Cross(a, b), between, other))
                    return false;
        }
        foreach (var b in theirs)
            if (IsApart(b, between, other))
                return false;
        return true;
    }

    bool IsApart(Vector3 along, Vector3 between, in TurnedBox other)
        => along.LengthSquared() > 1e-10f && MathF.Abs(Vector3.Dot(between, along)) > Reach(along) + other.Reach(along);

    float Reach(Vector3 along)
        => MathF.Abs(Vector3.Dot(X, along)) + MathF.Abs(Vector3.Dot(Y, along)) + MathF.Abs(Vector3.Dot(Z, along));
}
