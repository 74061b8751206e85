using SkiaSharp;

namespace Engine;

/// <summary>The stage as a window shows it. It remembers the last frame, so that only what has changed needs to be drawn again.</summary>
public sealed class StageView : IDisposable
{
    readonly SKPictureRecorder recorder = new();
    readonly Strokes strokes = new();
    SKPicture frame;

    /// <summary>Where the present frame differs from the one before, in stage pixels from the upper left.</summary>
    public SKRegion Changes { get; } = new();

    /// <summary>Takes in the present frame.</summary>
    /// <param name="isNew">Nothing of the last one is left: all of it counts as changed.</param>
    public void Look(bool isNew)
    {
        frame?.Dispose();
        var all = new SKRectI(0, 0, Screen.Width, Screen.Height);
        strokes.Begin();
        Stage.Draw(recorder.BeginRecording(all, true), strokes);
        frame = recorder.EndRecording();
        Changes.SetEmpty();
        strokes.Compare(Changes);
        if (isNew)
            Changes.SetRect(all);
    }

    /// <summary>Draws the frame. Several threads may do that at once, each on its own canvas.</summary>
    public void Draw(SKCanvas on) => on.DrawPicture(frame);

    public void Dispose()
    {
        frame?.Dispose();
        recorder.Dispose();
    }
}
