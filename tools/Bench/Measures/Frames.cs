/*
 * Measures frames of an untouched GameView, once with the card and once without: the two sealed
 * classes only hand over that choice and a heading, and the base class does the rest. It first
 * times single frames, then runs a second series for processor work and allocation. Show is one
 * whole frame, which other measures call too.
 */
using Desktop;
using SDL;
using static SDL.SDL3;

namespace Bench;

/// <summary>A level that nobody touches, in the game's own window.</summary>
abstract class Frames(bool plain) : IMeasure
{
    const int Times = 600;
    const int MostBytes = 1024;

    public abstract string Name { get; }

    public void Run(Report report)
    {
        using var window = new GameWindow(!plain);
        window.Open();
        // As fast as it goes, whatever the screen does.
        SDL_GL_SetSwapInterval(0);
        GalleryStage.Open("GameView");

        report.Add($"a frame of {Screen.Width} × {Screen.Height}", Watch.Each(Times, () => Show(window)));
        // Counted in a loop of its own, so that nothing Watch.Each does for itself is included.
        // The bytes are this thread's alone, while the processor time is that of the whole
        // process.
        long before = GC.GetAllocatedBytesForCurrentThread();
        var worked = Environment.CpuUsage.TotalTime;
        for (int i = 0; i < Times; i++)
            Show(window);
        report.Add("work for all processors together", (Environment.CpuUsage.TotalTime - worked).TotalMilliseconds / Times, "ms");
        report.Add("allocated in a frame", (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Times, "bytes", MostBytes);
        report.Add("memory of the game's objects", GC.GetTotalMemory(true) / 1e6, "MB");
        report.Add("memory of the process", Environment.WorkingSet / 1e6, "MB");
    }

    internal static void Show(GameWindow window)
    {
        window.TakeEvents(0);
        Frame.Tick();
        window.Draw();
    }
}

sealed class FramesOnCard() : Frames(false)
{
    public override string Name => "Frames with OpenGL";
}

sealed class FramesPlain() : Frames(true)
{
    public override string Name => "Frames by the processor alone";
}
