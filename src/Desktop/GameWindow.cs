using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The game's window: shows the stage, and a quiet wall beside it when there is room.</summary>
sealed unsafe class GameWindow : IDisposable
{
    public const string Title = "Vornel Restaurant";
    public const int LeastWidth = 320;
    public const int LeastHeight = 480;

    readonly WindowInput input = new();
    readonly Backdrop backdrop = new();
    readonly StageView view = new();
    SDL_Window* window;
    Surface surface;
    WindowPlace place;
    Viewport stage;
    /// <summary>What the window shows may have been lost.</summary>
    bool isStale = true;
    bool keepsAwake;

    /// <param name="withCard">Whether OpenGL draws. Where nothing is said it does if there is a graphics card.</param>
    public GameWindow(bool? withCard = null)
    {
        SDL_SetAppMetadata(Title, typeof(GameWindow).Assembly.GetName().Version.ToString(3), "vornel-restaurant");
        // Fingers and the mouse are told apart here, a pen is a mouse, and the click that wakes the window also counts in the game.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new InvalidOperationException($"No window can be opened: {SDL_GetError()}");

        place = WindowPlace.Read();
        if (withCard == false || !OpenWithCard(withCard == true))
            OpenPlain();
        SDL_SetWindowMinimumSize(window, LeastWidth, LeastHeight);
        SDL_SetWindowPosition(window, place.X, place.Y);
        Measure();
        Logger.Log($"[Window] {stage.WindowWidth} × {stage.WindowHeight} by {surface.Name} on {SDL_GetCurrentVideoDriver()}");
    }

    public bool IsClosed { get; private set; }

    /// <summary>Nobody can see the window.</summary>
    public bool IsHidden => Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_OCCLUDED);

    /// <summary>Whether the screen shows about sixty pictures a second.</summary>
    public bool HasSteadyScreen { get; private set; }

    /// <summary>Takes in all that has happened, after waiting for it at most so long.</summary>
    public void TakeEvents(int milliseconds)
    {
        SDL_Event e;
        if (!(milliseconds > 0 ? SDL_WaitEventTimeout(&e, milliseconds) : SDL_PollEvent(&e)))
            return;
        do
            Take(e);
        while (SDL_PollEvent(&e));
    }

    /// <summary>Shows the window with its first picture.</summary>
    public void Open()
    {
        if (place.Maximized)
            SDL_MaximizeWindow(window);
        if (place.FullScreen)
            SDL_SetWindowFullscreen(window, true);
        SDL_ShowWindow(window);
        TakeEvents(0);
        Draw();
    }

    public void Hide() => SDL_HideWindow(window);

    /// <summary>Shows the present frame. While nothing changes there, this costs next to nothing.</summary>
    public void Draw()
    {
        if (keepsAwake != Screen.StaysAwake)
            _ = (keepsAwake = Screen.StaysAwake) ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
        isStale |= surface.Fit(stage.WindowWidth, stage.WindowHeight);
        view.Look(isStale);
        if (view.Changes.IsEmpty)
            return;
        if (isStale)
            backdrop.Draw(surface.Canvas, stage);
        surface.Draw(view, stage);
        surface.Show(isStale);
        isStale = false;
    }

    public void ShowIcon(Sprite icon)
    {
        var cut = icon.Cut();
        using var picture = SKBitmap.Decode(cut.ToPng(), new SKImageInfo(cut.PixelWidth, cut.PixelHeight, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var pixels = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PIXELFORMAT_RGBA32, picture.GetPixels(), picture.RowBytes);
        SDL_SetWindowIcon(window, pixels);
        SDL_DestroySurface(pixels);
    }

    public void TakeText(bool on)
    {
        if (on)
            SDL_StartTextInput(window);
        else
            SDL_StopTextInput(window);
    }

    public void Dispose()
    {
        place.Write();
        backdrop.Dispose();
        view.Dispose();
        surface.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }

    bool OpenWithCard(bool orWithout)
    {
        GlSurface.Prepare();
        Create(SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window is not null && (surface = GlSurface.For(window, orWithout)) is not null)
            return true;
        if (window is not null)
            SDL_DestroyWindow(window);
        return false;
    }

    void OpenPlain()
    {
        // Without a graphics card, copying pixels to the window is quicker than drawing them as a texture.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        Create(0);
        if (window is null)
            throw new InvalidOperationException($"No window can be opened: {SDL_GetError()}");
        surface = new PlainSurface(window);
    }

    void Create(SDL_WindowFlags kind) => window = SDL_CreateWindow(Title, place.Width, place.Height,
        kind | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN);

    void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                IsClosed = true;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when Keys.SwitchesFullScreen(e.key):
                SDL_SetWindowFullscreen(window, !Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));
                break;
            case >= SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= SDL_EventType.SDL_EVENT_WINDOW_LAST:
                Measure();
                Notice();
                isStale = true;
                break;
            default:
                input.Take(e);
                break;
        }
    }

    /// <summary>Fits the stage to the window and remembers where the window stands.</summary>
    void Measure()
    {
        int width, height, pixelWidth, pixelHeight, x, y;
        SDL_GetWindowSize(window, &width, &height);
        SDL_GetWindowSizeInPixels(window, &pixelWidth, &pixelHeight);
        SDL_GetWindowPosition(window, &x, &y);
        if (width < 1 || height < 1 || pixelWidth < 1 || pixelHeight < 1)
            return;
        stage = input.Stage = Viewport.In(pixelWidth, pixelHeight);
        input.Density = pixelWidth / (float)width;
        Screen.Resize(stage.Width, stage.Height);

        bool maximized = Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED), full = Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        // Where it stands otherwise is kept for the day it is made smaller again.
        if (!IsHidden)
            place = maximized || full ? place with { Maximized = maximized, FullScreen = full } : new(x, y, width, height, false, false);

        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        HasSteadyScreen = mode is not null && mode->refresh_rate is > 58.5f and < 61.5f;
    }

    /// <summary>Tells the game whether the player is here, elsewhere with the game in sight, or gone.</summary>
    void Notice()
    {
        bool here = Has(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) && !IsHidden;
        if (!here)
            input.LetGo();
        Frame.Pause(!here, !IsHidden);
    }

    bool Has(SDL_WindowFlags any) => (SDL_GetWindowFlags(window) & any) != 0;
}
