using System.Numerics;

namespace Engine;

/// <summary>The stage inside the window. The game sees nothing else of the screen.</summary>
public static class Screen
{
    /// <summary>Stage size in pixels.</summary>
    public static int Width { get; private set; } = 640;
    public static int Height { get; private set; } = 1136;
    public static Vector2 Size => new(Width, Height);
    /// <summary>The screen doesn't dim, however long nobody touches anything.</summary>
    public static bool StaysAwake { get; set; }

    /// <summary>Raised when the stage has got another size. Its listeners end with their world, at a reset.</summary>
    public static event Action Resized;
    /// <summary>Before that, for the engine itself.</summary>
    internal static event Action Refitting;

    static Screen() => Frame.Resetting += static () => (Resized, StaysAwake) = (null, false);

    public static void Resize(int width, int height)
    {
        if ((width, height) == (Width, Height) || width < 1 || height < 1)
            return;
        (Width, Height) = (width, height);
        Refitting?.Invoke();
        Resized?.Invoke();
    }
}
