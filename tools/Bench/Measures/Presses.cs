/*
 * Measures the wait from a mouse event to a lit letter, a hundred times over. A second thread
 * pushes the event into SDL's queue while this one keeps stepping the game's loop, so that a press
 * can fall anywhere within a frame. Each press ends with a release and waits for the letter to go
 * dark, which the next one relies on.
 */
using System.Diagnostics;
using Desktop;
using SDL;
using static SDL.SDL3;

namespace Bench;

/// <summary>How long a player waits for a letter of the wheel to light up: from the mouse's event to the end of the picture that shows it.</summary>
sealed unsafe class Presses : IMeasure
{
    const int Times = 100;
    /// <summary>
    /// At 60 ticks a second this is 2000 / 60, about 33.3 ms.
    /// </summary>
    const double TwoFrames = 2000.0 / Clock.TicksPerSecond;

    // The mouse is pressed when it likes, not when the game has time for it.
    readonly Random moment = new(1);
    GameWindow window;
    Desktop.Loop loop;

    public string Name => "From a press to the lit letter";

    static LetterObject Letter => GuideManager.Instance.mGameUIViewLogic.LetterObjects[0];

    public void Run(Report report)
    {
        using (window = new GameWindow())
        {
            window.Open();
            loop = new(window);
            LevelStage.Prepare();
            LevelStage.Play(2);
            Let(6000);
            var waits = new double[Times];
            for (int i = 0; i < Times; i++)
                waits[i] = Press();
            Array.Sort(waits);
            report.Add("half of them take up to", Report.At(waits, 0.5), "ms", TwoFrames);
            report.Add("99 of a hundred", Report.At(waits, 0.99), "ms", TwoFrames);
        }
    }

    double Press()
    {
        var spot = GuideManager.Instance.mGameUIViewLogic.GetLocalCamera().WorldToScreen(Letter.m_Obj.Transform.Position);
        // WorldToScreen counts y from the bottom, SDL's events from the top.
        var at = new Vector2(spot.X, Engine.Screen.Height - spot.Y);
        long pressed = 0;
        // From 100 up to just under 120 ms, in microseconds, so that the presses don't keep step
        // with the frames.
        int after = 100_000 + moment.Next(20_000);
        var mouse = new Thread(() =>
        {
            Thread.Sleep(TimeSpan.FromMicroseconds(after));
            // Taken before the push, so that the time in the queue counts and the value is there
            // before the letter can light up.
            Volatile.Write(ref pressed, Stopwatch.GetTimestamp());
            Push(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, at.X, at.Y);
        });
        mouse.Start();
        while (!Letter.IsOn)
            loop.Step();
        // The step that lit the letter has returned by now, so its whole work is part of the wait.
        double waited = Stopwatch.GetElapsedTime(Volatile.Read(ref pressed)).TotalMilliseconds;
        mouse.Join();
        Push(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, at.X, at.Y);
        // Without this the next press would find the letter still lit and end its wait at once,
        // before its own event.
        while (Letter.IsOn)
            loop.Step();
        return waited;
    }

    void Let(int milliseconds)
    {
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < milliseconds)
            loop.Step();
    }

    static void Push(SDL_EventType kind, float x, float y)
    {
        SDL_Event e = default;
        e.button.type = kind;
        e.button.button = (byte)SDLButton.SDL_BUTTON_LEFT;
        (e.button.x, e.button.y) = (x, y);
        // SDL copies the event into its queue, so a pointer to this local is enough.
        SDL_PushEvent(&e);
    }
}
