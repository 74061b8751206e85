using SkiaSharp;

namespace Engine;

/// <summary>How paint meets what is already there. The last four are for work inside a <see cref="Painter.BeginLayer"/>.</summary>
public enum BlendMode
{
    Normal,
    /// <summary>Adds light.</summary>
    Additive,
    /// <summary>Darkens, like a shadow on paper.</summary>
    Multiply,
    /// <summary>Paints only where something has been painted.</summary>
    Atop,
    /// <summary>Colours what has been painted.</summary>
    Tint,
    /// <summary>Keeps what has been painted only below the new paint.</summary>
    Keep,
    /// <summary>Cuts the new paint's shape out.</summary>
    Cut,
}

static class BlendModes
{
    internal static SKBlendMode ToSkia(this BlendMode mode) => mode switch
    {
        BlendMode.Additive => SKBlendMode.Plus,
        BlendMode.Multiply => SKBlendMode.Multiply,
        BlendMode.Atop => SKBlendMode.SrcATop,
        BlendMode.Tint => SKBlendMode.Modulate,
        BlendMode.Keep => SKBlendMode.DstIn,
        BlendMode.Cut => SKBlendMode.DstOut,
        _ => SKBlendMode.SrcOver,
    };
}
