using System.Globalization;

namespace Engine;

/// <summary>From the least to the most: each one gets its own value in between. In text "0.5..1", or one number for all.</summary>
public readonly record struct ValueRange(float Min, float Max)
{
    public static implicit operator ValueRange(float value) => new(value, value);
    public static implicit operator ValueRange((float Min, float Max) ends) => new(ends.Min, ends.Max);

    public float At(float share) => Min + (Max - Min) * share;

    public static ValueRange Parse(string text)
    {
        int dots = text.IndexOf("..", StringComparison.Ordinal);
        return dots < 0 ? Number(text) : (Number(text[..dots]), Number(text[(dots + 2)..]));
    }

    static float Number(string text)
        => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number
            : throw new FormatException($"'{text}' is no number");
}
