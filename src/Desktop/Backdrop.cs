/*
 * Paints the striped wall and the stage's shadow into whatever room a window leaves beside the
 * stage. Draw does nothing when the stage fills the window; otherwise it replays a recorded
 * picture, which Record makes anew only when the viewport differs from the one last recorded. The
 * class owns that picture, so Dispose has to release it.
 */
using SkiaSharp;

namespace Desktop;

/// <summary>What a wide window shows beside the stage: the wall of a restaurant in the evening, quiet enough to forget.</summary>
sealed class Backdrop : IDisposable
{
    const float StripeWidth = 48;
    const float ShadowWidth = 28;

    /// <summary>
    /// Six hex digits leave alpha at zero, so Solid has to make both colours opaque before the
    /// gradient uses them.
    /// </summary>
    static readonly SKColor wallAbove = new(0x6B3A20);
    static readonly SKColor wallBelow = new(0x3A1C0A);

    SKPicture picture;
    Viewport drawnFor;

    public void Draw(SKCanvas canvas, Viewport stage)
    {
        if (stage.FillsWindow)
            return;
        if (stage != drawnFor)
        {
            picture?.Dispose();
            picture = Record(stage);
            drawnFor = stage;
        }
        canvas.Save();
        canvas.ClipRect(SKRect.Create(stage.X, stage.Y, stage.Width, stage.Height), SKClipOperation.Difference);
        canvas.DrawPicture(picture);
        canvas.Restore();
    }

    public void Dispose() => picture?.Dispose();

    static SKPicture Record(Viewport stage)
    {
        using var recorder = new SKPictureRecorder();
        var window = SKRect.Create(stage.WindowWidth, stage.WindowHeight);
        var canvas = recorder.BeginRecording(window);
        // Stripes and shadow scale with the stage: at a height of 1136 a stripe is 48 pixels wide,
        // at 2272 it is 96.
        float unit = stage.Height / 1136f;

        using var wall = SKShader.CreateLinearGradient(default, new(0, window.Height), [Solid(wallAbove), Solid(wallBelow)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = wall };
        canvas.DrawRect(window, paint);

        using var stripe = new SKPaint { Color = SKColors.White.WithAlpha(7) };
        float width = StripeWidth * unit;
        // Stripes start at the stage's edges, so both sides look alike.
        for (float x = width; x < window.Width; x += width * 2)
        {
            canvas.DrawRect(stage.X - x - width, 0, width, window.Height, stripe);
            canvas.DrawRect(stage.X + stage.Width + x, 0, width, window.Height, stripe);
        }

        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, ShadowWidth * unit / 2);
        using var shadow = new SKPaint { Color = SKColors.Black.WithAlpha(120), MaskFilter = blur };
        // Draw clips the stage out, so only the blurred rim of this rectangle shows.
        canvas.DrawRect(SKRect.Create(stage.X, stage.Y, stage.Width, stage.Height), shadow);
        return recorder.EndRecording();
    }

    static SKColor Solid(SKColor color) => color.WithAlpha(255);
}
