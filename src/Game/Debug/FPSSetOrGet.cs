/*
 * Measures shown frames against real time over stretches of 1.5 seconds and writes the rate into
 * the console's label. OnStart switches the component off when there is no label, which OnFrame
 * relies on.
 */
using System.Globalization;

/// <summary>Shows the frames a second in debug packages.</summary>
public sealed class FPSSetOrGet : Component
{
    const float fpsByDeltaTime = 1.5f;

    public static bool ShowFPS = true;

    public float realtimeFPS;
    float passedTime;
    int frameCount;
    (double Seconds, long Frames) last = (Frame.RealSeconds, Frame.Shown);
    Text label;

    static FPSSetOrGet() => Frame.Resetting += static () => ShowFPS = true;

    protected override void OnStart()
    {
        label = GameConst.GAME_MODE == GameConstMode.DEBUG ? DebugConsole.Current?.Fps : null;
        Enabled = label is not null;
        if (Enabled)
            Write();
    }

    /// <summary>
    /// For example, 90 frames shown in 1.5 real seconds give 60. If the real clock has not moved,
    /// the ticks counted here are divided by their own time, which avoids a division by zero.
    /// </summary>
    protected override void OnFrame()
    {
        label.SetSelfActive(ShowFPS);
        frameCount++;
        passedTime += Clock.UnscaledDelta;
        if (passedTime < fpsByDeltaTime)
            return;
        // The game always ticks at the same rate; a slow window shows fewer frames than that.
        realtimeFPS = Frame.RealSeconds > last.Seconds ? (float)((Frame.Shown - last.Frames) / (Frame.RealSeconds - last.Seconds)) : frameCount / passedTime;
        last = (Frame.RealSeconds, Frame.Shown);
        (frameCount, passedTime) = (0, 0);
        Write();
    }

    void Write() => label.Value = string.Create(CultureInfo.InvariantCulture, $"FPS:{realtimeFPS:0.#}");
}
