using System.Globalization;

namespace Engine;

/// <summary>A point of a curve, with the steepness on its way in and out. An infinite steepness holds the value until the next key.</summary>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);

/// <summary>
/// A value over time through keys, smooth between them and constant outside. In text: "time value" or "time value in out" for each key,
/// parted by semicolons; keys without a steepness get one that runs smoothly through their neighbours.
/// </summary>
public sealed class AnimationCurve
{
    public static readonly AnimationCurve One = new(new CurveKey(0, 1));

    readonly CurveKey[] keys;

    public AnimationCurve(params CurveKey[] keys) => this.keys = [.. keys.OrderBy(k => k.Time)];

    public IReadOnlyList<CurveKey> Keys => keys;
    public float Length => keys.Length == 0 ? 0 : keys[^1].Time;

    /// <summary>A straight line between two points.</summary>
    public static AnimationCurve Line(float fromTime, float fromValue, float toTime, float toValue)
    {
        float slope = toTime == fromTime ? 0 : (toValue - fromValue) / (toTime - fromTime);
        return new(new CurveKey(fromTime, fromValue, slope, slope), new CurveKey(toTime, toValue, slope, slope));
    }

    public float Evaluate(float time)
    {
        if (keys.Length == 0)
            return 0;
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;
        int i = 1;
        while (keys[i].Time <= time)
            i++;
        var (a, b) = (keys[i - 1], keys[i]);
        if (!float.IsFinite(a.Out) || !float.IsFinite(b.In))
            return a.Value;
        float span = b.Time - a.Time;
        float t = (time - a.Time) / span;
        float back = 1 - t;
        return back * back * ((1 + 2 * t) * a.Value + t * span * a.Out) + t * t * ((3 - 2 * t) * b.Value - back * span * b.In);
    }

    public static AnimationCurve Parse(string text)
    {
        var rows = text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(n => float.Parse(n, CultureInfo.InvariantCulture)).ToArray())
            .OrderBy(row => row[0])
            .ToArray();
        var read = new CurveKey[rows.Length];
        for (int i = 0; i < rows.Length; i++)
        {
            if (rows[i].Length is not (2 or 4))
                throw new FormatException($"'{text}': a key is a time and a value, and a steepness in and out if wanted");
            float slope = Slope(rows[Math.Max(i - 1, 0)], rows[Math.Min(i + 1, rows.Length - 1)]);
            read[i] = rows[i].Length == 4 ? new(rows[i][0], rows[i][1], rows[i][2], rows[i][3]) : new(rows[i][0], rows[i][1], slope, slope);
        }
        return new(read);
    }

    public override string ToString()
        => string.Join("; ", keys.Select(k => string.Create(CultureInfo.InvariantCulture, $"{k.Time} {k.Value} {k.In} {k.Out}")));

    static float Slope(float[] before, float[] after) => after[0] == before[0] ? 0 : (after[1] - before[1]) / (after[0] - before[0]);
}
