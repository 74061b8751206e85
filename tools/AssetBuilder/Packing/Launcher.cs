using System.Text;

namespace AssetBuilder.Packing;

/// <summary>Lets the file that players start stand alone, above the folder with some two hundred libraries.</summary>
static class Launcher
{
    const string Program = "VornelRestaurant.dll\0";

    /// <summary>Without OpenSSL a game for Linux ends before it could say so in a window.</summary>
    internal const string HowToOpen = """
        How to open Vornel Restaurant

        Open the file VornelRestaurant. If no window comes, start it in a terminal, which then names what is missing.

        It needs a desktop and OpenSSL. Nearly every system has both; in Debian and Ubuntu the package for OpenSSL is libssl3.

        """;

    /// <summary>Moves it out of its folder to the one above. There it has to be told anew where the program is, for which it has room.</summary>
    internal static void Lift(string folder)
    {
        string file = Directory.GetFiles(folder, "VornelRestaurant*").Single(static path => Path.GetExtension(path) is "" or ".exe");
        char separator = Path.GetExtension(file) == "" ? '/' : '\\';
        string lifted = Path.Combine(folder, "..", Path.GetFileName(file));
        File.Move(file, lifted);
        using var stream = File.Open(lifted, FileMode.Open, FileAccess.ReadWrite);
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        int place = bytes.AsSpan().IndexOf(Encoding.UTF8.GetBytes(Program));
        if (place < 0)
            throw new InvalidDataException($"{file} doesn't say where its program is");
        stream.Position = place;
        stream.Write(Encoding.UTF8.GetBytes($"{Path.GetFileName(folder)}{separator}{Program}"));
    }
}
