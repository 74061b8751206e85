/*
 * Holds a colour as four floats, mixes and multiplies it, reads it from text and turns it into
 * Skia's bytes. Values are not held to 0 to 1 until ToSkia, so sums in between may run outside
 * that range.
 */
using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>Red, green, blue and opacity, each from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);
    public static readonly Color Grey = new(0.5f, 0.5f, 0.5f);
    public static readonly Color Red = new(1, 0, 0);
    public static readonly Color Green = new(0, 1, 0);
    public static readonly Color Blue = new(0, 0, 1);
    public static readonly Color Yellow = new(1, 1, 0);

    public Color WithAlpha(float a) => this with { A = a };

    /// <summary>
    /// A t outside 0 to 1 is not clamped and runs on past a or b.
    /// </summary>
    public static Color Lerp(Color a, Color b, float t)
        => new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    /// <summary>
    /// Multiplies opacity too, so White as a tint changes nothing.
    /// </summary>
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>"#RRGGBB", "#RRGGBBAA" or a plain name such as "white".</summary>
    public static Color Parse(string text) => TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is no colour");

    /// <summary>
    /// On failure the result is false and the colour Black, for null and empty text as well. Names
    /// ignore case.
    /// </summary>
    public static bool TryParse(string text, out Color color)
    {
        color = Black;
        if (string.IsNullOrEmpty(text))
            return false;
        if (text[0] != '#')
        {
            var named = text.ToLowerInvariant() switch
            {
                "white" => White,
                "black" => Black,
                "clear" => Clear,
                "grey" or "gray" => Grey,
                "red" => Red,
                "green" => Green,
                "blue" => Blue,
                "yellow" => Yellow,
                _ => (Color?)null,
            };
            color = named ?? Black;
            return named.HasValue;
        }
        if (text.Length is not (7 or 9) || !uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint rgba))
            return false;
        // Six digits get full opacity as their lowest byte: #FF8000 becomes 0xFF8000FF, the same
        // layout as eight digits.
        if (text.Length == 7)
            rgba = rgba << 8 | 0xFF;
        color = new((rgba >> 24) / 255f, (rgba >> 16 & 255) / 255f, (rgba >> 8 & 255) / 255f, (rgba & 255) / 255f);
        return true;
    }

    internal SKColor ToSkia(float alpha = 1) => new(Byte(R), Byte(G), Byte(B), Byte(A * alpha));

    /// <summary>
    /// Clamps first so that the cast cannot overflow, then adds a half to round: 0.5 gives 127.5 +
    /// 0.5 = 128.
    /// </summary>
    static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
}
