/*
 * Measures what frames of the crowded town cost while a finger circles over it, and how far memory
 * grows over repeated journeys. Run brings the whole game home, fills the town and calls Drag
 * twice, with the camera scale set anew in between. The journeys come last, and their limits are
 * set from a reading taken after the first two.
 */
using System.Diagnostics;
using Desktop;

namespace Bench;

/// <summary>The finished town, with all of its staff and guests, under a finger that never rests; and what ten journeys leave in memory.</summary>
sealed class TownDragged : IMeasure
{
    const int Times = 900;
    const double Most95 = 16, Megabyte = Report.Megabyte;
    const double MostGrowth = 10;
    const int MostBytes = 1024;

    public string Name => "The town at its busiest";

    public void Run(Report report)
    {
        using var game = new WholeGame();
        var window = game.Window;
        game.ComeHome();
        BusyTown.Fill();
        // Until the first dishes are on the tables.
        Frame.Run(70);
        report.Add("guests and staff", NpcManager.Instance.Brains.Count, "");
        Drag(window, report, "as it opens");
        TownCamera.Current.SetCameraScale();
        Drag(window, report, "from furthest away");

        Journeys.Make(window, 2);
        // What the first two journeys load for good belongs to this base and does not count as
        // growth. Passing true collects garbage before the reading.
        var (objects, sheets) = (GC.GetTotalMemory(true) / Megabyte, Sheets.Bytes / Megabyte);
        Journeys.Make(window, Journeys.Many);
        report.Add($"the game's objects after {Journeys.Many} journeys", GC.GetTotalMemory(true) / Megabyte, "MB", objects + MostGrowth);
        report.Add($"pictures after {Journeys.Many} journeys", Sheets.Bytes / Megabyte, "MB", sheets + MostGrowth);
        report.AddMemory();
    }

    static void Drag(GameWindow window, Report report, string how)
    {
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        var (times, bytes) = (new double[Times], new double[Times]);
        var before = TownCamera.Current.Transform.Position;
        float furthest = 0;
        var worked = TimeSpan.Zero;
        Input.Press(middle);
        // The first round only warms up.
        for (int i = -Times / 3; i < Times; i++)
        {
            // The rounds from -300 to -1 are shown but not stored, so the processor time must
            // start here as well.
            if (i == 0)
                worked = Environment.CpuUsage.TotalTime;
            // One circle takes 300 frames: the warm-up is one circle and the measured part three.
            // At i = -300 and at i = 0 the offset is zero, so the finger starts where it was
            // pressed and measuring starts from the same spot.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau * 3 / Times);
            Input.MoveTo(middle + new Vector2(sin, 1 - cos) * middle.X * 0.6f);
            var (allocated, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            Frames.Show(window);
            if (i >= 0)
                (times[i], bytes[i]) = (Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - allocated);
            furthest = Math.Max(furthest, Vector3.Distance(before, TownCamera.Current.Transform.Position));
        }
        // Turns the reading taken at round 0 into the time spent since, over all threads of the
        // process.
        worked = Environment.CpuUsage.TotalTime - worked;
        Input.Release(middle);
        Frame.Run(1);
        report.AddFrames($"a frame of {Screen.Width} × {Screen.Height}, {how}", times, worked, Most95);
        report.Add("  allocated in most frames", Report.Median(bytes), "bytes", MostBytes);
        report.Add("  the finger moved the town by", furthest, "units");
    }
}
