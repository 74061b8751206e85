using SkiaSharp;

namespace Engine;

/// <summary>Where the engine makes small pictures of things that take long to draw.</summary>
static class Offscreen
{
    internal const int Largest = 4096;

    static readonly Painter painter = new();
    static SKSurface surface;

    /// <summary>A brush on an empty picture.</summary>
    /// <param name="scale">Pixels for a design unit.</param>
    /// <param name="left">How far the picture reaches to the left of the origin and above it, in pixels.</param>
    internal static Painter Begin(int width, int height, float scale, float left, float top)
    {
        // This order of colours is the one that the processor draws quickly.
        surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        painter.Begin(surface.Canvas, new SKMatrix(scale, 0, left, 0, scale, top, 0, 0, 1));
        return painter;
    }

    internal static SKImage End()
    {
        painter.End();
        var image = surface.Snapshot();
        surface.Dispose();
        return image;
    }
}
