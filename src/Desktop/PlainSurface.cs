using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The window drawn by the processor, for machines without a graphics card: only what has changed, and with all cores.</summary>
sealed unsafe class PlainSurface : Surface
{
    /// <summary>Pixels that are not worth calling another core for.</summary>
    const int Least = 30_000;

    readonly SDL_Window* window;
    readonly Crew crew;
    /// <summary>The window's pixels, once for each hand of the crew.</summary>
    readonly SKSurface[] surfaces = new SKSurface[Crew.Hands];
    /// <summary>Pieces of the stage that are drawn by themselves.</summary>
    readonly List<SKRectI> strips = [];
    readonly List<SDL_Rect> drawn = [];
    (nint Pixels, int Width, int Height) shown;
    StageView view;
    Viewport stage;

    public PlainSurface(SDL_Window* window)
    {
        this.window = window;
        crew = new Crew(DrawStrip);
    }

    public override string Name => "processor";
    public override SKCanvas Canvas => surfaces[0].Canvas;

    public override bool Fit(int width, int height)
    {
        // SDL hands out another surface whenever the window has got another size.
        var now = SDL_GetWindowSurface(window);
        if (now is null)
            throw new InvalidOperationException(SDL_GetError());
        if (shown == (now->pixels, now->w, now->h))
            return false;
        shown = (now->pixels, now->w, now->h);
        var color = now->format is SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 ? SKColorType.Rgba8888 : SKColorType.Bgra8888;
        for (int i = 0; i < surfaces.Length; i++)
        {
            surfaces[i]?.Dispose();
            surfaces[i] = SKSurface.Create(new SKImageInfo(now->w, now->h, color, SKAlphaType.Opaque), now->pixels, now->pitch);
        }
        return true;
    }

    public override void Draw(StageView view, Viewport stage)
    {
        (this.view, this.stage) = (view, stage);
        strips.Clear();
        drawn.Clear();
        for (int i = 0; i < view.Changes.Count; i++)
        {
            var part = view.Changes[i];
            drawn.Add(new SDL_Rect { x = stage.X + part.Left, y = stage.Y + part.Top, w = part.Width, h = part.Height });
            int count = Math.Clamp(part.Width * part.Height / Least, 1, Crew.Hands);
            for (int s = 0; s < count; s++)
                strips.Add(new(part.Left, part.Top + part.Height * s / count, part.Right, part.Top + part.Height * (s + 1) / count));
        }
        crew.Do(strips.Count);
    }

    void DrawStrip(int hand, int strip)
    {
        var canvas = surfaces[hand].Canvas;
        canvas.Save();
        canvas.Translate(stage.X, stage.Y);
        view.Draw(canvas, strips[strip]);
        canvas.Restore();
    }

    public override void Show(bool all)
    {
        if (all)
            SDL_UpdateWindowSurface(window);
        else
            fixed (SDL_Rect* parts = CollectionsMarshal.AsSpan(drawn))
                SDL_UpdateWindowSurfaceRects(window, parts, drawn.Count);
    }

    public override void Dispose()
    {
        foreach (var surface in surfaces)
            surface?.Dispose();
    }
}
