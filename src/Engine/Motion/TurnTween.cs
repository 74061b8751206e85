using System.Numerics;

namespace Engine;

/// <summary>Turns a thing the shortest way round.</summary>
sealed class TurnTween(Transform target, Vector3 degrees, bool isLocal, double seconds) : Tween(seconds)
{
    Quaternion from, to;

    protected override void Begin()
    {
        from = isLocal ? target.LocalRotation : target.Rotation;
        to = Angles.ToQuaternion(degrees);
        if (IsRelative)
            to = from * to;
    }

    protected override void Show(float share, int run)
    {
        if (share == 1 && isLocal && !IsRelative)
        {
            // Read back, the angles are those that were asked for.
            target.LocalEulerAngles = degrees;
            return;
        }
        var turn = Quaternion.Slerp(from, to, Loop == Loop.Incremental ? share + run : share);
        if (isLocal)
            target.LocalRotation = turn;
        else
            target.Rotation = turn;
    }
}
