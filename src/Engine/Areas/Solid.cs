using System.Numerics;

namespace Engine;

/// <summary>A box with depth on an object, turned and scaled with it: a building, a guest to tap on.</summary>
public sealed class Solid : Component
{
    static int count;

    public Vector3 Size = Vector3.One;
    /// <summary>From the object's origin to the middle of the box.</summary>
    public Vector3 Offset;

    internal int Number { get; private set; }

    protected override void OnCreate() => Number = ++count;
    protected override void OnEnable() => Solids.Add(this);
    protected override void OnDisable() => Solids.Active.Remove(this);

    /// <summary>Where a ray first meets it, in lengths of the direction; 0 when it begins inside, infinite when it misses.</summary>
    public float Meet(Vector3 from, Vector3 direction)
    {
        if (!Matrix4x4.Invert(Transform.LocalToWorld, out var back))
            return float.PositiveInfinity;
        from = Vector3.Transform(from, back) - Offset;
        direction = Vector3.TransformNormal(direction, back);
        float enter = 0;
        float leave = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            float half = Size[axis] / 2;
            if (direction[axis] == 0)
            {
                if (MathF.Abs(from[axis]) > half)
                    return float.PositiveInfinity;
                continue;
            }
            float a = (-half - from[axis]) / direction[axis];
            float b = (half - from[axis]) / direction[axis];
            enter = MathF.Max(enter, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
        }
        return enter <= leave ? enter : float.PositiveInfinity;
    }

    /// <summary>Middle and half edges in the world.</summary>
    internal TurnedBox InWorld()
    {
        var m = Transform.LocalToWorld;
        var half = Size / 2;
        return new(Vector3.Transform(Offset, m), new Vector3(m.M11, m.M12, m.M13) * half.X,
            new Vector3(m.M21, m.M22, m.M23) * half.Y, new Vector3(m.M31, m.M32, m.M33) * half.Z);
    }
}
