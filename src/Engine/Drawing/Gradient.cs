using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Colours that run into each other along a line or out from a point. Places are shares of the painted shape's rectangle, y down.</summary>
public sealed class Gradient
{
    readonly Vector2 from;
    readonly Vector2 to;
    readonly SKColor[] colors;
    readonly float[] places;
    readonly Dictionary<SKRect, SKShader> shaders = [];

    Gradient(Vector2 from, Vector2 to, bool isRadial, ReadOnlySpan<(float At, Color Color)> stops)
    {
        (this.from, this.to, IsRadial) = (from, to, isRadial);
        colors = new SKColor[stops.Length];
        places = new float[stops.Length];
        for (int i = 0; i < stops.Length; i++)
            (places[i], colors[i]) = (stops[i].At, stops[i].Color.ToSkia());
    }

    internal bool IsRadial { get; }
    /// <summary>Every column of the painted shape looks the same.</summary>
    internal bool IsUpright => !IsRadial && from.X == to.X;

    /// <summary>From the top down.</summary>
    public static Gradient Vertical(params ReadOnlySpan<(float At, Color Color)> stops) => new(new(0, 0), new(0, 1), false, stops);
    public static Gradient Linear(Vector2 from, Vector2 to, params ReadOnlySpan<(float At, Color Color)> stops) => new(from, to, false, stops);
    /// <summary>From a point out to the farthest corner.</summary>
    public static Gradient Radial(Vector2 center, params ReadOnlySpan<(float At, Color Color)> stops) => new(center, center, true, stops);

    /// <summary>"#A5DD55, #62B52F 55%, #4FA024": colours with their places; those without one share the way between their neighbours.</summary>
    public static (float At, Color Color)[] ReadStops(string text)
    {
        var parts = text.Split(',', StringSplitOptions.TrimEntries);
        var stops = new (float At, Color Color)[parts.Length];
        for (int i = 0; i < parts.Length; i++)
        {
            var words = parts[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            float at = words.Length > 1 ? float.Parse(words[1].TrimEnd('%'), CultureInfo.InvariantCulture) / 100 : i == 0 ? 0 : i == parts.Length - 1 ? 1 : -1;
            stops[i] = (at, Color.Parse(words[0]));
        }
        for (int i = 1; i < stops.Length - 1; i++)
        {
            if (stops[i].At >= 0)
                continue;
            int next = i + 1;
            while (stops[next].At < 0)
                next++;
            stops[i].At = stops[i - 1].At + (stops[next].At - stops[i - 1].At) / (next - i + 1);
        }
        return stops;
    }

    internal SKShader Over(SKRect area)
    {
        if (shaders.TryGetValue(area, out var shader))
            return shader;
        if (shaders.Count > 15)
        {
            foreach (var old in shaders.Values)
                old.Dispose();
            shaders.Clear();
        }
        return shaders[area] = Make(area);
    }

    SKShader Make(SKRect area)
    {
        var a = At(area, from);
        if (!IsRadial)
            return SKShader.CreateLinearGradient(a, At(area, to), colors, places, SKShaderTileMode.Clamp);
        float x = MathF.Max(a.X - area.Left, area.Right - a.X);
        float y = MathF.Max(a.Y - area.Top, area.Bottom - a.Y);
        return SKShader.CreateRadialGradient(a, MathF.Sqrt(x * x + y * y), colors, places, SKShaderTileMode.Clamp);
    }

    static SKPoint At(SKRect area, Vector2 share) => new(area.Left + area.Width * share.X, area.Top + area.Height * share.Y);
}

/// <summary>What a shape is filled with: a colour or a gradient.</summary>
public readonly struct Fill
{
    internal readonly Color Color;
    internal readonly Gradient Gradient;

    Fill(Color color, Gradient gradient) => (Color, Gradient) = (color, gradient);

    public static implicit operator Fill(Color color) => new(color, null);
    public static implicit operator Fill(Gradient gradient) => new(Color.White, gradient);
}
