using SkiaSharp;

namespace Desktop;

/// <summary>What the window shows its pictures on.</summary>
abstract class Surface : IDisposable
{
    public abstract string Name { get; }

    /// <summary>What was drawn on it last is still there.</summary>
    public abstract SKCanvas Canvas { get; }

    /// <summary>Takes on the window's size in pixels.</summary>
    /// <returns>Whether it is new and empty.</returns>
    public abstract bool Fit(int width, int height);

    /// <summary>Draws the stage where it has changed.</summary>
    public abstract void Draw(StageView view, Viewport stage);

    /// <summary>Brings the picture to the screen. Waits for the screen where it can.</summary>
    /// <param name="all">More than the stage's changes.</param>
    public abstract void Show(bool all);

    public abstract void Dispose();
}
