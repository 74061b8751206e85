/*
 * Answers what value a track has at a time, either from keys or from a curve whose single number
 * is spread over all parts of T. Read turns loosely typed input into a T.
 */
using System.Numerics;

namespace Engine;

/// <summary>The value of a property at any time of a clip. Numbers, vectors and colours glide from key to key; everything else holds until the next.</summary>
sealed class TrackValues<T>
{
    static readonly bool glides = Blend<T>.Mix is not null && typeof(T) != typeof(int);
    static readonly Func<float, T> spread = Spread() as Func<float, T>;

    /// <summary>
    /// All three run in parallel, with times ascending. An ease belongs to the key it leads to, so
    /// the first is never used.
    /// </summary>
    readonly float[] times;
    readonly T[] values;
    readonly Ease[] eases;
    readonly AnimationCurve curve;

    internal TrackValues(float[] times, T[] values, Ease[] eases) => (this.times, this.values, this.eases) = (times, values, eases);

    internal TrackValues(AnimationCurve curve)
    {
        if (spread is null)
            throw new FormatException($"a {typeof(T).Name} can't follow a curve");
        this.curve = curve;
    }

    internal T At(float time)
    {
        if (curve is not null)
            return spread(curve.Evaluate(time));
        // Counts the keys at or before the time. Of keys at the same time the last wins, and the
        // division below never meets a zero span.
        int next = 0;
        while (next < times.Length && times[next] <= time)
            next++;
        if (next == 0)
            return values[0];
        // Whole numbers hold unless the next key names an ease; then they are mixed too.
        if (next == times.Length || eases[next] == Ease.Unset && !glides || Blend<T>.Mix is null)
            return values[next - 1];
        // Between keys at 1 and 3, time 2 gives 0.5.
        float share = (time - times[next - 1]) / (times[next] - times[next - 1]);
        return Blend<T>.Mix(values[next - 1], values[next], Easing.At(eases[next] == Ease.Unset ? Ease.InOutSine : eases[next], share));
    }

    internal static T Read(object value)
    {
        if (value is T ready)
            return ready;
        if (typeof(T) == typeof(Sprite))
            return (T)(object)(string.IsNullOrEmpty((string)value) ? null : Assets.Load<Sprite>((string)value));
        // Invariant text keeps the decimal point whatever the system's language.
        return (T)Values.Read(FormattableString.Invariant($"{value}"), typeof(T));
    }

    static Delegate Spread() => default(T) switch
    {
        float => static (float v) => v,
        int => static (float v) => (int)MathF.Round(v),
        Vector2 => static (float v) => new Vector2(v),
        Vector3 => static (float v) => new Vector3(v),
        _ => null,
    };
}
