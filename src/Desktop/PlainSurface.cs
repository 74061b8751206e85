using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The window drawn by the processor and copied over, for machines without OpenGL.</summary>
sealed unsafe class PlainSurface(SDL_Window* window) : Surface
{
    SDL_Surface* pixels;
    SKSurface surface;

    public override string Name => "processor";

    public override SKCanvas Begin(int width, int height)
    {
        // SDL hands out another surface whenever the window has got another size.
        var now = SDL_GetWindowSurface(window);
        if (now is null)
            throw new InvalidOperationException(SDL_GetError());
        if (now != pixels || surface is null)
        {
            surface?.Dispose();
            pixels = now;
            var color = now->format is SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 ? SKColorType.Rgba8888 : SKColorType.Bgra8888;
            surface = SKSurface.Create(new SKImageInfo(now->w, now->h, color, SKAlphaType.Opaque), now->pixels, now->pitch);
        }
        return surface.Canvas;
    }

    public override void Show()
    {
        surface.Canvas.Flush();
        SDL_UpdateWindowSurface(window);
    }

    public override void Dispose() => surface?.Dispose();
}
