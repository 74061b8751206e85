using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture that is drawn again and again. What lies on the graphics card may only be given back by the main thread: the picture is held
/// until its texture is forgotten, and let go at the start of a tick.
/// </summary>
sealed class DrawnPicture
{
    static readonly HashSet<DrawnPicture> held = [];

    readonly SKSurface surface;
    SKImage image;

    internal DrawnPicture(int width, int height)
    {
        surface = Stage.CreateSurface(width, height);
        held.Add(this);
    }

    internal SKImage Image => image ??= surface.Snapshot();

    /// <summary>Empty again. The picture of before is gone: two would cost a copy in every frame.</summary>
    internal SKCanvas Clear()
    {
        image?.Dispose();
        image = null;
        surface.Canvas.Clear(SKColors.Transparent);
        return surface.Canvas;
    }

    internal void Release()
    {
        if (!held.Remove(this))
            return;
        image?.Dispose();
        surface.Dispose();
    }
}
