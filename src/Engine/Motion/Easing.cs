namespace Engine;

/// <summary>The curves behind <see cref="Ease"/>. Each family is given by its way in; the way out is the same, turned about.</summary>
public static class Easing
{
    const float Overshoot = 1.70158f;

    /// <summary>How far a movement has come at a share of its time; some overshoot on their way.</summary>
    public static float At(Ease ease, float share)
    {
        if (ease == Ease.Unset)
            ease = Tween.DefaultEase;
        if (share <= 0)
            return 0;
        if (share >= 1)
            return 1;
        if (ease is Ease.Linear or Ease.Flash)
            return share;
        if (ease > Ease.Flash)
            ease = Ease.InQuad + (ease - Ease.InFlash);
        var (family, way) = Math.DivRem((int)ease - (int)Ease.InSine, 3);
        return way switch
        {
            0 => In(family, share),
            1 => 1 - In(family, 1 - share),
            _ => share < 0.5f ? In(family, share * 2) / 2 : 1 - In(family, 2 - share * 2) / 2,
        };
    }

    static float In(int family, float t) => family switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(1 - t * t),
        7 => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f),
        8 => t * t * ((Overshoot + 1) * t - Overshoot),
        _ => 1 - Bounce(1 - t),
    };

    static float Bounce(float t)
    {
        const float gravity = 7.5625f;
        return t switch
        {
            < 1 / 2.75f => gravity * t * t,
            < 2 / 2.75f => gravity * (t -= 1.5f / 2.75f) * t + 0.75f,
            < 2.5f / 2.75f => gravity * (t -= 2.25f / 2.75f) * t + 0.9375f,
            _ => gravity * (t -= 2.625f / 2.75f) * t + 0.984375f,
        };
    }
}
