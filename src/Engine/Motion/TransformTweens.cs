using System.Numerics;

namespace Engine;

/// <summary>Movements of place, turn and scale.</summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform t, Vector3 world, double seconds)
        => Make(t, static t => t.Position, static (t, v) => t.Position = v, world, seconds);

    public static Tween MoveYTo(this Transform t, float y, double seconds)
        => Make(t, static t => t.Position.Y, static (t, v) => t.Position = t.Position with { Y = v }, y, seconds);

    public static Tween LocalMoveTo(this Transform t, Vector3 local, double seconds)
        => Make(t, static t => t.LocalPosition, static (t, v) => t.LocalPosition = v, local, seconds);

    public static Tween LocalMoveXTo(this Transform t, float x, double seconds)
        => Make(t, static t => t.LocalPosition.X, static (t, v) => t.LocalPosition = t.LocalPosition with { X = v }, x, seconds);

    public static Tween LocalMoveYTo(this Transform t, float y, double seconds)
        => Make(t, static t => t.LocalPosition.Y, static (t, v) => t.LocalPosition = t.LocalPosition with { Y = v }, y, seconds);

    public static Tween AnchoredMoveTo(this RectTransform t, Vector2 place, double seconds)
        => Make(t, static t => t.AnchoredPosition, static (t, v) => t.AnchoredPosition = v, place, seconds);

    public static Tween AnchoredMoveXTo(this RectTransform t, float x, double seconds)
        => Make(t, static t => t.AnchoredPosition.X, static (t, v) => t.AnchoredPosition = t.AnchoredPosition with { X = v }, x, seconds);

    public static Tween AnchoredMoveYTo(this RectTransform t, float y, double seconds)
        => Make(t, static t => t.AnchoredPosition.Y, static (t, v) => t.AnchoredPosition = t.AnchoredPosition with { Y = v }, y, seconds);

    /// <summary>Gives the rectangle another size and leaves its anchors.</summary>
    public static Tween SizeTo(this RectTransform t, Vector2 size, double seconds)
        => Make(t, static t => t.Size, static (t, v) => t.SetSize(v), size, seconds);

    /// <summary>Follows world points from wherever it is, at an even pace over the whole length.</summary>
    public static Tween MoveAlong(this Transform t, Vector3[] points, double seconds, PathKind kind = PathKind.Straight)
        => new PathTween(t, points, kind, seconds) { Target = t };

    /// <summary>Hops to a world point in arcs as high as the power says.</summary>
    public static Tween JumpTo(this Transform t, Vector3 world, float power, int count, double seconds)
        => new JumpTween(t, world, power, count, false, seconds) { Target = t };

    public static Tween LocalJumpTo(this Transform t, Vector3 local, float power, int count, double seconds)
        => new JumpTween(t, local, power, count, true, seconds) { Target = t };

    public static Tween ScaleTo(this Transform t, float scale, double seconds) => t.ScaleTo(new Vector3(scale), seconds);

    public static Tween ScaleTo(this Transform t, Vector3 scale, double seconds)
        => Make(t, static t => t.LocalScale, static (t, v) => t.LocalScale = v, scale, seconds);

    /// <summary>Turns to world angles, the shortest way round.</summary>
    public static Tween TurnTo(this Transform t, Vector3 degrees, double seconds) => new TurnTween(t, degrees, false, seconds) { Target = t };

    public static Tween LocalTurnTo(this Transform t, Vector3 degrees, double seconds) => new TurnTween(t, degrees, true, seconds) { Target = t };

    public static Tween LocalTurnTo(this Transform t, float degrees, double seconds) => t.LocalTurnTo(new Vector3(0, 0, degrees), seconds);

    /// <summary>Turns to local angles number by number: -1080 is three full turns to the right.</summary>
    public static Tween SpinTo(this Transform t, Vector3 degrees, double seconds)
        => Make(t, static t => t.LocalEulerAngles, static (t, v) => t.LocalEulerAngles = v, degrees, seconds);

    public static Tween SpinTo(this Transform t, float degrees, double seconds) => t.SpinTo(new Vector3(0, 0, degrees), seconds);

    /// <summary>A knock in one direction that swings out. Vibrato counts the turning points in a second, elasticity is the share of the swing back.</summary>
    public static Tween PunchPosition(this Transform t, Vector3 strength, double seconds, int vibrato = 10, float elasticity = 1)
        => new SwingTween(t, getPlace, setPlace, strength, seconds) { Target = t, Vibrato = vibrato, Elasticity = elasticity };

    public static Tween PunchScale(this Transform t, Vector3 strength, double seconds, int vibrato = 10, float elasticity = 1)
        => new SwingTween(t, getScale, setScale, strength, seconds) { Target = t, Vibrato = vibrato, Elasticity = elasticity };

    /// <summary>Trembles and ends where it was. Randomness is how many degrees a swing may stray from the one before.</summary>
    public static Tween ShakePosition(this Transform t, double seconds, Vector3 strength, int vibrato = 10, float randomness = 90, bool fadesOut = true)
        => Shake(new(t, getPlace, setPlace, strength, seconds), t, vibrato, randomness, fadesOut);

    public static Tween ShakeScale(this Transform t, double seconds, float strength = 1, int vibrato = 10, float randomness = 90, bool fadesOut = true)
        => Shake(new(t, getScale, setScale, new(strength), seconds), t, vibrato, randomness, fadesOut);

    /// <summary>Half the height of what the camera sees.</summary>
    public static Tween SizeTo(this Camera c, float size, double seconds)
        => Make(c, static c => c.OrthographicSize, static (c, v) => c.OrthographicSize = v, size, seconds);

    static readonly Func<Transform, Vector3> getPlace = static t => t.LocalPosition;
    static readonly Func<Transform, Vector3> getScale = static t => t.LocalScale;
    static readonly Action<Transform, Vector3> setPlace = static (t, v) => t.LocalPosition = v;
    static readonly Action<Transform, Vector3> setScale = static (t, v) => t.LocalScale = v;

    static Tween Shake(SwingTween swing, Transform t, int vibrato, float randomness, bool fadesOut)
    {
        (swing.Target, swing.IsShake, swing.Vibrato, swing.Randomness, swing.FadesOut) = (t, true, vibrato, randomness, fadesOut);
        return swing;
    }

    static Tween Make<TOwner, T>(TOwner owner, Func<TOwner, T> get, Action<TOwner, T> set, T end, double seconds)
        => new ValueTween<TOwner, T>(owner, get, set, end, seconds) { Target = owner };
}
