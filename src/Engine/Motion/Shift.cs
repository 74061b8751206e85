using System.Numerics;

namespace Engine;

/// <summary>How far clips have pushed something from its place. Whoever else moves it meanwhile is not overruled.</summary>
sealed class Shift(Transform of)
{
    Vector3 by, left = of.LocalPosition;

    internal static Slot Of(Transform t)
    {
        var shift = new Shift(t);
        return new Slot<Shift, Vector3>(shift, static s => s.by, static (s, v) => s.Push(v)) { Owner = t, Begun = shift.Settle };
    }

    void Push(Vector3 to)
    {
        of.LocalPosition += to - by;
        (by, left) = (to, of.LocalPosition);
    }

    /// <summary>What has been put elsewhere since the last clip stands at its place again.</summary>
    void Settle()
    {
        if (Vector3.DistanceSquared(of.LocalPosition, left) > 0.01f)
            by = Vector3.Zero;
    }
}
