using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>What a shape is filled with: one colour, or colours that run over its box.</summary>
/// <param name="End">Where a straight run ends, or the middle of a round one, as shares of the box.</param>
/// <param name="Radius">0 for a straight run.</param>
sealed record Ink(SKColor[] Colours, float[] Places = null, SKPoint End = default, float Radius = 0)
{
    public static implicit operator Ink(SKColor colour) => new([colour]);

    internal SKShader Over(SKRect box, Func<SKColor, SKColor> tint)
    {
        var colours = Array.ConvertAll(Colours, colour => tint(colour));
        var stretch = SKMatrix.CreateScaleTranslation(Math.Max(box.Width, .01f), Math.Max(box.Height, .01f), box.Left, box.Top);
        return Radius > 0
            ? SKShader.CreateRadialGradient(End, Radius, colours, Places, SKShaderTileMode.Clamp, stretch)
            : SKShader.CreateLinearGradient(default, End, colours, Places, SKShaderTileMode.Clamp, stretch);
    }
}
