using SkiaSharp;

namespace Desktop;

/// <summary>What the window shows its pictures on.</summary>
abstract class Surface : IDisposable
{
    public abstract string Name { get; }

    /// <summary>A canvas of the window's size in pixels. What it shows from the last picture is undefined.</summary>
    public abstract SKCanvas Begin(int width, int height);

    /// <summary>Brings the picture to the screen. Waits for the screen where it can.</summary>
    public abstract void Show();

    public abstract void Dispose();
}
