using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>The lines that a measurement prints.</summary>
sealed class Report
{
    public const double Megabyte = 1 << 20;

    const double MostMegabytes = 600;

    public void Head(string name) => Console.WriteLine($"\n{name}");

    /// <param name="most">What it may be at most; what lies above is marked.</param>
    public void Add(string what, double value, string unit, double most = double.PositiveInfinity)
    {
        string number = value.ToString(value < 10 ? "0.00" : "#,0", CultureInfo.InvariantCulture);
        string goal = double.IsInfinity(most) ? ""
            : string.Create(CultureInfo.InvariantCulture, $"   {(value <= most ? "good" : "TOO MUCH")}, at most {most:#,0.##}");
        Console.WriteLine($"  {what,-46}{number,9} {unit}{goal}");
    }

    /// <summary>Median, 95th and 99th of a hundred, in milliseconds.</summary>
    public void Add(string what, double[] milliseconds, double most = double.PositiveInfinity)
    {
        Array.Sort(milliseconds);
        Add(what, At(milliseconds, 0.5), "ms", most);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"  {"  95th, 99th of a hundred",-46}{At(milliseconds, 0.95),9:0.00} {At(milliseconds, 0.99):0.00} ms"));
    }

    /// <summary>Frames as a player feels them, and their cost, which depends less on what else the machine does.</summary>
    public void AddFrames(string what, double[] milliseconds, TimeSpan worked, double most95, double most99 = double.PositiveInfinity)
    {
        Add(what, Median(milliseconds), "ms");
        Add("  95 of a hundred take up to", At(milliseconds, 0.95), "ms", most95);
        Add("  99 of a hundred take up to", At(milliseconds, 0.99), "ms", most99);
        Add("  the longest", milliseconds[^1], "ms");
        Add("  work for all processors together", worked.TotalMilliseconds / milliseconds.Length, "ms");
    }

    public void AddMemory()
    {
        using var process = Process.GetCurrentProcess();
        Add("memory of the process", process.WorkingSet64 / Megabyte, "MB", MostMegabytes);
        Add("  the most so far", process.PeakWorkingSet64 / Megabyte, "MB", MostMegabytes);
    }

    public static double Median(double[] values)
    {
        Array.Sort(values);
        return At(values, 0.5);
    }

    internal static double At(double[] sorted, double share) => sorted[(int)(share * (sorted.Length - 1))];
}
