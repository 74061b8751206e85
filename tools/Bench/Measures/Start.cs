/*
 * Measures the time from launch to the first picture and to a working Play button, taken from what
 * the game writes in its own log. Run calls StartOnce nine times and reports both series. Each
 * start has a process of its own and a deleted data folder, and the game is killed once both marks
 * are read or the wait is over.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Bench;

/// <summary>From the start of the program to its first picture and to the Play button, as a player starts it.</summary>
sealed partial class Start : IMeasure
{
    const int Times = 9;
    const int MostSeconds = 10;

    public string Name => "Start";

    public void Run(Report report)
    {
        double[] picture = new double[Times], play = new double[Times];
        for (int i = 0; i < Times; i++)
            (picture[i], play[i]) = StartOnce();
        report.Add("first picture", picture, 1000);
        report.Add("Play answers", play, 3000);
    }

    static (double Picture, double Play) StartOnce()
    {
        var home = Path.Combine(DataFolder.Path, "start");
        var log = Path.Combine(home, "VornelRestaurant", "log.txt");
        var start = new ProcessStartInfo(Path.Combine(ContentFolder.Find(), "..", "play", "VornelRestaurant"));
        start.Environment["XDG_DATA_HOME"] = home;
        // Must come before the start: a log left by the last round would match at once and give
        // its old times.
        if (Directory.Exists(home))
            Directory.Delete(home, true);
        using var game = Process.Start(start);
        try
        {
            // The pattern needs exactly two marks, so a log with only the first keeps the wait
            // going. Looking every 20 ms does not blur the result, since the numbers come from the
            // log.
            for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < MostSeconds; Thread.Sleep(20))
                if (File.Exists(log) && Marks().Matches(ReadOpen(log)) is [var picture, var play])
                    return (double.Parse(picture.Groups[1].ValueSpan), double.Parse(play.Groups[1].ValueSpan));
            throw new TimeoutException("The game does not get to Play.");
        }
        finally
        {
            game.Kill();
            game.WaitForExit();
        }
    }

    /// <summary>
    /// Sharing for reading and writing lets the log be opened while the game still holds it for
    /// writing.
    /// </summary>
    static string ReadOpen(string path)
    {
        using var reader = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }

    [GeneratedRegex(@"(?:first picture|Play can be pressed) after (\d+) ms")]
    private static partial Regex Marks();
}
