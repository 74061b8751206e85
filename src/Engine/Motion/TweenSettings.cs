namespace Engine;

/// <summary>What can be said about any movement, in one breath with making it.</summary>
public static class TweenSettings
{
    public static T SetEase<T>(this T tween, Ease ease) where T : Tween
    {
        (tween.Ease, tween.Curve) = (ease, null);
        return tween;
    }

    /// <summary>Follows a curve: its value 0 is the start, 1 the end.</summary>
    public static T SetEase<T>(this T tween, AnimationCurve curve) where T : Tween
    {
        tween.Curve = curve;
        return tween;
    }

    public static T SetDelay<T>(this T tween, double seconds) where T : Tween
    {
        tween.Delay = seconds;
        return tween;
    }

    /// <summary>Runs several times; -1 is without end. The delay comes once, at the beginning.</summary>
    public static T SetLoops<T>(this T tween, int runs, Loop loop = Loop.Restart) where T : Tween
    {
        (tween.Runs, tween.Loop) = (runs, loop);
        return tween;
    }

    /// <summary>The end value counts from wherever the thing is when the movement begins.</summary>
    public static T SetRelative<T>(this T tween, bool relative = true) where T : Tween
    {
        tween.IsRelative = relative;
        return tween;
    }

    /// <summary>Goes on at its own pace while the game's time runs slower or stands still.</summary>
    public static T SetUnscaled<T>(this T tween, bool unscaled = true) where T : Tween
    {
        tween.IsUnscaled = unscaled;
        return tween;
    }

    /// <summary>Whose end ends the movement too, and who it can be killed by. Movements of things have theirs already.</summary>
    public static T SetTarget<T>(this T tween, object target) where T : Tween
    {
        tween.Target = target;
        return tween;
    }

    /// <summary>The movement begins, after its delay.</summary>
    public static T OnBegin<T>(this T tween, Action call) where T : Tween
    {
        tween.Begun += call;
        return tween;
    }

    /// <summary>Every step, after the value is set.</summary>
    public static T OnStep<T>(this T tween, Action call) where T : Tween
    {
        tween.Moved += call;
        return tween;
    }

    /// <summary>One of several runs is over and the next begins.</summary>
    public static T OnLoop<T>(this T tween, Action call) where T : Tween
    {
        tween.Looped += call;
        return tween;
    }

    /// <summary>In the tick that reaches the end, after the end value is set. Never for what was killed or has lost its target.</summary>
    public static T OnComplete<T>(this T tween, Action call) where T : Tween
    {
        tween.Completed += call;
        return tween;
    }

    /// <summary>However it ends: complete, killed, or because its target is gone. At the end of the tick's movements, after <see cref="OnComplete"/>.</summary>
    public static T OnEnd<T>(this T tween, Action call) where T : Tween
    {
        tween.Ended += call;
        return tween;
    }

    /// <summary>Stops all movements of this object or component.</summary>
    public static void KillTweens(this EngineObject target, bool complete = false) => Tween.KillAll(target, complete);
}
