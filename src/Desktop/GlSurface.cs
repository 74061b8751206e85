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

    static readonly string[] withoutCard = ["llvmpipe", "softpipe", "swiftshader", "software", "gdi generic", "basic render"];

    readonly SDL_Window* window;
    readonly SDL_GLContextState* gl;
    readonly GRContext context;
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
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
    }

    /// <param name="orWithout">Takes OpenGL also where the processor plays the graphics card.</param>
    /// <returns>Null when this machine has no OpenGL that is worth drawing with.</returns>
    public static GlSurface For(SDL_Window* window, bool orWithout)
    {
        var gl = SDL_GL_CreateContext(window);
        if (gl is null)
        {
            Logger.Warning($"[Window] no OpenGL: {SDL_GetError()}");
            return null;
        }
        bool isWanted = orWithout || HasCard();
        var context = isWanted && GRGlInterface.Create() is { } driver ? GRContext.CreateGl(driver) : null;
        if (context is null)
        {
            SDL_GL_DestroyContext(gl);
            return null;
        }
        Stage.Card = context;
        SDL_GL_SetSwapInterval(1);
        return new(window, gl, context);
    }

    public override bool Fit(int width, int height)
    {
        if (target is not null && target.Width == width && target.Height == height)
            return false;
        Release();
        target = new GRBackendRenderTarget(width, height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        picture = SKSurface.Create(context, true, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        return true;
    }

    public override void Draw(StageView view, Viewport stage)
    {
        Canvas.Save();
        Canvas.Translate(stage.X, stage.Y);
        Canvas.ClipRect(view.Changes.Bounds);
        view.Draw(Canvas);
        Canvas.Restore();
    }

    public override void Show(bool all)
    {
        surface.Canvas.DrawSurface(picture, 0, 0, copy);
        context.Flush();
        SDL_GL_SwapWindow(window);
    }

    public override void Dispose()
    {
        Stage.Card = null;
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

    /// <summary>A processor that plays the graphics card takes five times as long as one that draws by itself.</summary>
    static bool HasCard()
    {
        var ask = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString"u8);
        var name = ask is null ? "" : Marshal.PtrToStringUTF8((nint)ask(Renderer)) ?? "";
        return !withoutCard.Any(known => name.Contains(known, StringComparison.OrdinalIgnoreCase));
    }
}
