using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The window drawn by the processor, for machines without a graphics card: only what has changed, and with all cores.</summary>
sealed unsafe class PlainSurface : Surface
{
    /// <summary>Rows of a strip: so few that no core has to wait long for another.</summary>
    const int Rows = 36;

    readonly SDL_Window* window;
    readonly WorkerPool pool;
    /// <summary>The window's pixels, once for each worker of the pool.</summary>
    readonly SKSurface[] surfaces = new SKSurface[WorkerPool.Workers];
    /// <summary>What is drawn anew, in window pixels. Each of its strips is a piece of work.</summary>
    readonly SKRegion changes = new();
    int strips;
    (nint Pixels, int Width, int Height) shown;
    StageView view;
    Viewport stage;

    public PlainSurface(SDL_Window* window)
    {
        this.window = window;
        pool = new WorkerPool(DrawStrip);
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
        var color = now->format is SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 ? SKColorType.Rgba8888
            : SKColorType.Bgra8888;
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
        changes.SetRegion(view.Changes);
        changes.Translate(stage.X, stage.Y);
        strips = Math.Max(1, changes.Bounds.Height / Rows);
        pool.Do(strips);
    }

    void DrawStrip(int worker, int strip)
    {
        var all = changes.Bounds;
        var canvas = surfaces[worker].Canvas;
        canvas.Save();
        canvas.ClipRegion(changes);
        canvas.ClipRect(new(all.Left, all.Top + all.Height * strip / strips, all.Right, all.Top + all.Height * (strip + 1) / strips));
        canvas.Translate(stage.X, stage.Y);
        view.Draw(canvas);
        canvas.Restore();
    }

    public override void Show(bool all)
    {
        var part = changes.Bounds;
        var drawn = new SDL_Rect { x = part.Left, y = part.Top, w = part.Width, h = part.Height };
        if (all)
            SDL_UpdateWindowSurface(window);
        else
            SDL_UpdateWindowSurfaceRects(window, &drawn, 1);
    }

    public override void Dispose()
    {
        changes.Dispose();
        foreach (var surface in surfaces)
            surface?.Dispose();
    }
}
