using System.Numerics;

namespace Engine;

/// <summary>Swings a value about where it was and ends exactly there: a punch in one direction, or a shake in changing ones.</summary>
sealed class SwingTween(Transform target, Func<Transform, Vector3> get, Action<Transform, Vector3> set, Vector3 strength, double seconds) : Tween(seconds)
{
    /// <summary>Turning points in a second.</summary>
    internal int Vibrato = 10;
    /// <summary>For a punch: how far it swings to the other side, as a share of the strength.</summary>
    internal float Elasticity = 1;
    internal bool IsShake;
    /// <summary>For a shake: how many degrees a swing may stray from the line of the one before.</summary>
    internal float Randomness = 90;
    internal bool FadesOut = true;

    static int seeds;

    readonly int seed = ++seeds;
    Vector3 rest;

    static SwingTween() => Frame.Resetting += static () => seeds = 0;

    protected override void Begin() => rest = get(target);

    protected override void Show(float share, int run)
    {
        int turns = Math.Max(2, (int)(Vibrato * Duration + 0.001));
        float at = Math.Clamp(share, 0, 1) * turns;
        int swing = Math.Min((int)at, turns - 1);
        float part = at - swing;
        // Quick away from each turning point, slow towards the next.
        part = 1 - (1 - part) * (1 - part);
        set(target, rest + Vector3.Lerp(Turn(swing, turns), Turn(swing + 1, turns), part));
    }

    protected override float Eased(float share) => Curve is null && Ease == Ease.Unset ? share : base.Eased(share);

    /// <summary>How far from rest a turning point lies; the first and the last are at rest.</summary>
    Vector3 Turn(int index, int turns)
    {
        if (index == 0 || index == turns)
            return Vector3.Zero;
        float left = FadesOut ? 1 - (index - 1) / (float)turns : 1;
        if (!IsShake)
            return strength * left * (index % 2 == 1 ? 1 : -Elasticity);
        float stray = (Chance(index) * 2 - 1) * Randomness * MathF.PI / 180;
        var way = new Vector3(MathF.Cos(MathF.PI / 4 + stray), MathF.Sin(MathF.PI / 4 + stray), MathF.Cos(stray));
        return strength * way * (index % 2 == 1 ? left : -left);
    }

    /// <summary>From 0 to 1, always the same for a turning point of this tween.</summary>
    float Chance(int index)
    {
        uint h = (uint)(seed * 7919 + index) * 2654435761;
        h = (h ^ h >> 15) * 2246822519;
        return (h >> 8 & 0xFFFF) / 65535f;
    }
}
