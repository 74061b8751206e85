/*
 * Draws the window through Skia on OpenGL. Prepare sets the attributes that the window is created
 * with, then For makes the context and returns null if the renderer doesn't suit, which lets
 * GameWindow fall back to PlainSurface. Fit must run before Draw and Show, as it creates the two
 * surfaces they use: an offscreen picture that keeps its content between frames, and the window's
 * framebuffer. Draw renews the changed part of the picture, and Show copies all of it to the
 * window and swaps.
 */
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The window drawn by the graphics card.</summary>
sealed unsafe class GlSurface : Surface
{
    const uint Rgba8 = 0x8058;
    const uint Renderer = 0x1F01;
    const int StencilBits = 8;

    /// <summary>
    /// Parts of renderer names, compared without regard to case: "llvmpipe (LLVM …)" is turned down
    /// by the first.
    /// </summary>
    static readonly string[] withoutCard = ["llvmpipe", "softpipe", "swiftshader", "software", "gdi generic", "basic render"];

    readonly SDL_Window* window;
    readonly SDL_GLContextState* gl;
    readonly GRContext context;
    /// <summary>
    /// Src replaces the window's pixels instead of blending with what the last swap left there.
    /// </summary>
    readonly SKPaint copy = new() { BlendMode = SKBlendMode.Src };
    GRBackendRenderTarget target;
    SKSurface surface;
    /// <summary>What the window shows. Its own pixels are lost with each picture.</summary>
    SKSurface picture;

    GlSurface(SDL_Window* window, SDL_GLContextState* gl, GRContext context)
    {
        this.window = window;
        this.gl = gl;
        this.context = context;
    }

    public override string Name => "OpenGL";
    public override SKCanvas Canvas => picture.Canvas;

    /// <summary>To be called before the window is made.</summary>
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        if (!OperatingSystem.IsMacOS())
            return;
        // macOS offers OpenGL above 2.1 only as a core profile, so version and profile are asked
        // for together.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
    }

    /// <param name="orWithout">Takes OpenGL also where the processor plays the graphics card.</param>
    /// <returns>Null when this machine has no OpenGL that is worth drawing with.</returns>
    public static GlSurface For(SDL_Window* window, bool orWithout)
    {
        // This also makes the context current on this thread, which CardName and Connect rely on.
        var gl = SDL_GL_CreateContext(window);
        if (gl is null)
        {
            Logger.Warning($"[Window] no OpenGL: {SDL_GetError()}");
            return null;
        }
        string card = CardName();
        // With orWithout the name isn't tested, but the size limit below still holds.
        var context = orWithout || IsCard(card) ? Connect() : null;
        if (context is null || context.MaxRenderTargetSize < DesktopSize())
        {
            Logger.Log($"[Window] '{card}' is no graphics card for this window");
            context?.Dispose();
            // Only the context is destroyed here. The window belongs to the caller, which destroys
            // it on null.
            SDL_GL_DestroyContext(gl);
            return null;
        }
        Stage.Card = context;
        SDL_GL_SetSwapInterval(1);
        return new(window, gl, context);
    }

    public override bool Fit(int width, int height)
    {
        // True tells the caller that both surfaces are new and empty, so everything has to be
        // drawn again. An unchanged size keeps the picture.
        if (target is not null && target.Width == width && target.Height == height)
            return false;
        Release();
        // Framebuffer 0 is the window's own. Its origin is at the bottom left in OpenGL, hence the
        // origin given below.
        target = new GRBackendRenderTarget(width, height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        picture = SKSurface.Create(context, true, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        if (surface is null || picture is null)
            throw new InvalidOperationException($"The graphics card can't fill a window of {width} × {height}. Please start the game with --plain, which does without it.");
        return true;
    }

    public override void Draw(StageView view, Viewport stage)
    {
        Canvas.Save();
        Canvas.Translate(stage.X, stage.Y);
        // The changes are in stage coordinates, so the clip has to follow the translation.
        Canvas.ClipRect(view.Changes.Bounds);
        view.Draw(Canvas);
        Canvas.Restore();
    }

    public override void Show(bool all)
    {
        // The whole picture is copied even when all is false, because a swap leaves the back
        // buffer undefined.
        surface.Canvas.DrawSurface(picture, 0, 0, copy);
        context.Flush();
        SDL_GL_SwapWindow(window);
    }

    public override void Dispose()
    {
        Stage.Card = null;
        // Surfaces go before the Skia context they were made with, and that goes before the OpenGL
        // context.
        Release();
        context.Dispose();
        SDL_GL_DestroyContext(gl);
    }

    void Release()
    {
        picture?.Dispose();
        surface?.Dispose();
        target?.Dispose();
    }

    static GRContext Connect()
    {
        // By itself the library finds no OpenGL on Wayland, and elsewhere it is safer.
        using var driver = GRGlInterface.Create() ?? GRGlInterface.CreateOpenGl(static name => SDL_GL_GetProcAddress(name));
        return driver is null ? null : GRContext.CreateGl(driver);
    }

    /// <summary>A processor that plays the graphics card takes five times as long as one that draws by itself.</summary>
    static bool IsCard(string name) => !withoutCard.Any(known => name.Contains(known, StringComparison.OrdinalIgnoreCase));

    static string CardName()
    {
        // The function is looked up at run time. A missing function or a null answer gives "",
        // which IsCard accepts as a card.
        var ask = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString"u8);
        return ask is null ? "" : Marshal.PtrToStringUTF8((nint)ask(Renderer)) ?? "";
    }

    /// <summary>Pixels that a window over all screens needs in its longer direction.</summary>
    static int DesktopSize()
    {
        using var screens = SDL_GetDisplays();
        var (all, density) = (new SDL_Rect(), 1f);
        for (int i = 0; i < (screens?.Count ?? 0); i++)
        {
            SDL_Rect screen;
            SDL_GetDisplayBounds(screens[i], &screen);
            SDL_GetRectUnion(&all, &screen, &all);
            if (SDL_GetCurrentDisplayMode(screens[i]) is not null and var mode)
                density = Math.Max(density, mode->pixel_density);
        }
        // Two screens of 1920 × 1080 side by side at density 2 give 3840 × 2 = 7680. The highest
        // density counts for the whole width, so the result may exceed the real need.
        return (int)(Math.Max(all.w, all.h) * density);
    }
}
