using System.Diagnostics;
using System.Globalization;

namespace Tests;

/// <summary>This test program, run once more beside the tests: a game that counts its ticks in the store until someone ends it.</summary>
static class DataSecondGame
{
    const int AlreadyOpen = 3;

    static int Main(string[] args)
    {
        DataFolder.Path = args[0];
        if (args.Length > 1)
            return HastyPlayer.Play();
        try
        {
            Store.Open();
        }
        catch (StoreException)
        {
            return AlreadyOpen;
        }
        for (int tick = 1; ; tick++)
        {
            // Two values that belong together, and the time to see how old the last saved state is.
            Store.SetInt("first", tick);
            for (int i = 0; i < 200; i++)
                Store.SetInt("other" + i, tick);
            Store.SetInt("second", tick);
            Store.Set("time", DateTimeOffset.UtcNow.ToUnixTimeMilliseconds().ToString(CultureInfo.InvariantCulture));
            Frame.Tick();
            Thread.Sleep(5);
        }
    }

    internal static Process Start(string folder)
        => Process.Start(new ProcessStartInfo("dotnet", [typeof(DataSecondGame).Assembly.Location, folder]) { RedirectStandardError = true });
}
