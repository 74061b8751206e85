using System.Numerics;

namespace Engine;

/// <summary>Ways to follow a goal that may move on at any time.</summary>
public static class Smooth
{
    /// <summary>
    /// One step towards a goal like a spring that never swings: soft at both ends, there in about <paramref name="time"/> seconds.
    /// Keep the speed from step to step.
    /// </summary>
    public static float Damp(float now, float goal, ref float speed, float time, float step)
    {
        if (step <= 0)
            return now;
        float stiffness = 2 / MathF.Max(0.0001f, time);
        float decay = MathF.Exp(-stiffness * step);
        float away = now - goal;
        float pull = (speed + stiffness * away) * step;
        speed = (speed - stiffness * pull) * decay;
        return goal + (away + pull) * decay;
    }

    public static Vector3 Damp(Vector3 now, Vector3 goal, ref Vector3 speed, float time, float step)
        => new(Damp(now.X, goal.X, ref speed.X, time, step), Damp(now.Y, goal.Y, ref speed.Y, time, step), Damp(now.Z, goal.Z, ref speed.Z, time, step));
}
