using System.Numerics;

namespace Engine;

/// <summary>Angles in degrees to turns and back. A turn is made about z first, then x, then y.</summary>
public static class Angles
{
    const float ToRadians = MathF.PI / 180;

    public static Quaternion ToQuaternion(Vector3 degrees)
        => Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Vector3 FromQuaternion(Quaternion q)
    {
        float sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        Vector3 turn;
        if (MathF.Abs(sinX) > 0.99999f)
            turn = new(MathF.CopySign(MathF.PI / 2, sinX), 2 * MathF.Atan2(q.Y, q.W), 0);
        else
            turn = new(
                MathF.Asin(sinX),
                MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y)),
                MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z)));
        return Wrap(turn / ToRadians);
    }

    /// <summary>Each angle between 0 and 360.</summary>
    public static Vector3 Wrap(Vector3 degrees) => new(Wrap(degrees.X), Wrap(degrees.Y), Wrap(degrees.Z));

    public static float Wrap(float degrees)
    {
        float rest = degrees % 360;
        return rest < 0 ? rest + 360 : rest;
    }

    /// <summary>The way from one angle to another over the shorter side, between -180 and 180.</summary>
    public static float Shortest(float from, float to)
    {
        float way = Wrap(to - from);
        return way > 180 ? way - 360 : way;
    }
}
