using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>How colours turn in the light, in the shade, with age and at dusk.</summary>
static class Tones
{
    internal static readonly SKColor Sun = new(0xFFFFF8DE), Shadow = new(0xFF4A2030), White = new(0xFFFFFAF0);
    static readonly SKColor dusk = new(0xFF6B3848), dust = new(0xFFF5EAD6), night = new(0xFF949EEA);

    public static SKColor Mix(SKColor a, SKColor b, float t) => new(Step(a.Red, b.Red, t), Step(a.Green, b.Green, t), Step(a.Blue, b.Blue, t), a.Alpha);

    public static SKColor Light(SKColor c, float t) => Mix(c, Sun, t);

    /// <summary>Multiplies by dusk, so that shade stays warm and never turns grey.</summary>
    public static SKColor Dark(SKColor c, float t) => Mix(c, Times(c, dusk), t);

    public static SKColor Tone(SKColor c, float t) => t > 0 ? Light(c, t) : Dark(c, -t);

    /// <summary>Takes colour away but keeps light and dark apart, so that run-down things still read.</summary>
    internal static SKColor Aged(SKColor c)
    {
        byte grey = (byte)(.3f * c.Red + .59f * c.Green + .11f * c.Blue);
        return Times(Mix(c, new(grey, grey, grey), .3f), dust);
    }

    /// <summary>The light in a closed room: everything times night, with a fifth of night mixed in.</summary>
    internal static SKColorFilter Dimming()
    {
        SKColorF n = night;
        return SKColorFilter.CreateColorMatrix(
            [n.Red * .8f, 0, 0, 0, n.Red * .2f, 0, n.Green * .8f, 0, 0, n.Green * .2f, 0, 0, n.Blue * .8f, 0, n.Blue * .2f, 0, 0, 0, 1, 0]);
    }

    static SKColor Times(SKColor a, SKColor b)
        => new((byte)(a.Red * b.Red / 255), (byte)(a.Green * b.Green / 255), (byte)(a.Blue * b.Blue / 255), a.Alpha);

    static byte Step(byte from, byte to, float t) => (byte)Math.Clamp(MathF.Round(from + (to - from) * t), 0, 255);
}
